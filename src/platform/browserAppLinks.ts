type Follow = (path: string) => void;

const followers = new Set<Follow>();

/** Called with the path of every link that the page opens in itself. */
export const onAppLink = (follow: Follow): void => void followers.add(follow);

export const announceAppLink: Follow = (path) => {
  for (const follow of followers) follow(path);
};
