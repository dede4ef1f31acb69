import { ECOMMMERCE_STORE_ID } from '@/config/constants';
import { findChosenSize, type ProductQuantityRow } from '@/domain/productRows';
import { explainFailure } from '@/services/connection';
import { getInventoriesForStores } from '@/services/storesService';
import { change } from '@/state/operations';
import { selectUserCustomerId, selectUserSelStore } from '@/state/user/userSelectors';
import { deliverRecord } from '@/utils/logger';
import type { MultiOrderRow } from './multiOrderInitialState';
import type { MultiOrderItem } from './multiOrderOperations';

/** What the online shop can send in place of what a store didn't have. */
export interface AvailableItem extends MultiOrderItem {
  size: string;
}

/** Where she is, if she hasn't chosen a store. */
const USUAL_STORE_ID = 5;

/**
 * Reports products that a store didn't have, and answers those that can be sent home. The shop hears of
 * them only once everything is known, so that a second attempt reports nothing twice.
 */
export const reportRejectedInStore = (rows: ProductQuantityRow[]) =>
  change({
    record: 'rejected in store',
    send: async (state) => {
      const store = selectUserSelStore(state) ?? USUAL_STORE_ID;
      const found = state.multiOrder.rejectedInStoreItems;
      const reports = [];
      for (const row of rows) {
        const favorite = await findStock(row, store);
        reports.push({ row, favorite, online: await findStock(row, ECOMMMERCE_STORE_ID) });
      }
      for (const { row, favorite, online } of reports) {
        const record = {
          message: 'Reporte de negados en tienda',
          productId: row.productId,
          size: row.size,
          sociaId: selectUserCustomerId(state),
          ...(favorite && {
            inventoryFavoriteStore: { ...describe(favorite), store_id: String(store) },
          }),
          ...(online && { inventoryDarkstoreStore: describe(online) }),
        };
        const deliver = () => deliverRecord(record, 'warn');
        // Better one row twice than, at her next attempt, all those before it.
        const isDelivered = (await deliver()) || (await deliver());
        if (!isDelivered) throw new Error('The report did not arrive');
      }
      return reports.flatMap(({ row, online }, index): AvailableItem[] => {
        const item = checkProductsAvailability(online, row, found[index]);
        return item ? [item] : [];
      });
    },
    failure: (error) =>
      explainFailure(error, 'No pudimos registrar tu reporte. Inténtalo de nuevo.'),
  });

const findStock = async ({ productId, size }: ProductQuantityRow, store: number) => {
  const inventory = await getInventoriesForStores([store], productId);
  return inventory?.inventories[0]?.availability.find(({ size_label }) => size_label === size);
};

type Stock = NonNullable<Awaited<ReturnType<typeof findStock>>>;

const describe = ({
  quantity,
  sku_quantity,
  days_of_availability,
  substitutes_quantity,
}: Stock) => ({
  quantity,
  sku_quantity,
  days_of_availability,
  substitutes_quantity,
});

/** As many pieces as she wants, in the size that she chose, or nothing. */
const checkProductsAvailability = (
  stock: Stock | undefined,
  row: ProductQuantityRow,
  found?: MultiOrderRow,
): AvailableItem | undefined => {
  const quantity = Number(row.quantity);
  const sku = findChosenSize(row, found)?.id;
  if (!sku || !stock || quantity < 1 || quantity > stock.quantity) return undefined;
  return { productId: row.productId, sku, quantity, size: row.size };
};
