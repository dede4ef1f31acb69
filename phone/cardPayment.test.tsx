import { render } from '@testing-library/react-native';
import { Linking, View } from 'react-native';
import { payAtOxxo, payByCard } from '@/platform/cardPaymentSheet';
import { CardPaymentProvider } from '@/platform/cardPayments';
import {
  confirmPayment,
  handleURLCallback,
  initPaymentSheet,
  presentPaymentSheet,
} from './__mocks__/@stripe/stripe-react-native';

const payment = {
  clientSecret: 'pi_1_secret_2',
  payer: { name: 'Guadalupe Torres', email: 'socia@corvessa.example' },
};
const error = { code: 'Failed', message: 'Tu tarjeta fue rechazada' };

test.each([
  { way: 'card', pay: payByCard, lastStep: presentPaymentSheet },
  { way: 'cash', pay: payAtOxxo, lastStep: confirmPayment },
])('a payment by $way succeeds only when every step does', async ({ pay, lastStep }) => {
  expect(await pay(payment)).toBeUndefined();
  lastStep.mockResolvedValueOnce({ error });
  expect(await pay(payment)).toEqual(error);

  lastStep.mockClear();
  initPaymentSheet.mockResolvedValueOnce({ error });
  expect(await pay(payment)).toEqual(error);
  expect(lastStep).not.toHaveBeenCalled();
});

test('the bank’s page leads back to the card sheet', async () => {
  await payByCard(payment);
  const [[{ returnURL = '' } = {}] = []]: { returnURL?: string }[][] = initPaymentSheet.mock.calls;
  const listen = jest.spyOn(Linking, 'addEventListener');
  render(
    <CardPaymentProvider publishableKey="pk_1" urlScheme="quillaria" merchantIdentifier="merchant">
      <View />
    </CardPaymentProvider>,
  );
  for (const [, follow] of listen.mock.calls) follow({ url: returnURL });
  expect(returnURL).toMatch(/^quillaria:/);
  expect(handleURLCallback).toHaveBeenCalledWith(returnURL);
});
