import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Path, Svg } from '@/assets/icons/svg';
import { CloseButton } from '@/components/kit/CloseButton/CloseButton';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';
import { TOUCH_TARGET } from '@/theme/controlSizes';
import { headerBar, headerEdge } from '@/theme/headerBar';

interface CatalogHeaderProps {
  /** The page that is read, from 0. */
  index: number;
  totalPages: number;
  scrollTo: (page: number) => void;
  onClose: () => void;
}

/** Closes the catalog, and turns one page or ten. */
export const CatalogHeader = ({ index, totalPages, scrollTo, onClose }: CatalogHeaderProps) => {
  const last = Math.max(0, totalPages - 1);
  const jump = (label: string, distance: number, lines: string) => (
    <Arrow
      label={label}
      lines={lines}
      disabled={distance < 0 ? index === 0 : index >= last}
      onPress={() => scrollTo(Math.min(last, Math.max(0, index + distance)))}
    />
  );
  return (
    <View style={styles.header}>
      <Side>
        <CloseButton iconSize={20} color={Colors.TEXT_BLACK_500} onPress={onClose} />
      </Side>
      <View style={styles.arrows}>
        {jump('10 páginas atrás', -10, 'm5 11 7-7 7 7M5 20l7-7 7 7')}
        {jump('Página anterior', -1, 'm5 15.5 7-7 7 7')}
        {jump('Página siguiente', 1, 'm5 8.5 7 7 7-7')}
        {jump('10 páginas adelante', 10, 'm5 4 7 7 7-7M5 13l7 7 7-7')}
      </View>
      <Side>
        <Text category="b12" aria-label={`Página ${index + 1} de ${totalPages}`}>
          {`${index + 1}/${totalPages}`}
        </Text>
      </Side>
    </View>
  );
};

const Side = ({ children }: { children: ReactNode }) => <View style={styles.side}>{children}</View>;

interface ArrowProps {
  label: string;
  lines: string;
  disabled: boolean;
  onPress: () => void;
}

const Arrow = ({ label, lines, disabled, onPress }: ArrowProps) => (
  <Pressable
    role="button"
    aria-label={label}
    disabled={disabled}
    style={({ pressed }) => [styles.arrow, pressed && styles.pressed]}
    onPress={onPress}
  >
    <Svg width={24} height={24} viewBox="0 0 24 24" fill="none">
      <Path
        d={lines}
        stroke={disabled ? Colors.GRAY_500 : Colors.TEXT_BLACK_500}
        strokeWidth={2}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  </Pressable>
);

const styles = StyleSheet.create({
  header: { ...headerBar, ...headerEdge },
  side: { flex: 1, alignItems: 'center' },
  arrows: { flex: 3, flexDirection: 'row', justifyContent: 'center', gap: 8 },
  arrow: {
    width: TOUCH_TARGET,
    height: TOUCH_TARGET,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: TOUCH_TARGET / 2,
  },
  pressed: { backgroundColor: Colors.GRAY_200 },
});
