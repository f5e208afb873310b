export const zh = () => ({});
