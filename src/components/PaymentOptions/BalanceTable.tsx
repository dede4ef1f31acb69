import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/kit/Button/Button';
import { Checkbox } from '@/components/kit/Checkbox/Checkbox';
import { CustomFlatList } from '@/components/kit/CustomFlatList/CustomFlatList';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { Text } from '@/components/kit/Text/Text';
import type { PartialBalance } from '@/domain/balances';
import { sum } from '@/domain/prices';
import { Colors } from '@/theme/colors';
import { sheetBody } from '@/theme/sheetPadding';
import { formatPrice } from '@/utils/formatting';

interface BalanceTableProps {
  /** What they are called. */
  name: string;
  rows: PartialBalance[];
  selectedIds: PartialBalance['id'][];
  /** Called with what is ticked. */
  onSelect: (ids: PartialBalance['id'][]) => void;
}

const sumOf = (rows: PartialBalance[]) => sum(rows.map(({ balance }) => Number(balance) || 0));

/** Her vales or change notes, of which some may pay. */
export const BalanceTable = ({ name, rows, selectedIds, onSelect }: BalanceTableProps) => {
  const [ticked, setTicked] = useState(selectedIds);
  const total = sumOf(rows.filter(({ id }) => ticked.includes(id)));
  const toggle = (id: PartialBalance['id']) =>
    setTicked(ticked.includes(id) ? ticked.filter((other) => other !== id) : [...ticked, id]);
  return (
    <View style={styles.content}>
      <Text category="b3">
        Tienes un saldo de<Text category="b4"> ${sumOf(rows)} </Text>en {name.toLowerCase()}
      </Text>
      <View style={[styles.row, styles.head]}>
        <Text category="b10" style={styles.id}>
          ID
        </Text>
        <Text category="b10" style={styles.expiry}>
          Expiración
        </Text>
        <Text category="b10" style={styles.amount}>
          Monto
        </Text>
      </View>
      <CustomFlatList
        data={rows}
        extraData={ticked}
        keyExtractor={({ id }) => String(id)}
        style={styles.list}
        renderItem={({ item: { id, expiration_date, balance } }) => (
          <Checkbox checked={ticked.includes(id)} onChange={() => toggle(id)}>
            <View style={[styles.row, styles.entry]}>
              <Text category="b5" style={[styles.id, styles.grey]}>
                {id}
              </Text>
              <Text category="b5" style={[styles.expiry, styles.grey]}>
                {expiration_date}
              </Text>
              <Text category="b5" style={[styles.amount, styles.grey]}>
                {formatPrice(balance)}
              </Text>
            </View>
          </Checkbox>
        )}
      />
      <View style={styles.row}>
        <Text category="b10" style={styles.expiry}>
          Total: ${total}
        </Text>
        <LinkButton label="Limpiar selección" gray onPress={() => setTicked([])} />
      </View>
      <Button size="large" onPress={() => onSelect(ticked)}>
        Aplicar a mi compra
      </Button>
    </View>
  );
};

const styles = StyleSheet.create({
  content: { ...sheetBody, height: 450, flexShrink: 1, gap: 12 },
  list: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  // Over the columns of the entries, which begin beside their boxes.
  head: { marginLeft: 36 },
  entry: { flex: 1, marginLeft: 12 },
  id: { flex: 3 },
  expiry: { flex: 5 },
  amount: { flex: 2, minWidth: 70, textAlign: 'right' },
  grey: { color: Colors.GRAY_800 },
});
