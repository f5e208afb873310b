/** Not needed on phones: React Navigation handles the back button itself. */
export const useSystemBack = (_navigation: object) => {};
