export const pt = () => ({});
