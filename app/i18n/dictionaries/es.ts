export const es = () => ({});
