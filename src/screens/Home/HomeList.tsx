import { type ReactNode, useState } from 'react';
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
  const isFilled = blocks.length > 0;
  const [list, setList] = useState({ isFilled, number: 0 });
  if (isFilled !== list.isFilled) {
    setList({ isFilled, number: isFilled ? list.number : list.number + 1 });
  }
  const rows: { key: string; draw: () => ReactNode }[] = [{ key: 'header', draw: () => header }];
  if (strip) rows.push({ key: 'strip', draw: () => <View style={styles.strip}>{strip}</View> });
  // Its row is there without it as well: an iPhone may hold the page by it.
  if (isFilled) rows.push({ key: 'notice', draw: () => notice });
  for (const block of blocks) {
    rows.push({ key: String(block.position), draw: () => renderBlock(block) });
  }
  return (
    <CustomFlatList
      // An iPhone that held the page by a block that is gone would lose its place: emptied, it begins anew.
      key={list.number}
      data={rows}
      renderItem={({ item }) => <>{item.draw()}</>}
      keyExtractor={({ key }) => key}
      ListFooterComponent={(!isFilled && placeholder) || null}
      ListFooterComponentStyle={styles.rest}
      stickyHeaderIndices={strip ? [1] : undefined}
      // What she looks at stays where it is when a picture above it arrives. The header counts as well, or what
      // it brings would push it out at the top; the placeholder, which is about to go, holds nothing.
      maintainVisibleContentPosition={{ minIndexForVisible: isFilled ? 0 : rows.length + 1 }}
      initialNumToRender={5}
      onScroll={onScroll}
      contentContainerStyle={styles.content}
    />
  );
};

const styles = StyleSheet.create({
  strip: { backgroundColor: Colors.WHITE },
  rest: { flexGrow: 1 },
  content: { flexGrow: 1, paddingBottom: 24 },
});
