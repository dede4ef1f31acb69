import { getValidPhoneFormat, removeCountryNumber } from '@/utils/phoneNumbers';
import { findCustomAttribute } from './attributes';
import type { CustomerData, PersonalData } from './customer';

/** What a customer reads and changes of her own profile. */
export const getPersonalData = (customer: Partial<CustomerData>): PersonalData => ({
  firstName: customer.firstname ?? '',
  fatherLastName: customer.lastname ?? '',
  motherLastName: findCustomAttribute('mother_last_name', customer) ?? '',
  email: customer.email ?? '',
  dob: customer.dob ?? '',
  mobileTelephone: removeCountryNumber(findCustomAttribute('mobile_telephone', customer)),
});

/** The profile with her changes, as the backend hands it out from then on. */
export const changePersonalData = (
  customer: Partial<CustomerData>,
  { firstName, fatherLastName, motherLastName, email, dob, mobileTelephone }: Partial<PersonalData>,
): Partial<CustomerData> => {
  const attributes = onlyGiven({
    mother_last_name: motherLastName,
    mobile_telephone: mobileTelephone && getValidPhoneFormat(mobileTelephone),
  });
  return {
    ...customer,
    ...onlyGiven({ firstname: firstName, lastname: fatherLastName, email, dob }),
    custom_attributes: [
      ...(customer.custom_attributes ?? []).filter(
        ({ attribute_code }) => !(attribute_code in attributes),
      ),
      ...Object.entries(attributes).map(([attribute_code, value]) => ({ attribute_code, value })),
    ],
  };
};

const onlyGiven = (fields: Record<string, string | undefined>): Record<string, string> =>
  Object.fromEntries(
    Object.entries(fields).filter((field): field is [string, string] => field[1] !== undefined),
  );
