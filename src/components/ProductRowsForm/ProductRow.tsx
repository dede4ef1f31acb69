import { useEffect, useEffectEvent } from 'react';
import { useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { Trash } from '@/assets/icons/Trash';
import { ActivityIndicator } from '@/components/kit/ActivityIndicator/ActivityIndicator';
import { useField, useFill } from '@/components/kit/Form/useField';
import { FormInput, keepDigits } from '@/components/kit/FormInput/FormInput';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { SelectModal, type SelectModalProps } from '@/components/kit/SelectModal/SelectModal';
import { Text } from '@/components/kit/Text/Text';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import {
  emptyProductRow,
  findChosenSize,
  knownSizes,
  type ProductQuantityRow,
} from '@/domain/productRows';
import type { MultiOrderRow } from '@/state/multiOrder/multiOrderInitialState';
import { Colors } from '@/theme/colors';
import { TOUCH_TARGET } from '@/theme/controlSizes';
import { Status } from '@/utils/status';
import { productIdRule, quantityRule, sizeSelectRule } from '@/utils/validationRules';
import { columns } from './columns';

export interface ProductRowProps {
  index: number;
  /** What was looked up for this row. */
  product?: MultiOrderRow;
  /** Looks a number up, once she has stopped typing for `debounceTime` milliseconds. */
  handleSearch: (productId: string, index: number) => void;
  debounceTime: number;
  isOnly: boolean;
  onRemove: () => void;
  quantityPlaceholder: string;
  /** Where its sizes are, if they are those of one store. */
  storeName?: string;
  /** Size and quantity may stay empty where there is none to choose. */
  allowsUnknown?: boolean;
  disabled?: boolean;
  onSizeChange?: (row: ProductQuantityRow) => void;
  onQuantityChange?: (row: ProductQuantityRow) => void;
}

/** Shorter numbers aren't looked up. */
const MIN_DIGITS = 4;

/** One product: its number, a size that it really has, and how many. */
export const ProductRow = ({
  index,
  product,
  handleSearch,
  debounceTime,
  isOnly,
  onRemove,
  quantityPlaceholder,
  storeName,
  allowsUnknown = false,
  disabled = false,
  onSizeChange,
  onQuantityChange,
}: ProductRowProps) => {
  const name = `search.${index}`;
  const row: ProductQuantityRow = useWatch({ name }) ?? emptyProductRow;
  const { productId } = row;
  const fill = useFill();

  const isOfRow = product?.productId === productId;
  const sizes = knownSizes(row, product);
  const hasSizes = sizes.length > 0;
  const isLoading = product?.status === Status.LOADING;
  const isUnknown = isOfRow && product.status === Status.FAILED;
  const hasNoSizes = isOfRow && product.status === Status.SUCCESS && !hasSizes;
  const isLocked = disabled || isLoading || !hasSizes;
  const isFree = allowsUnknown && (isUnknown || hasNoSizes);

  /** Size and quantity are locked then: the number is what she can change. */
  const hasNothing = (id: string) => {
    if (id.length < MIN_DIGITS) return true;
    const isLookedUp = product?.productId === id && product.status !== Status.LOADING;
    return !allowsUnknown && isLookedUp && product.sizes.length === 0;
  };
  // What was refused while its sizes weren't there may be right now.
  const checkAgain = useEffectEvent(() => {
    fill(`${name}.productId`, productId);
    fill(`${name}.size`, row.size);
    // One piece is what most want; a number that isn't there would only look like it.
    if (!allowsUnknown && !row.quantity) fill(`${name}.quantity`, quantityPlaceholder);
  });
  useEffect(() => {
    if (hasSizes) checkAgain();
  }, [hasSizes]);

  // It may be sold out by now, or she has chosen a store that hasn't got it.
  const isGone =
    isOfRow &&
    product.status === Status.SUCCESS &&
    row.size !== '' &&
    !findChosenSize(row, product);
  const dropSize = useEffectEvent(() => fill(`${name}.size`, ''));
  useEffect(() => {
    if (isGone) dropSize();
  }, [isGone]);

  // The row may have moved up by the time that she stops typing.
  const lookUp = useEffectEvent(() => {
    // None are known yet: she may have come back to the number that was looked up last.
    if (!hasSizes) handleSearch(productId, index);
  });
  useEffect(() => {
    if (productId.length < MIN_DIGITS) return;
    const pause = setTimeout(() => lookUp(), debounceTime);
    return () => clearTimeout(pause);
  }, [productId, debounceTime]);

  const changeProduct = () => {
    fill(`${name}.size`, '');
    fill(`${name}.quantity`, '');
    onSizeChange?.(emptyProductRow);
  };

  const canRemove = !disabled && (productId !== '' || product !== undefined || !isOnly);
  return (
    <View>
      <View style={styles.row}>
        <View style={columns.id}>
          <FormInput
            name={`${name}.productId`}
            testID={`productId${index}`}
            keyboardType="number-pad"
            validationRules={{
              ...productIdRule,
              validate: (id) => !hasNothing(id) && productIdRule.validate(id),
            }}
            showError={false}
            clean={keepDigits}
            onChangeText={changeProduct}
            customContainerStyle={styles.field}
            textInputProps={{
              boxStyle: styles.box,
              label: 'ID',
              maxLength: 10,
              disabled,
              ...(isUnknown && { status: 'danger' }),
            }}
          />
        </View>
        <View style={columns.size}>
          <SizeSelect
            name={`${name}.size`}
            sizes={sizes}
            isNeeded={!isFree}
            chosen={row.size}
            disabled={isLocked}
            testID={`tallaSelect${index}`}
            onSelect={(chosen) => onSizeChange?.({ ...row, size: chosen })}
          />
          {isLoading && (
            <View style={styles.loading}>
              <ActivityIndicator size={6} />
            </View>
          )}
        </View>
        <View style={columns.quantity}>
          <FormInput
            name={`${name}.quantity`}
            testID={`quantity${index}`}
            keyboardType="number-pad"
            validationRules={isFree ? undefined : quantityRule}
            showError={false}
            clean={keepDigits}
            onChangeText={(quantity) => onQuantityChange?.({ ...row, quantity })}
            customContainerStyle={styles.field}
            textInputProps={{
              boxStyle: styles.box,
              label: 'Cantidad',
              maxLength: 2,
              // It holds a number already.
              selectTextOnFocus: true,
              disabled: isLocked,
              placeholder: hasSizes ? quantityPlaceholder : '',
            }}
          />
        </View>
        <Touchable
          role="button"
          aria-label="Eliminar Producto"
          testID={`remove-product-${index}`}
          disabled={!canRemove}
          style={[columns.remove, styles.remove]}
          onPress={onRemove}
        >
          <Trash
            width={20}
            height={20}
            color={canRemove ? Colors.BRAND_PINK_500 : Colors.GRAY_500}
          />
        </Touchable>
      </View>
      {isUnknown && (
        <View style={styles.note}>
          <LinkButton
            label="Buscar de nuevo"
            category="b12"
            disabled={disabled}
            onPress={() => handleSearch(productId, index)}
          />
        </View>
      )}
      {hasNoSizes && (
        <Text category="b12" style={styles.note}>
          Sin tallas disponibles{storeName && ` en ${storeName}`}
        </Text>
      )}
    </View>
  );
};

interface SizeSelectProps extends Pick<SelectModalProps, 'disabled' | 'testID' | 'onSelect'> {
  name: string;
  sizes: SelectModalProps['items'];
  isNeeded: boolean;
  chosen: string;
}

/** The form goes to what is missing in the order in which its fields are drawn: to the number first. */
const SizeSelect = ({ name, sizes, isNeeded, chosen, onSelect, ...select }: SizeSelectProps) => {
  const { ref, error, onChange } = useField<string>({
    name,
    validationRules: isNeeded
      ? { ...sizeSelectRule, validate: (value) => sizes.some((each) => each.name === value) }
      : undefined,
  });
  return (
    <SelectModal
      {...select}
      ref={ref}
      items={sizes}
      defaultValue={chosen}
      placeholder={sizes.length > 0 ? 'Elige' : ' '}
      style={styles.select}
      title="Seleccionar talla"
      height={350}
      status={error ? 'danger' : 'basic'}
      accessibilityLabel="Ingresar Talla"
      onSelect={(size) => {
        onChange(size);
        onSelect(size);
      }}
    />
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  field: { marginBottom: 0 },
  // Small phones have just room for a number and a size.
  box: { paddingHorizontal: 2 },
  select: { paddingHorizontal: 10 },
  loading: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  remove: { height: TOUCH_TARGET, alignItems: 'center', justifyContent: 'center' },
  note: { flexDirection: 'row', marginTop: 4, color: Colors.GRAY_800 },
});
