import type { ReactNode } from 'react';
import {
  Pressable,
  type PressableProps,
  type PressableStateCallbackType,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { ActivityIndicator } from '@/components/kit/ActivityIndicator/ActivityIndicator';
import { InheritedTextStyle } from '@/components/kit/Text/inheritedTextStyle';
import { Text } from '@/components/kit/Text/Text';
import { type ButtonAppearance, buttonAppearances } from '@/theme/buttonAppearances';
import { type ControlSize, controlSizes } from '@/theme/controlSizes';
import { textCategories } from '@/theme/textCategories';
import { useIsNarrow } from '@/utils/useIsNarrow';
import { useSinglePress } from './doubleTap';
import { useKeyboardFocus } from './keyboardFocus';

interface ButtonProps extends Omit<PressableProps, 'children' | 'style'> {
  appearance?: ButtonAppearance;
  size?: ControlSize;
  /** A text, or a text element when a part of it looks different. */
  children?: ReactNode;
  accessoryLeft?: ReactNode;
  accessoryRight?: ReactNode;
  /** Its colour stays; dots take the place of the text, and it takes no press. */
  isLoading?: boolean;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

export const Button = ({
  appearance = 'filled',
  size = 'medium',
  children,
  accessoryLeft,
  accessoryRight,
  isLoading = false,
  disabled = false,
  style,
  onPress,
  ...props
}: ButtonProps) => {
  const isNarrow = useIsNarrow();
  const { isNew, press } = useSinglePress(onPress);
  const { isFocused, focusEvents } = useKeyboardFocus();
  const { states, font, textMargin } = buttonAppearances[appearance];
  const isDisabled = disabled || isLoading;

  const lookWhile = ({ pressed, hovered }: PressableStateCallbackType) => {
    if (isLoading) return states.resting;
    if (disabled) return states.disabled;
    if (pressed) return states.active;
    if (isFocused) return states.focused;
    return hovered ? states.hover : states.resting;
  };

  return (
    <Pressable
      role="button"
      aria-busy={isLoading}
      aria-label={typeof children === 'string' ? children : undefined}
      {...focusEvents}
      {...props}
      // It looks ready all the same.
      disabled={isDisabled || isNew}
      onPress={press}
      style={(state) => [
        styles.box,
        styles[size],
        isNarrow && styles.narrow,
        lookWhile(state).box,
        style,
      ]}
    >
      {(state) => (
        <InheritedTextStyle value={[styles.text, font, lookWhile(state).text]}>
          {/* Android ends the app if this view comes or goes natively while its page closes. */}
          <View collapsable={false} style={[styles.content, isLoading && styles.hidden]}>
            {accessoryLeft}
            {children != null && <Text style={{ marginHorizontal: textMargin }}>{children}</Text>}
            {accessoryRight}
          </View>
          {isLoading && (
            <View style={styles.indicator}>
              <ActivityIndicator size={8} color={states.resting.text.color} />
            </View>
          )}
        </InheritedTextStyle>
      )}
    </Pressable>
  );
};

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    // Around labels of several lines.
    paddingVertical: 8,
    borderWidth: 1,
    borderRadius: 4,
  },
  // Room for a word more, where two share a row.
  narrow: { paddingHorizontal: 8 },
  medium: { minHeight: controlSizes.medium },
  large: { minWidth: controlSizes.large, minHeight: controlSizes.large },
  content: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  text: { ...textCategories.b5, textAlign: 'center' },
  // The text keeps its place, so that the button keeps its width.
  hidden: { opacity: 0 },
  indicator: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
