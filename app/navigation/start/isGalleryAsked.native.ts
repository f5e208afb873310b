export const isGalleryAsked = () => false;
