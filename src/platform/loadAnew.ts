/** Phones have all their code with them. */
export const loadAnew = async (): Promise<void> => {};

export const loadAnewOnce = loadAnew;
