import { StyleSheet, View } from 'react-native';
import { CustomFlatList } from '@/components/kit/CustomFlatList/CustomFlatList';
import { CreditDivider } from '@/screens/Credit/CreditDivider';
import { CreditRow } from '@/screens/Credit/CreditRow';
import { FLOATING_HEIGHT } from '@/utils/floatingRoom';
import type { CreditInfoRow } from './creditCards';

export const CreditCardList = ({ info }: { info: CreditInfoRow[][] }) => (
  <CustomFlatList
    testID="itemsDetailsID"
    data={info}
    // One credit can have many payments.
    keyExtractor={(_, index) => String(index)}
    renderItem={({ item }) => <CreditInfoCard data={item} />}
    ItemSeparatorComponent={CreditDivider}
    style={styles.list}
    contentContainerStyle={styles.content}
  />
);

const CreditInfoCard = ({ data }: { data: CreditInfoRow[] }) => (
  <View>
    {data.map(({ id, label, value, bold }) => (
      <CreditRow key={id} label={label} value={value} isMain={bold} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { paddingTop: 8, paddingBottom: FLOATING_HEIGHT },
});
