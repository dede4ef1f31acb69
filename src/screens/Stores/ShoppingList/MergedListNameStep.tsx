import { StyleSheet } from 'react-native';
import { AlertContainer } from '@/components/kit/AlertContainer/AlertContainer';
import { CustomScrollView } from '@/components/kit/CustomScrollView/CustomScrollView';
import {
  SingleInputForm,
  type SingleInputFormProps,
} from '@/components/kit/SingleInputModal/SingleInputForm';
import { Text } from '@/components/kit/Text/Text';
import type { ShoppingList } from '@/domain/shoppingList';

interface MergedListNameStepProps
  extends Pick<SingleInputFormProps, 'isLoading' | 'validationRules' | 'textInputProps'> {
  /** Those that the new list takes the place of. */
  lists: ShoppingList[];
  onSubmit: (name: string) => void;
}

export const MergedListNameStep = ({ lists, onSubmit, ...form }: MergedListNameStepProps) => (
  <CustomScrollView>
    <Text category="t2" role="heading" style={styles.title}>
      Combinar listas
    </Text>
    <AlertContainer
      type="warning"
      message={[
        'Las siguientes listas serán eliminadas: ',
        ...lists.map(({ name }) => `  • ${name}`),
      ].join('\n')}
      style={styles.warning}
    />
    <SingleInputForm
      {...form}
      inputLabel="Ingresa el nombre de la lista combinada"
      buttonLabel="Guardar"
      handleOnPress={({ input }) => onSubmit(input)}
    />
  </CustomScrollView>
);

const styles = StyleSheet.create({
  title: { marginTop: 24, marginLeft: 16, marginRight: 56 },
  warning: { marginVertical: 24, marginHorizontal: 16 },
});
