import { useRef, useState } from 'react';
import { useFormContext, useFormState, useWatch } from 'react-hook-form';
import { Keyboard, LayoutAnimation, Pressable, StyleSheet, View } from 'react-native';
import { ArrowDown } from '@/assets/icons/ArrowDown';
import { ArrowUp } from '@/assets/icons/ArrowUp';
import { FormInput, type FormInputProps } from '@/components/kit/FormInput/FormInput';
import { OptionList } from '@/components/kit/OptionList/OptionList';
import { Colors } from '@/theme/colors';

interface FormDropDownInputProps
  extends Pick<
    FormInputProps,
    'name' | 'label' | 'validationRules' | 'disabled' | 'testID' | 'defaultValue'
  > {
  options: { name: string }[];
  /** Goes into the field each time it changes. */
  value?: string;
}

/** A field of the enclosing form that takes one of a list, which opens below it. */
export const FormDropDownInput = ({
  options,
  value,
  disabled = false,
  ...field
}: FormDropDownInputProps) => {
  const { setValue, getFieldState } = useFormContext();
  const { error } = getFieldState(field.name, useFormState({ name: field.name }));
  const chosen: unknown = useWatch({ name: field.name });
  const opener = useRef<View>(null);
  // Two neighbourhoods of one postal code can share a name.
  const names = [...new Set(options.map(({ name }) => name))];
  // It closes when it is disabled or gets another list.
  const list = disabled ? '' : names.join();
  const [openList, setOpenList] = useState('');
  const isOpen = openList !== '' && openList === list;

  const open = (next: boolean) => {
    // On a small phone it would cover the list.
    Keyboard.dismiss();
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    setOpenList(next ? list : '');
  };

  const choose = (name: string) => {
    setValue(field.name, name, { shouldDirty: true, shouldValidate: true });
    open(false);
    opener.current?.focus();
  };

  const Arrow = isOpen ? ArrowUp : ArrowDown;
  return (
    <View style={styles.container}>
      <Pressable
        ref={opener}
        role="button"
        // It hides the message within from screen readers.
        aria-label={[field.label, chosen, error?.message].filter(Boolean).join(' ')}
        aria-expanded={isOpen}
        testID="formDropDownInputTestID"
        disabled={disabled}
        onPress={() => open(!isOpen)}
      >
        <FormInput
          {...field}
          updatedValue={value}
          disabled={disabled}
          validateOnBlur
          pointerEvents="none"
          accessoryRight={<Arrow width={12} height={12} color={Colors.TEXT_BLACK_500} />}
          customContainerStyle={styles.field}
          // The button around it is what opens the list.
          textInputProps={{
            'aria-hidden': true,
            readOnly: true,
            tabIndex: -1,
            onFocus: () => opener.current?.focus(),
          }}
        />
      </Pressable>
      {isOpen && (
        <OptionList
          names={names}
          testIDOf={() => 'formDropDownInputTestItemID'}
          onChoose={(index) => choose(names[index] ?? '')}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  container: { marginBottom: 16 },
  field: { marginBottom: 0 },
});
