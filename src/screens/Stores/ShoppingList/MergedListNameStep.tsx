import { StyleSheet } from 'react-native';
import { AlertContainer } from '@/components/kit/AlertContainer/AlertContainer';
import { CustomScrollView } from '@/components/kit/CustomScrollView/CustomScrollView';
import {
  SingleInputForm,
  type SingleInputFormProps,
} from '@/components/kit/SingleInputModal/SingleInputForm';
import type { ShoppingList } from '@/domain/shoppingList';

interface MergedListNameStepProps
  extends Pick<SingleInputFormProps, 'isLoading' | 'validationRules' | 'textInputProps'> {
  /** Those that the new list takes the place of. */
  lists: ShoppingList[];
  onSubmit: (name: string) => void;
}

export const MergedListNameStep = ({ lists, onSubmit, ...form }: MergedListNameStepProps) => (
  <CustomScrollView>
    <SingleInputForm
      {...form}
      title="Combinar listas"
      inputLabel="Ingresa el nombre de la lista combinada"
      buttonLabel="Guardar"
      handleOnPress={({ input }) => onSubmit(input)}
    >
      <AlertContainer
        type="warning"
        message={[
          'Las siguientes listas serán eliminadas: ',
          ...lists.map(({ name }) => `  • ${name}`),
        ].join('\n')}
        style={styles.warning}
      />
    </SingleInputForm>
  </CustomScrollView>
);

const styles = StyleSheet.create({ warning: { marginBottom: 24 } });
