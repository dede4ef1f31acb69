import { View } from 'react-native';
import { FormInput, keepDigits } from '@/components/kit/FormInput/FormInput';
import { productIdRule } from '@/utils/validationRules';

interface StoreLocationInputsProps {
  index: number;
  /** Nobody knows where to look yet. */
  disabled: boolean;
}

/** One product of the search. */
export const StoreLocationInputs = ({ index, disabled }: StoreLocationInputsProps) => (
  <View testID={`inputs-${index}`}>
    <FormInput
      name={`search.${index}.productId`}
      keyboardType="number-pad"
      validationRules={productIdRule}
      showError={false}
      clean={keepDigits}
      disabled={disabled}
      textInputProps={{ 'aria-label': 'Ingresa ID', maxLength: 10 }}
    />
  </View>
);
