export const ru = () => ({});
