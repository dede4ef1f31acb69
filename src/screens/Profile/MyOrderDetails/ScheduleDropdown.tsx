import { useState } from 'react';
import { LayoutAnimation, View } from 'react-native';
import { OptionList } from '@/components/kit/OptionList/OptionList';
import { ScheduleField } from './ScheduleField';

interface ScheduleDropdownProps<Option> {
  options: Option[];
  disabled?: boolean;
  testID?: string;
  label: string;
  /** The text of the chosen one. */
  itemName: string;
  selectedItem: (option: Option) => void;
  onOpen?: () => void;
}

/** A field that takes one of a few hours, which open below it. */
export const ScheduleDropdown = <Option extends { label: string }>({
  options,
  testID = 'dropdownButton',
  itemName,
  selectedItem,
  onOpen,
  ...field
}: ScheduleDropdownProps<Option>) => {
  const [isOpen, setOpen] = useState(false);
  const open = (next: boolean) => {
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    setOpen(next);
    if (next) onOpen?.();
  };
  return (
    <View>
      <ScheduleField
        {...field}
        value={itemName}
        isOpen={isOpen}
        testID={testID}
        onPress={() => open(!isOpen)}
      />
      {isOpen && (
        <OptionList
          names={options.map(({ label }) => label)}
          rows={3.5}
          testIDOf={(index) => `optionButton${index}`}
          onChoose={(index) => {
            const option = options[index];
            if (option) selectedItem(option);
            open(false);
          }}
        />
      )}
    </View>
  );
};
