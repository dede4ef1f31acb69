import { useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { CustomScrollView } from '@/components/kit/CustomScrollView/CustomScrollView';
import { Radio } from '@/components/kit/Radio/Radio';
import { Select, type SelectProps } from '@/components/kit/Select/Select';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';

export interface SelectItem {
  id: string | number;
  /** What she reads, and what `onSelect` gets. */
  name: string;
}

export interface SelectModalProps
  extends Pick<
    SelectProps,
    'ref' | 'placeholder' | 'disabled' | 'status' | 'appearance' | 'testID' | 'style'
  > {
  items: SelectItem[];
  /** The `name` that is chosen at first. */
  defaultValue?: string;
  onSelect: (name: string) => void;
  title?: string;
  subtitle?: string;
  /** Of the sheet's content. */
  height?: ViewStyle['height'];
  accessibilityLabel?: string;
}

/** A field that lets her choose one of a list, in a sheet. */
export const SelectModal = ({
  items,
  defaultValue = '',
  onSelect,
  title,
  subtitle,
  height = '100%',
  accessibilityLabel,
  ...field
}: SelectModalProps) => {
  const [isOpen, setOpen] = useState(false);
  const [value, setValue] = useState(defaultValue);

  // A choice holds for the list that it was made from; lists are often written anew while nothing changes.
  const offer = JSON.stringify([defaultValue, items]);
  const [shownOffer, setShownOffer] = useState(offer);
  if (offer !== shownOffer) {
    setShownOffer(offer);
    setValue(defaultValue);
  }

  const choose = ({ name }: SelectItem) => {
    setValue(name);
    setOpen(false);
    onSelect(name);
  };

  return (
    <>
      <Select
        {...field}
        value={value}
        accessibilityLabel={accessibilityLabel && [accessibilityLabel, value].join(' ').trim()}
        onPress={() => setOpen(true)}
      />
      <BottomSheetModal
        isVisible={isOpen}
        handleClose={() => setOpen(false)}
        showCloseButton
        title={title}
        accessibilityLabel={title ?? accessibilityLabel}
      >
        <View style={[styles.container, { height }]}>
          {Boolean(subtitle) && (
            <Text category="b3" style={styles.subtitle}>
              {subtitle}
            </Text>
          )}
          <CustomScrollView contentContainerStyle={styles.contentContainer}>
            <View role="radiogroup" aria-label={title}>
              {items.map((item) => (
                <Radio
                  key={item.id}
                  checked={item === items.find(({ name }) => name === value)}
                  onPress={() => choose(item)}
                >
                  {item.name}
                </Radio>
              ))}
            </View>
          </CustomScrollView>
        </View>
      </BottomSheetModal>
    </>
  );
};

const styles = StyleSheet.create({
  container: { flexShrink: 1, paddingBottom: 16, backgroundColor: Colors.WHITE },
  subtitle: { marginBottom: 24, marginHorizontal: 16, color: Colors.GRAY_800 },
  contentContainer: { paddingHorizontal: 16, paddingBottom: 60 },
});
