import type { ReactNode } from 'react';
import { StyleSheet, type ViewStyle } from 'react-native';
import { useSelector } from 'react-redux';
import { BadgeCircle } from '@/components/kit/BadgeCircle/BadgeCircle';
import { Text } from '@/components/kit/Text/Text';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import { selectIsLoggedUser } from '@/state/login/loginSelectors';
import { browserStyle } from '@/theme/browserStyle';
import { Colors } from '@/theme/colors';
import { card } from '@/theme/surfaces';
import { useIsNarrow } from '@/utils/useIsNarrow';

interface GridOptionItemProps {
  text: string;
  icon?: ReactNode;
  isAvailable?: boolean;
  onPress?: () => void;
  showComingSoonLabel?: boolean;
  /** Without it the tile shares its row with the others. */
  width?: ViewStyle['width'];
  /** For every tile but the first of a row. */
  applyMarginLeft?: boolean;
  showBadge?: boolean;
  availableForUnloggedUsers?: boolean;
  testID?: string;
}

/** One option of a grid of tiles. */
export const GridOptionItem = ({
  text,
  icon,
  isAvailable = false,
  onPress,
  showComingSoonLabel = true,
  width,
  applyMarginLeft = false,
  showBadge = false,
  availableForUnloggedUsers = true,
  testID,
}: GridOptionItemProps) => {
  const isLogged = useSelector(selectIsLoggedUser);
  const isNarrow = useIsNarrow();
  if (!isLogged && !availableForUnloggedUsers) return null;
  return (
    <Touchable
      role="button"
      testID={testID}
      disabled={!isAvailable}
      style={[
        styles.container,
        hyphenated,
        width === undefined ? styles.share : { width },
        applyMarginLeft && styles.marginLeft,
      ]}
      onPress={onPress}
    >
      {icon}
      <Text
        category="b17"
        numberOfLines={3}
        android_hyphenationFrequency="normal"
        style={[styles.text, isNarrow && styles.small, !isAvailable && styles.disabled]}
      >
        {text}
      </Text>
      {!isAvailable && showComingSoonLabel && (
        <Text category="b15" style={styles.comingSoon}>
          Próximamente
        </Text>
      )}
      {showBadge && <BadgeCircle style={styles.badge} />}
    </Touchable>
  );
};

const styles = StyleSheet.create({
  container: {
    ...card,
    alignItems: 'center',
    marginBottom: 8,
    paddingVertical: 20,
  },
  share: { flex: 1 },
  marginLeft: { marginLeft: 8 },
  text: { marginTop: 8, marginHorizontal: 4, textAlign: 'center' },
  // A third of the smallest phones is just as wide as the longest words.
  small: { fontSize: 13, lineHeight: 18 },
  disabled: { color: Colors.GRAY_600 },
  comingSoon: { marginTop: 6, textAlign: 'center', color: Colors.GRAY_700 },
  badge: { position: 'absolute', top: 8, right: 8 },
});

// Three narrow tiles in a row, and long words.
const hyphenated = browserStyle({ hyphens: 'auto' });
