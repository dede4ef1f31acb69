/*
 * Draws the headings, a row for each id, one note on what is wrong, and the button that adds a
 * row. Rows are known in two ways: the id stays with a row and serves as key and for callbacks,
 * while the index finds its form fields and its looked-up product. The values themselves live in
 * the enclosing form, which the note watches on its own. It therefore has to be rendered inside a
 * form provider.
 */
import { get, useFormState, useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { AddButton } from '@/components/kit/AddButton/AddButton';
import { FormArea } from '@/components/kit/Form/FormArea';
import { Text } from '@/components/kit/Text/Text';
import type { ProductQuantityRow } from '@/domain/productRows';
import type { MultiOrderRow } from '@/state/multiOrder/multiOrderInitialState';
import { Colors } from '@/theme/colors';
import { explainQuantity } from '@/utils/validationRules';
import { columns } from './columns';
import { ProductRow, type ProductRowProps } from './ProductRow';
import type { ProductRows } from './useProductRows';

/**
 * Headings for number, size and quantity, in this order. They use the same column styles as the
 * rows, with an empty cell above the remove buttons.
 */
export interface RowTitles {
  title1: string;
  title2: string;
  title3: string;
}

interface ProductRowListProps
  extends Pick<
    ProductRowProps,
    | 'handleSearch'
    | 'debounceTime'
    | 'quantityPlaceholder'
    | 'storeName'
    | 'allowsUnknown'
    | 'disabled'
  > {
  /**
   * Without an add function in it there is no button for adding.
   */
  rows: ProductRows;
  /** What was looked up, each in the place of its row. */
  products: MultiOrderRow[];
  titles: RowTitles;
  /**
   * Locks only the add button; disabled locks the rows as well.
   */
  canAdd?: boolean;
  /**
   * Gets the id as well, since an index would point to another row once one above is removed.
   * onQuantityChange is passed on as it is and learns only the row.
   */
  onSizeChange?: (id: string, row: ProductQuantityRow) => void;
  onQuantityChange?: (row: ProductQuantityRow) => void;
}

/** Products typed by their numbers, one a row. */
export const ProductRowList = ({
  rows,
  products,
  titles,
  canAdd = true,
  onSizeChange,
  disabled,
  ...options
}: ProductRowListProps) => (
  <View style={styles.list}>
    <View style={styles.titles}>
      <Text category="b9" style={columns.id}>
        {titles.title1}
      </Text>
      <Text category="b9" style={columns.size}>
        {titles.title2}
      </Text>
      <View style={columns.quantity}>
        <Text category="b9" style={styles.last}>
          {titles.title3}
        </Text>
      </View>
      <View style={columns.remove} />
    </View>
    {rows.ids.map((id, index) => (
      // At every key browsers look through the whole form that it goes to.
      <FormArea key={id} isRow>
        <ProductRow
          {...options}
          index={index}
          product={products[index]}
          disabled={disabled}
          isOnly={rows.ids.length === 1}
          onRemove={() => rows.remove(id)}
          onSizeChange={(row) => onSizeChange?.(id, row)}
        />
      </FormArea>
    ))}
    <RefusedRowNote />
    {rows.add && (
      <AddButton
        label="Agregar otro producto"
        testID="add-product-button"
        disabled={disabled || !canAdd}
        onPress={rows.add}
      />
    )}
  </View>
);

/** Nothing else says why a row is refused. */
const RefusedRowNote = () => {
  // Watching the whole list keeps the note up to date with every row; it is undefined until the
  // form has a value there.
  const rows: ProductQuantityRow[] = useWatch({ name: 'search' }) ?? [];
  const { errors } = useFormState();
  // A text adds one entry and an empty array none, so the first entry is the topmost problem. If
  // the second and third of three rows are wrong, only the second is explained.
  const [problem] = rows.flatMap(({ productId, quantity }, index) => {
    // She has added it for a product that didn't come.
    const isLeftEmpty = !productId && rows.length > 1 && get(errors, `search.${index}`);
    // An empty row is named only once the form holds an error for it, and never when it is the
    // sole row.
    if (isLeftEmpty) return 'Escribe el ID del producto o elimina el renglón vacío.';
    // An empty quantity gives no message here, as it isn't passed to explainQuantity at all.
    return (quantity && explainQuantity(quantity)) || [];
  });
  return (
    problem && (
      <Text category="b2" role="alert" style={styles.problem}>
        {problem}
      </Text>
    )
  );
};

const styles = StyleSheet.create({
  list: { gap: 12 },
  titles: { flexDirection: 'row', gap: 8 },
  problem: { color: Colors.BRAND_RED_600 },
  // It may be wider than its column: nothing stands beside it.
  last: { width: 90 },
});
