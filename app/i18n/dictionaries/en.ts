export const en = () => ({});
