import { useWatch } from 'react-hook-form';
import type { ProductQuantityRow } from '@/domain/productRows';
import type { MultiOrderRow } from '@/state/multiOrder/multiOrderInitialState';
import { Status } from '@/utils/status';
import { ProductAvailabilityModal } from './ProductAvailabilityModal';
import { ProductRowList, type RowTitles } from './ProductRowList';
import { useAvailabilityQuestions } from './useAvailabilityQuestions';
import { useProductRows } from './useProductRows';

interface ProductRowsFormProps {
  /** Looks up what was typed into a row, which may have moved by the time that it stands still. */
  handleSearch: (productId: string, index: number) => void;
  debounceTime: number;
  /** Called just before a row goes. */
  removeItem: (index: number, isOnly: boolean) => void;
  /** She has changed what a row asks for. */
  onItemChange?: () => void;
  products: MultiOrderRow[];
  titles: RowTitles;
  /** Where the sizes are, if they are those of one store. */
  storeName?: string;
  disabled?: boolean;
}

/** Products of the enclosing form, whose sizes are checked in her store and in the online shop. */
export const ProductRowsForm = ({
  removeItem,
  onItemChange,
  products,
  ...list
}: ProductRowsFormProps) => {
  const questions = useAvailabilityQuestions();
  const rows = useProductRows(removeItem);
  const last = products[rows.ids.length - 1];
  const lastId: unknown = useWatch({ name: `search.${rows.ids.length - 1}.productId` });
  const isLastFound =
    last !== undefined &&
    last.productId === lastId &&
    last.status !== Status.LOADING &&
    last.status !== Status.FAILED;

  const changeSize = (id: string, row: ProductQuantityRow) => {
    if (!row.size) return questions.drop(id);
    void questions.check(id, row);
    if (Number(row.quantity) > 0) onItemChange?.();
  };

  const answer = (isWanted: boolean) => {
    if (!questions.first) return;
    const { id } = questions.first;
    questions.drop(id);
    if (!isWanted) rows.remove(id);
  };

  return (
    <>
      <ProductRowList
        {...list}
        rows={{
          ...rows,
          remove: (id) => {
            questions.drop(id);
            rows.remove(id);
          },
        }}
        products={products}
        canAdd={isLastFound}
        allowsUnknown
        quantityPlaceholder="0"
        onSizeChange={changeSize}
        onQuantityChange={({ size }) => size && onItemChange?.()}
      />
      <ProductAvailabilityModal
        question={questions.first}
        handleAddProduct={() => answer(true)}
        handleModalClose={() => answer(false)}
      />
    </>
  );
};
