import { Children, use } from 'react';
import { Text as NativeText, type TextProps as NativeTextProps, StyleSheet } from 'react-native';
import { appTheme } from '@/theme/appTheme';
import { type TextCategory, textCategories } from '@/theme/textCategories';
import { InheritedTextStyle } from './inheritedTextStyle';
import { useSpoken } from './useSpoken';

interface TextProps extends NativeTextProps {
  category?: TextCategory;
}

/** Layouts rely on the sizes as designed, so the phone's own text size is ignored. */
export const Text = ({ category, style, ...props }: TextProps) => {
  const text = (
    <NativeText
      allowFontScaling={false}
      {...props}
      style={[styles.text, use(InheritedTextStyle), category && textCategories[category], style]}
    />
  );
  if (props.role !== 'alert' && !props['aria-live']) return text;
  return (
    <>
      {text}
      <Spoken isNews={props.role === 'alert'}>{props.children}</Spoken>
    </>
  );
};

/** Says what the text around it says. */
const Spoken = ({ isNews, children }: { isNews: boolean } & Pick<TextProps, 'children'>) => {
  const parts = Children.toArray(children).filter((part) => typeof part !== 'object');
  useSpoken(parts.join(''), isNews);
  return null;
};

const styles = StyleSheet.create({
  text: { ...textCategories.p1, color: appTheme.text },
});
