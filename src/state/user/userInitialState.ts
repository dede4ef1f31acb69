import type {
  AffiliationInformation,
  Contact,
  CustomerData,
  CustomerNumber,
  PersonalData,
} from '@/domain/customer';
import type { DeliveryEstimate } from '@/domain/delivery';
import type { EarningsMargin } from '@/domain/margins';
import { Status } from '@/utils/status';

export interface UserState {
  isSocia: boolean;
  /** In this session she has been known as somebody who isn't a member. */
  wasCustomer: boolean;
  /** A member's clients. */
  contacts: Contact[];
  contactsStatus: Status;
  /** Empty while nobody is signed in. */
  customerData: Partial<CustomerData>;
  affiliationInformation: AffiliationInformation;
  customerId: CustomerNumber;
  sociaStoreId: string | null;
  estimates?: DeliveryEstimate | null;
  personalData: PersonalData | null;
  selectedStore?: number;
  /** The store picker opens by itself. */
  setStoreRequired: boolean;
  /** The device's push token. */
  cmToken: string | null;
  /** A member shows the shop to a client, at the client's prices. */
  clientMode: boolean;
  askUserLocation: boolean;
  /** No position has been reported since the app opened. */
  appIsClosed: boolean;
  earningsMargin: Partial<EarningsMargin>;
  userGeolocationCoords: { lat: number; long: number } | null;
  tutorialsEnabled: boolean;
  /** By which the fit-advice service knows her. */
  sizebaySessionId: string | null;
}

export const userInitialState: UserState = {
  isSocia: false,
  wasCustomer: false,
  contacts: [],
  contactsStatus: Status.IDLE,
  customerData: {},
  affiliationInformation: {
    socia: false,
    affiliation_status: {
      remaining_days: 0,
      display_alert: false,
      alert_message: '',
      socia_segment: '',
      affiliation_end_date: '',
      subscription_end_date: '',
      consolidated_affiliation_end_date: '',
      employee: false,
    },
  },
  customerId: '',
  sociaStoreId: null,
  estimates: null,
  personalData: null,
  selectedStore: undefined,
  setStoreRequired: false,
  cmToken: null,
  clientMode: false,
  askUserLocation: true,
  appIsClosed: true,
  earningsMargin: {},
  userGeolocationCoords: null,
  tutorialsEnabled: true,
  sizebaySessionId: null,
};
