/** The bundler replaces imported media files with numbers, which image views and players accept. */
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
