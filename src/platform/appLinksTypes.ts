/** Opens a place in the app by its deep link, as if the link had been tapped elsewhere. */
export type OpenAppLink = (path: string) => Promise<void>;
