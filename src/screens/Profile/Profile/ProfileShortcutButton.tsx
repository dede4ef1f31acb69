import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Text } from '@/components/kit/Text/Text';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import { card } from '@/theme/surfaces';
import { useIsNarrow } from '@/utils/useIsNarrow';

interface ProfileShortcutButtonProps {
  text: string;
  onPress: () => void;
  icon: ReactNode;
  /** Where the text stands: under the icon, or beside it. */
  type?: 'vertical' | 'horizontal';
  testID?: string;
}

/** A tile of the header. The tiles of a row share its width. */
export const ProfileShortcutButton = ({
  text,
  onPress,
  icon,
  type = 'vertical',
  testID,
}: ProfileShortcutButtonProps) => {
  const isNarrow = useIsNarrow();
  return (
    <Touchable role="button" testID={testID} style={[styles.tile, styles[type]]} onPress={onPress}>
      {icon}
      <Text category="b17" numberOfLines={2} style={[styles.text, isNarrow && styles.small]}>
        {text}
      </Text>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  tile: {
    ...card,
    flex: 1,
    alignItems: 'center',
    gap: 8,
  },
  vertical: { minHeight: 104, paddingVertical: 16, paddingHorizontal: 2 },
  horizontal: { minHeight: 56, flexDirection: 'row', justifyContent: 'center', padding: 8 },
  text: { textAlign: 'center' },
  small: { fontSize: 13, lineHeight: 18 },
});
