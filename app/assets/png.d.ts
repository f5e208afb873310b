/** The bundler hands out packaged pictures as opaque numbers, as image views take them. */
declare module "*.png" {
  const source: number;
  export default source;
}
