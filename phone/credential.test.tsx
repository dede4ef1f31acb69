import { render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { MyCredential } from '@/screens/Sales/MyCredential/MyCredential';
import { stateStore } from '@/state/store';
import { setAffiliationInfo, userUpdateCustomerData } from '@/state/user/userSlice';

const status = {
  remaining_days: null,
  display_alert: false,
  alert_message: '',
  socia_segment: '',
  affiliation_end_date: '',
  subscription_end_date: '',
};

test.each([
  ['Vigencia hasta 22 agosto 2027', '2027-08-22 00:00:00', false],
  ['Vigencia de empleado', '2027-08-22', true],
  [undefined, '', false],
])('her card can be read in a store, with "%s"', (validity, until, employee) => {
  const { dispatch } = stateStore;
  dispatch(
    userUpdateCustomerData({
      firstname: 'Guadalupe',
      custom_attributes: [{ attribute_code: 'customer_id', value: '100001' }],
    }),
  );
  dispatch(
    setAffiliationInfo({
      socia: true,
      affiliation_status: { ...status, consolidated_affiliation_end_date: until, employee },
    }),
  );
  render(
    <Provider store={stateStore}>
      <MyCredential />
    </Provider>,
  );
  screen.getByLabelText('Código QR');
  screen.getByLabelText('Código de barras 100001');
  screen.getByText(/^GUADALUPE/);
  expect(screen.queryByText(/^Vigencia/)?.children.join('')).toBe(validity);
});
