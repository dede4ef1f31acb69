import { useRef } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { CustomScrollView } from '@/components/kit/CustomScrollView/CustomScrollView';
import { Text } from '@/components/kit/Text/Text';
import type { SizeRow } from '@/domain/sizeGuide';
import { Colors } from '@/theme/colors';

interface SizesTableProps {
  tableHeaders: string[];
  tableData: SizeRow[];
}

/** One table of measures; a wide one scrolls sideways. */
export const SizesTable = ({ tableHeaders, tableData }: SizesTableProps) => {
  const table = useRef<ScrollView>(null);
  return (
    <CustomScrollView
      ref={table}
      horizontal
      // Tells that there are more columns.
      showsHorizontalScrollIndicator
      persistentScrollbar
      // An iPhone has no lasting bar, and four columns can fill it to the edge.
      onLayout={() => table.current?.flashScrollIndicators()}
      style={styles.table}
      contentContainerStyle={styles.content}
    >
      <View role="table">
        <View role="row" style={[styles.row, styles.dark]}>
          {/* Two columns of a table may have the same title. */}
          {tableHeaders.map((title, column) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the columns never change
            <Text key={column} role="columnheader" category="b13" style={styles.cell}>
              {title}
            </Text>
          ))}
        </View>
        {tableData.map((row, index) => (
          <View
            // biome-ignore lint/suspicious/noArrayIndexKey: the rows never change
            key={index}
            role="row"
            style={[styles.row, index % 2 ? styles.dark : styles.light]}
          >
            {cellsOf(row).map((text, column) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: the columns never change
              <Text key={column} role="cell" category="b12" style={styles.cell}>
                {text}
              </Text>
            ))}
          </View>
        ))}
      </View>
    </CustomScrollView>
  );
};

/** The first four stand even when they are empty, the others only with a value. */
const cellsOf = (row: SizeRow): (string | number)[] => [
  row.labelSize1 ? `${row.size1}\n${row.labelSize1}` : row.size1,
  ...[row.size2, row.size3, row.size4].map((value) => value ?? ''),
  ...[row.size5, row.size6, row.size7, row.size8, row.size9].filter(
    (value): value is string | number => Boolean(value),
  ),
];

const styles = StyleSheet.create({
  table: { flexGrow: 0, borderWidth: 1, borderRadius: 4, borderColor: Colors.GRAY_400 },
  content: { minWidth: '100%' },
  row: { flexDirection: 'row', alignItems: 'center', height: 64 },
  dark: { backgroundColor: Colors.GRAY_300 },
  light: { backgroundColor: Colors.GRAY_200 },
  cell: { width: 90, paddingHorizontal: 4, textAlign: 'center' },
});
