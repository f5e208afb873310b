/** The phone's back button reaches the navigation kit by itself. */
export const useSystemBack = (_navigation: object) => {};
