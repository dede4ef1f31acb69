import { fetchRemoteConfig } from '@/config/remoteConfig';
import { html as returnPolicies } from './returnPolicies';
import { html as termsOfUse } from './termsOfUse';

/** Places and ways to pay that the shop can switch off. */
const places = [
  'desde tu perfil',
  'punto de entrega',
  'pagar en caja',
  'Línea de crédito:',
  '“Consultar saldo y crédito”',
  ', en la app o en nuestra página',
];

test.each([true, false])('the texts name what can be used in the app: %s', async (isOn) => {
  await fetch(`${process.env.EXPO_PUBLIC_SANDBOX_URL}/sandbox/remote-config`, {
    method: 'PUT',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({
      delete_account_option: { ios: !isOn, android: isOn },
      app_pickit: { web: true, app: isOn },
      payment_in_store: isOn,
      purchase_with_balance_finavel: isOn,
    }),
  });
  await fetchRemoteConfig();
  const texts = termsOfUse() + returnPolicies();
  expect(places.filter((place) => texts.includes(place))).toEqual(isOn ? places : []);
});
