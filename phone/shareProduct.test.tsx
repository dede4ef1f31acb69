import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Share } from 'react-native';
import { MobileServices } from '@/platform/mobileServices';
import { ProductBar } from '@/screens/Product/ProductBar';

test('"Compartir" shows that the link is being made, and a second tap opens no second sheet', async () => {
  jest.spyOn(MobileServices, 'useGoogle').mockReturnValue(true);
  const share = jest.spyOn(Share, 'share').mockResolvedValue({ action: 'sharedAction' });
  render(<ProductBar title={null} urlKey="412306" onBack={() => {}} />);
  const button = () => screen.getByLabelText('Compartir');
  fireEvent.press(button());
  fireEvent.press(button());
  expect(button()).toBeBusy();
  await waitFor(() => expect(share).toHaveBeenCalled());
  expect(button()).not.toBeBusy();
  expect(share).toHaveBeenCalledTimes(1);
});
