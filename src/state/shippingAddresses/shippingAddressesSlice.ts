import { createSlice } from '@reduxjs/toolkit';
import { statusMarker } from '@/state/statusMarker';
import { Status } from '@/utils/status';
import {
  type ShippingAddressesState,
  shippingAddressesInitialState,
} from './shippingAddressesInitialState';

const { IDLE, LOADING, SUCCESS, FAILED } = Status;
const mark = statusMarker<ShippingAddressesState>();

const ShippingAddressesSlice = createSlice({
  name: 'shippingAddresses',
  initialState: shippingAddressesInitialState,
  reducers: {
    profileShippingAddressesLoading: mark('status', LOADING),
    profileShippingAddressesSuccess: mark('status', SUCCESS),
    profileShippingAddressesFailed: mark('status', FAILED),

    profileShippingAddressesAddressLoading: mark('addressStatus', LOADING),
    profileShippingAddressesAddressSuccess: mark('addressStatus', SUCCESS),
    profileShippingAddressesAddressFailed: mark('addressStatus', FAILED),
    profileShippingAddressesAddressIdle: mark('addressStatus', IDLE),

    profileDeleteShippingAddressesAddressLoading: mark('deleteAddressStatus', LOADING),
    profileDeleteShippingAddressesAddressSuccess: mark('deleteAddressStatus', SUCCESS),
    profileDeleteShippingAddressesAddressFailed: mark('deleteAddressStatus', FAILED),
    profileDeleteShippingAddressesAddressIdle: mark('deleteAddressStatus', IDLE),

    contactAddressLoading: mark('contactAddressStatus', LOADING),
    contactAddressSuccess: mark('contactAddressStatus', SUCCESS),
    contactAddressFailed: mark('contactAddressStatus', FAILED),
    contactAddressIdle: mark('contactAddressStatus', IDLE),
  },
});

export const {
  profileShippingAddressesLoading,
  profileShippingAddressesSuccess,
  profileShippingAddressesFailed,
  profileShippingAddressesAddressLoading,
  profileShippingAddressesAddressSuccess,
  profileShippingAddressesAddressFailed,
  profileShippingAddressesAddressIdle,
  profileDeleteShippingAddressesAddressLoading,
  profileDeleteShippingAddressesAddressSuccess,
  profileDeleteShippingAddressesAddressFailed,
  profileDeleteShippingAddressesAddressIdle,
  contactAddressLoading,
  contactAddressSuccess,
  contactAddressFailed,
  contactAddressIdle,
} = ShippingAddressesSlice.actions;
export const shippingAddressesReducer = ShippingAddressesSlice.reducer;
