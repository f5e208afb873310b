export const ko = () => ({});
