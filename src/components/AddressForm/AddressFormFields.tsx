import { useEffect, useEffectEvent, useRef } from 'react';
import { useFormContext } from 'react-hook-form';
import { View } from 'react-native';
import { useFill } from '@/components/kit/Form/useField';
import { FormDropDownInput } from '@/components/kit/FormDropDownInput/FormDropDownInput';
import { dropBlanks, FormInput } from '@/components/kit/FormInput/FormInput';
import { PhoneNumberInput } from '@/components/kit/PhoneNumberInput/PhoneNumberInput';
import { Text } from '@/components/kit/Text/Text';
import { ValidateButtonInput } from '@/components/kit/ValidateButtonInput/ValidateButtonInput';
import { MAX_ZIP_CODE_LENGTH } from '@/config/constants';
import type { AddressValues, PostalCodeRecord } from '@/domain/addresses';
import { addressValidators, phoneLengthValidation } from '@/utils/validationRules';
import { FormStyle } from './formStyle';

interface AddressFormFieldsProps {
  /** Where the postal code lies; nothing until it has been looked up. */
  place?: PostalCodeRecord;
  zipCodeError?: string | null;
  isForClient: boolean;
  isLoading: boolean;
  /** She has typed another postal code. */
  isEdited: boolean;
  onZipCodeChange: () => void;
  validateZipCode: (zipCode: string) => void;
}

export const AddressFormFields = ({
  place,
  zipCodeError,
  isForClient,
  isLoading,
  isEdited,
  onZipCodeChange,
  validateZipCode,
}: AddressFormFieldsProps) => {
  const isClosed = !place;
  const fill = useFill();
  const { getValues } = useFormContext<AddressValues>();
  const lastColony = useRef('');
  const fillPlace = useEffectEvent(() => {
    // Who leaves before her own has been looked up again still lives there.
    if (!place && !isEdited) return;
    // Her neighbourhood stays where the postal code has it. Else she chooses, unless there is but one.
    lastColony.current = getValues('colony') || lastColony.current;
    const colonies = [...new Set(place?.colonies?.map(({ name }) => name))];
    const isThere = colonies.includes(lastColony.current);
    const colony = isThere ? lastColony.current : colonies.length === 1 && colonies[0];
    fill('state', place?.state?.name ?? '');
    fill('municipality', place?.municipality?.name ?? '');
    fill('city', place?.city?.name ?? '');
    fill('colony', colony || '');
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each lookup fills the fields anew
  useEffect(fillPlace, [place, isEdited]);

  return (
    <>
      <ValidateButtonInput
        name="zip_code"
        label="Código postal *"
        keyboardType="number-pad"
        maxLength={MAX_ZIP_CODE_LENGTH}
        validationRules={addressValidators.zipCode}
        inputTestID="zipCodeTestID"
        buttonTestID="zipCodeValidationButtonTestID"
        isLoading={isLoading}
        onChangeText={onZipCodeChange}
        onPress={validateZipCode}
      />
      {zipCodeError && (
        <Text category="b5" role="alert" style={FormStyle.zipCodeError}>
          {zipCodeError}
        </Text>
      )}
      <FormInput
        name="street"
        label="Calle *"
        testID="streetTestID"
        disabled={isClosed}
        validationRules={addressValidators.street}
        textInputProps={{ autoComplete: 'street-address' }}
      />
      <View style={FormStyle.row}>
        <FormInput
          name="external_number"
          label="Número exterior *"
          testID="externalNumberTestID"
          disabled={isClosed}
          validationRules={addressValidators.extNumber}
          clean={dropBlanks}
          customContainerStyle={FormStyle.half}
        />
        <FormInput
          name="internal_number"
          label="Número interior"
          disabled={isClosed}
          validationRules={addressValidators.intNumber}
          clean={dropBlanks}
          customContainerStyle={FormStyle.half}
        />
      </View>
      <FormInput
        name="state"
        label="Estado *"
        testID="stateTestID"
        disabled={isClosed || Boolean(place.state?.name)}
        validationRules={addressValidators.state}
      />
      <View style={FormStyle.wrapping}>
        <FormInput
          name="municipality"
          label="Municipio o Alcaldía *"
          testID="municipalityTestID"
          disabled={isClosed || Boolean(place.municipality?.name)}
          validationRules={addressValidators.municipality}
          customContainerStyle={FormStyle.wide}
        />
        <FormInput
          name="city"
          label="Ciudad"
          testID="cityTestID"
          disabled={isClosed || Boolean(place.city?.name)}
          validationRules={addressValidators.city}
          customContainerStyle={FormStyle.wide}
        />
      </View>
      <FormDropDownInput
        name="colony"
        label="Colonia *"
        testID="selectColonyTestID"
        disabled={isClosed}
        options={place?.colonies ?? []}
        validationRules={addressValidators.colony}
      />
      {!isForClient && (
        <PhoneNumberInput
          name="mobile_telephone"
          label="Número telefónico *"
          testID="telephoneTestID"
          disabled={isClosed}
          validationRules={phoneLengthValidation}
        />
      )}
      <FormInput
        name="reference"
        label={isForClient ? 'Referencia' : 'Referencia *'}
        disabled={isClosed}
        validationRules={isForClient ? undefined : addressValidators.reference}
      />
    </>
  );
};
