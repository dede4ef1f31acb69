/** Asks for a picture before there is a place to show it. */
export type FetchPicture = (uri: string) => void;
