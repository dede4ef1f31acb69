/** As a Spanish list has them: without regard to accents and capitals, and ñ after n. */
export const sortByName = <Item extends { name: string }>(items: Item[]): Item[] =>
  items
    .map((item) => ({ item, key: toKey(item.name) }))
    .sort((a, b) => (a.key < b.key ? -1 : Number(a.key > b.key)))
    .map(({ item }) => item);

/** `localeCompare` would take Android seconds. */
const toKey = (name: string): string =>
  name
    .normalize('NFD')
    .replace(/[\u0300-\u0302\u0304-\u036f]/g, '')
    .toLowerCase();
