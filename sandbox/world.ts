/**
 * Everything that the sandbox remembers. A reset puts a new, empty world in its place, so nothing
 * may be kept outside of it but what never changes (the generated products, the stores).
 */
export class World {
  readonly startedAt = new Date();
}

/**
 * One domain's records, made on first use:
 *
 *   const shoppingLists = recordsOf(() => new Map<string, ShoppingList>());
 *   shoppingLists(sandbox.world).get(id);
 */
export const recordsOf = <Records extends object>(
  create: (world: World) => Records,
): ((world: World) => Records) => {
  const kept = new WeakMap<World, Records>();
  return (world) => {
    let records = kept.get(world);
    if (!records) {
      records = create(world);
      kept.set(world, records);
    }
    return records;
  };
};
