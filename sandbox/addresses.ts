import type { Customer, CustomerAddress } from './customerRecord';
import { findPostalCode } from './data/postalCodes';
import { Refusal } from './refusals';

/** The three letters of every state, in the order of their official numbers. */
const stateCodes =
  'AGU BCN BCS CAM COA COL CHP CHH CMX DUR GUA GRO HID JAL MEX MIC MOR NAY NLE OAX PUE QUE ROO SLP SIN SON TAB TAM TLA VER YUC ZAC'.split(
    ' ',
  );

export interface AddressForm {
  zip_code: string;
  street: string;
  external_number: string;
  internal_number?: string;
  colony?: { name: string };
  reference?: string;
  mobile_telephone: string;
  default_shipping: boolean;
  default_billing: boolean;
}

/** Where it lies follows from the postal code, whatever the form says. */
export const toCustomerAddress = (
  id: number,
  owner: Pick<Customer, 'firstName' | 'fatherLastName'>,
  form: AddressForm,
): CustomerAddress => {
  const place = findPostalCode(form.zip_code)?.address;
  if (!place) throw new Refusal(400, 'The postal code does not exist');
  const { state, municipality, city, colonies } = place;
  const details = {
    external_number: form.external_number,
    internal_number: form.internal_number ?? '',
    colony: form.colony?.name ?? colonies[0]?.name ?? '',
    reference: form.reference ?? '',
    municipality: municipality.name,
    municipality_id: String(municipality.id),
    state: state.name,
    state_id: String(state.id),
  };
  return {
    id,
    firstname: owner.firstName,
    lastname: owner.fatherLastName,
    street: [form.street],
    city: city.name,
    postcode: form.zip_code,
    telephone: form.mobile_telephone,
    country_id: 'MX',
    region: {
      region: state.name,
      region_code: stateCodes[state.id - 1] ?? '',
      region_id: state.internal_id,
    },
    default_shipping: form.default_shipping,
    default_billing: form.default_billing,
    custom_attributes: Object.entries(details).map(([attribute_code, value]) => ({
      attribute_code,
      value,
    })),
  };
};
