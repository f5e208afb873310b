export const ja = () => ({});
