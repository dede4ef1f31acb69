import type { CustomerAddress, CustomerData } from '@/domain/customer';

interface AddressAnswer extends Omit<CustomerAddress, 'street' | 'region' | 'telephone'> {
  street?: CustomerAddress['street'] | null;
  region?: CustomerAddress['region'] | null;
  telephone?: string | number | null;
}

interface ProfileGaps {
  segments?: string[] | null;
  addresses?: AddressAnswer[] | null;
}

type ProfileLists = Pick<CustomerData, keyof ProfileGaps>;
export type ProfileAnswer = Omit<CustomerData, keyof ProfileGaps> & ProfileGaps;

/** A profile as the backend sends it, without its gaps. */
export const readProfile = <Profile extends ProfileGaps>({
  segments,
  addresses,
  ...customer
}: Profile): Omit<Profile, keyof ProfileGaps> & ProfileLists => ({
  ...customer,
  segments: segments ?? [],
  addresses: addresses?.map((address) => ({
    ...address,
    street: address.street ?? [],
    telephone: String(address.telephone ?? ''),
    region: address.region ?? { region: '', region_code: '', region_id: 0 },
  })),
});
