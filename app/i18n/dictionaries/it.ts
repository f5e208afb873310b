export const it = () => ({});
