import { useState } from 'react';
import { LayoutAnimation, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { FadeIn } from '@/components/kit/FadeIn/FadeIn';
import { Text } from '@/components/kit/Text/Text';
import { appTheme } from '@/theme/appTheme';
import { Colors } from '@/theme/colors';
import { ScheduleField } from './ScheduleField';

interface ScheduleDropdownProps<Option> {
  options: Option[];
  disabled?: boolean;
  testID?: string;
  label: string;
  /** The text of the chosen one. */
  itemName: string;
  selectedItem: (option: Option) => void;
}

/** A field that takes one of a few hours, which open below it. */
export const ScheduleDropdown = <Option extends { label: string }>({
  options,
  disabled,
  testID = 'dropdownButton',
  label,
  itemName,
  selectedItem,
}: ScheduleDropdownProps<Option>) => {
  const [isOpen, setOpen] = useState(false);
  const open = (next: boolean) => {
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    setOpen(next);
  };
  return (
    <View>
      <ScheduleField
        label={label}
        value={itemName}
        isOpen={isOpen}
        disabled={disabled}
        testID={testID}
        onPress={() => open(!isOpen)}
      />
      {isOpen && (
        <FadeIn style={styles.list}>
          <ScrollView nestedScrollEnabled>
            {options.map((option, index) => (
              <Pressable
                key={option.label}
                role="button"
                testID={`optionButton${index}`}
                style={({ pressed }) => [styles.option, pressed && styles.pressed]}
                onPress={() => {
                  selectedItem(option);
                  open(false);
                }}
              >
                <Text category="b2">{option.label}</Text>
              </Pressable>
            ))}
          </ScrollView>
        </FadeIn>
      )}
    </View>
  );
};

const ROW = 48;

const styles = StyleSheet.create({
  list: {
    // A half row at the end shows that there is more.
    maxHeight: ROW * 3.5,
    marginTop: 4,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: appTheme.border,
  },
  option: { minHeight: ROW, justifyContent: 'center', paddingHorizontal: 16 },
  pressed: { backgroundColor: Colors.GRAY_200 },
});
