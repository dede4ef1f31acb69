import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import {
  Pressable,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { ArrowDown } from '@/assets/icons/ArrowDown';
import { ArrowUp } from '@/assets/icons/ArrowUp';
import { Minus } from '@/assets/icons/Minus';
import { Plus } from '@/assets/icons/Plus';
import { FadeIn } from '@/components/kit/FadeIn/FadeIn';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';
import type { TextCategory } from '@/theme/textCategories';

interface DropdownProps {
  /** A text, or any content. */
  header: ReactNode;
  /** Drawn only while the section is open. */
  children?: ReactNode;
  testID?: string;
  titleCategory?: TextCategory;
  titleStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
  /** Opens or closes the section at first and whenever it changes. */
  customExpanded?: boolean;
  onExpandToggle?: (isExpanded: boolean) => void;
  onChange?: (isExpanded: boolean) => void;
  animate?: boolean;
  usePlusAndMinus?: boolean;
}

/** A section that opens and closes by its header. */
export const Dropdown = ({
  header,
  children,
  testID,
  titleCategory = 't2',
  titleStyle,
  style,
  accessibilityLabel,
  customExpanded,
  onExpandToggle,
  onChange,
  animate = true,
  usePlusAndMinus = false,
}: DropdownProps) => {
  const [isExpanded, setExpanded] = useState(customExpanded ?? false);

  const change = (next: boolean) => {
    setExpanded(next);
    onExpandToggle?.(next);
    onChange?.(next);
  };
  const follow = useEffectEvent(change);
  useEffect(() => {
    if (customExpanded !== undefined) follow(customExpanded);
  }, [customExpanded]);

  const isText = typeof header === 'string';
  return (
    <>
      <Pressable
        role="button"
        aria-expanded={isExpanded}
        accessibilityLabel={accessibilityLabel ?? (isText ? header : undefined)}
        accessibilityHint="Presiona 2 veces para desplegar la información"
        testID={testID}
        style={({ pressed }) => [styles.container, pressed && styles.pressed, style]}
        onPress={() => change(!isExpanded)}
      >
        {isText ? (
          <Text category={titleCategory} style={[styles.title, titleStyle]}>
            {header}
          </Text>
        ) : (
          header
        )}
        <View style={styles.icon}>{signOf(isExpanded, usePlusAndMinus)}</View>
      </Pressable>
      {isExpanded && (animate ? <FadeIn>{children}</FadeIn> : children)}
    </>
  );
};

const signOf = (isExpanded: boolean, usePlusAndMinus: boolean) => {
  if (usePlusAndMinus) {
    const Sign = isExpanded ? Minus : Plus;
    return <Sign width={14} height={14} color={Colors.TEXT_BLACK_500} />;
  }
  const Arrow = isExpanded ? ArrowUp : ArrowDown;
  return <Arrow width={16} height={10} color={Colors.TEXT_BLACK_500} />;
};

const styles = StyleSheet.create({
  container: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingTop: 15,
    paddingBottom: 20,
    paddingHorizontal: 16,
    borderTopWidth: 1,
    borderColor: Colors.GRAY_400,
    backgroundColor: Colors.WHITE,
  },
  pressed: { backgroundColor: Colors.GRAY_250 },
  title: { flexShrink: 1 },
  icon: { marginLeft: 12 },
});
