import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/kit/Button/Button';
import { Checkbox } from '@/components/kit/Checkbox/Checkbox';
import { CustomScrollView } from '@/components/kit/CustomScrollView/CustomScrollView';
import { Text } from '@/components/kit/Text/Text';
import type { ShoppingList, ShoppingListId } from '@/domain/shoppingList';
import { Colors } from '@/theme/colors';
import { sheetPadding } from '@/theme/sheetPadding';

interface MergeListsSelectStepProps {
  shoppingLists: ShoppingList[];
  onContinue: (ids: ShoppingListId[]) => void;
  onCancel: () => void;
}

export const MergeListsSelectStep = ({
  shoppingLists,
  onContinue,
  onCancel,
}: MergeListsSelectStepProps) => {
  const [ticked, setTicked] = useState<ShoppingListId[]>([]);
  const selectShoppingList = (id: ShoppingListId, isTicked: boolean) =>
    setTicked(isTicked ? [...ticked, id] : ticked.filter((other) => other !== id));

  return (
    <View style={styles.step}>
      <View style={styles.texts}>
        <Text category="t2" role="heading">
          Selecciona las listas a combinar
        </Text>
        <Text category="b3" style={styles.subtitle}>
          {shoppingLists.length} lista{shoppingLists.length !== 1 && 's'}
        </Text>
      </View>
      <CustomScrollView style={styles.lists}>
        {shoppingLists.map(({ id, name }) => (
          <Checkbox
            key={id}
            checked={ticked.includes(id)}
            onChange={(isTicked) => selectShoppingList(id, isTicked)}
          >
            {name}
          </Checkbox>
        ))}
      </CustomScrollView>
      <Button size="large" disabled={ticked.length < 2} onPress={() => onContinue(ticked)}>
        Combinar listas
      </Button>
      <Button appearance="outline" size="large" onPress={onCancel}>
        Cancelar
      </Button>
    </View>
  );
};

const styles = StyleSheet.create({
  step: { ...sheetPadding, flex: 1, gap: 12 },
  texts: { gap: 4, paddingRight: 32 },
  subtitle: { color: Colors.GRAY_800 },
  lists: { flex: 1 },
});
