import { useEffect, useEffectEvent } from 'react';
import { View } from 'react-native';
import { useFill } from '@/components/kit/Form/useField';
import { FormDropDownInput } from '@/components/kit/FormDropDownInput/FormDropDownInput';
import { dropBlanks, FormInput } from '@/components/kit/FormInput/FormInput';
import { PhoneNumberInput } from '@/components/kit/PhoneNumberInput/PhoneNumberInput';
import { Text } from '@/components/kit/Text/Text';
import { ValidateButtonInput } from '@/components/kit/ValidateButtonInput/ValidateButtonInput';
import { MAX_ZIP_CODE_LENGTH } from '@/config/constants';
import type { PostalCodeRecord } from '@/domain/addresses';
import { addressValidators, phoneLengthValidation } from '@/utils/validationRules';
import { FormStyle } from './formStyle';

interface AddressFormFieldsProps {
  /** Where the postal code lies; nothing until it has been looked up. */
  place?: PostalCodeRecord;
  /** The neighbourhood that is saved. Where the postal code has none of that name, she chooses one. */
  colony?: string;
  zipCodeError?: string | null;
  isForClient: boolean;
  isLoading: boolean;
  onZipCodeChange: () => void;
  validateZipCode: (zipCode: string) => void;
}

export const AddressFormFields = ({
  place,
  colony,
  zipCodeError,
  isForClient,
  isLoading,
  onZipCodeChange,
  validateZipCode,
}: AddressFormFieldsProps) => {
  const isClosed = !place;
  const fill = useFill();
  const fillPlace = useEffectEvent(() => {
    const colonies = place?.colonies ?? [];
    const known = colony ? colonies.find(({ name }) => name === colony) : colonies[0];
    fill('state', place?.state?.name ?? '');
    fill('municipality', place?.municipality?.name ?? '');
    fill('city', place?.city?.name ?? '');
    fill('colony', known?.name ?? '');
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each lookup fills the fields anew
  useEffect(fillPlace, [place]);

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
