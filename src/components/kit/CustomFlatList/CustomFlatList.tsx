import { type Ref, useState } from 'react';
import { FlatList, type FlatListProps } from 'react-native';

interface CustomFlatListProps<Item> extends FlatListProps<Item> {
  ref?: Ref<FlatList<Item>>;
}

/** How the long lists of the app scroll. */
export const CustomFlatList = <Item,>(props: CustomFlatListProps<Item>) => {
  // A list that began with its first item would jump to any later one that it is given.
  const [initialScrollIndex] = useState(props.initialScrollIndex);
  return (
    <FlatList
      // An iPhone reloads nothing that can't be pulled out of its place.
      bounces={Boolean(props.refreshControl)}
      showsHorizontalScrollIndicator={false}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      {...props}
      initialScrollIndex={initialScrollIndex}
    />
  );
};
