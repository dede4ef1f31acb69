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
  const rows: { key: string; draw: () => ReactNode }[] = [{ key: 'header', draw: () => header }];
  if (strip) rows.push({ key: 'strip', draw: () => <View style={styles.strip}>{strip}</View> });
  if (notice && blocks.length > 0) rows.push({ key: 'notice', draw: () => notice });
  for (const block of blocks) {
    rows.push({ key: String(block.position), draw: () => renderBlock(block) });
  }
  return (
    <CustomFlatList
      data={rows}
      renderItem={({ item }) => <>{item.draw()}</>}
      keyExtractor={({ key }) => key}
      ListFooterComponent={(blocks.length === 0 && placeholder) || null}
      ListFooterComponentStyle={styles.rest}
      stickyHeaderIndices={strip ? [1] : undefined}
      // What she looks at stays where it is when a picture above it arrives.
      maintainVisibleContentPosition={wholeList}
      initialNumToRender={5}
      onScroll={onScroll}
      contentContainerStyle={styles.content}
    />
  );
};

/** With the header, which never leaves the top: else it would be pushed out there by what it brings. */
const wholeList = { minIndexForVisible: 0 };

const styles = StyleSheet.create({
  strip: { backgroundColor: Colors.WHITE },
  rest: { flexGrow: 1 },
  content: { flexGrow: 1, paddingBottom: 24 },
});
