import { StyleSheet, View } from 'react-native';
import { EditableContactField } from '@/components/EditableContactField/EditableContactField';
import { useFill } from '@/components/kit/Form/useField';
import { FormCheckbox } from '@/components/kit/FormCheckbox/FormCheckbox';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';

interface StoreContactProps {
  /** Names the two fields of the enclosing form, too: `phone` and `phone_check`. */
  type: 'phone' | 'email';
  value?: string | null;
  isShown?: boolean;
  /** Takes a proven new one, for the store alone. Without it, her account changes. */
  onChangeValue?: (value: string) => void;
}

/** One way in which her clients reach her, and whether the store shows it. */
export const StoreContact = ({
  type,
  value,
  isShown = Boolean(value),
  onChangeValue,
}: StoreContactProps) => {
  const fill = useFill();
  const isPhone = type === 'phone';
  const isForStore = Boolean(onChangeValue);
  const box = `${type}_check`;
  return (
    <View>
      <FormCheckbox
        name={box}
        defaultValue={isShown}
        disabled={isForStore && !value}
        testID={`${box}_ID`}
      >
        {isPhone ? 'Número celular' : 'Correo electrónico'}
      </FormCheckbox>
      <EditableContactField
        type={type}
        name={type}
        defaultValue={value}
        showEditButton={isForStore}
        containerStyle={isPhone && styles.closer}
        onChangeValue={
          onChangeValue &&
          ((next) => {
            onChangeValue(next);
            // Nobody proves a number to hide it.
            fill(box, true);
          })
        }
      />
      {isPhone && (
        <Text category="b2" style={styles.note}>
          Si este número no es correcto, ingresa tu nuevo número de celular
        </Text>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  closer: { marginBottom: 4 },
  note: { marginBottom: 16, color: Colors.GRAY_800 },
});
