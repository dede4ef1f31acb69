/** The address under which the browser's build serves the file. */
declare module '*.wasm?url' {
  const address: string;
  export default address;
}
