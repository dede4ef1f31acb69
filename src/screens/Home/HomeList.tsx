import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CustomFlatList } from '@/components/kit/CustomFlatList/CustomFlatList';
import { Colors } from '@/theme/colors';
import type { HomeListProps } from './homeListTypes';

export const HomeList = ({
  header,
  strip,
  notice,
  blocks,
  renderBlock,
  placeholder,
  onScroll,
}: HomeListProps) => {
  const rows: { key: string; draw: () => ReactNode }[] = blocks.map((block) => ({
    key: String(block.position),
    draw: () => renderBlock(block),
  }));
  if (notice && blocks.length > 0) rows.unshift({ key: 'notice', draw: () => notice });
  if (strip) rows.unshift({ key: 'strip', draw: () => <View style={styles.strip}>{strip}</View> });
  return (
    <CustomFlatList
      data={rows}
      renderItem={({ item }) => <>{item.draw()}</>}
      keyExtractor={({ key }) => key}
      ListHeaderComponent={header}
      ListEmptyComponent={placeholder || null}
      // The header counts as the first row.
      stickyHeaderIndices={strip ? [1] : undefined}
      initialNumToRender={4}
      onScroll={onScroll}
      contentContainerStyle={styles.content}
    />
  );
};

const styles = StyleSheet.create({
  strip: { backgroundColor: Colors.WHITE },
  content: { flexGrow: 1, paddingBottom: 24 },
});
