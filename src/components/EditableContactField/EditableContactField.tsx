import { useState } from 'react';
import { Pressable } from 'react-native';
import { FormInput, type FormInputProps } from '@/components/kit/FormInput/FormInput';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { PhoneNumberInput } from '@/components/kit/PhoneNumberInput/PhoneNumberInput';
import { UpdateEmailModal } from '@/components/UpdateEmailModal/UpdateEmailModal';
import { UpdatePhoneNumberModal } from '@/components/UpdatePhoneNumberModal/UpdatePhoneNumberModal';

interface EditableContactFieldProps {
  type: 'phone' | 'email';
  name?: string;
  defaultValue?: string | null;
  /** Off: the whole field is the button that opens the sheet. */
  showEditButton?: boolean;
  pointerEvents?: FormInputProps['pointerEvents'];
  containerStyle?: FormInputProps['customContainerStyle'];
  /** Takes the proven value; without it, the value is saved to the customer's account. */
  onChangeValue?: (value: string) => void;
}

/** A number or address that changes only once a code has proven the new one. */
export const EditableContactField = ({
  type,
  name = 'phone',
  defaultValue,
  showEditButton = true,
  // On iPhones a text field takes every touch, also where nobody can type.
  pointerEvents = showEditButton ? undefined : 'none',
  containerStyle,
  onChangeValue,
}: EditableContactFieldProps) => {
  const [isOpen, setOpen] = useState(false);
  const open = () => setOpen(true);
  const isPhone = type === 'phone';
  const Sheet = isPhone ? UpdatePhoneNumberModal : UpdateEmailModal;
  const label = isPhone ? 'Número telefónico *' : 'Correo electrónico *';

  const props = {
    name,
    label,
    defaultValue,
    pointerEvents,
    disabled: showEditButton,
    accessoryRight: showEditButton && <LinkButton label="Editar" onPress={open} />,
    // The sheet does the typing. The button around the field tells what is in it.
    textInputProps: { readOnly: true, tabIndex: -1, 'aria-hidden': !showEditButton } as const,
  };
  const field = isPhone ? (
    <PhoneNumberInput {...props} testID="telephoneTestID" containerStyle={containerStyle} />
  ) : (
    <FormInput {...props} keyboardType="email-address" customContainerStyle={containerStyle} />
  );
  return (
    <>
      {showEditButton ? (
        field
      ) : (
        <Pressable
          role="button"
          aria-label={`Editar ${label} ${defaultValue ?? ''}`.trim()}
          onPress={open}
        >
          {field}
        </Pressable>
      )}
      <Sheet
        isVisible={isOpen}
        toggleVisible={() => setOpen(false)}
        onChangeValue={onChangeValue}
      />
    </>
  );
};
