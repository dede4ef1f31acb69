import { use } from 'react';
import { Text as NativeText, type TextProps as NativeTextProps, StyleSheet } from 'react-native';
import { appTheme } from '@/theme/appTheme';
import { type TextCategory, textCategories } from '@/theme/textCategories';
import { InheritedTextStyle } from './inheritedTextStyle';

interface TextProps extends NativeTextProps {
  category?: TextCategory;
}

/** Layouts rely on the sizes as designed, so the phone's own text size is ignored. */
export const Text = ({ category, style, ...props }: TextProps) => (
  <NativeText
    allowFontScaling={false}
    {...props}
    style={[styles.text, use(InheritedTextStyle), category && textCategories[category], style]}
  />
);

const styles = StyleSheet.create({
  text: { ...textCategories.p1, color: appTheme.text },
});
