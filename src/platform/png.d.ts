/** A picture that a phone's build brings along. */
declare module '*.png' {
  const picture: number;
  export default picture;
}
