/** The bundler hands out packaged files as opaque numbers, as image and video views take them. */
declare module "*.png" {
  const source: number;
  export default source;
}

declare module "*.mp4" {
  const source: number;
  export default source;
}

declare module "*.wav" {
  const source: number;
  export default source;
}
