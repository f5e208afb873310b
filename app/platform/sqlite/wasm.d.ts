declare module "*.wasm" {
  const address: string | { uri: string };
  export default address;
}
