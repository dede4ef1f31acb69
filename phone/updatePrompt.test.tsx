import { render, screen, userEvent } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { ToastHost } from '@/components/kit/Toast/ToastHost';
import { UpdateAppModal } from '@/components/UpdateAppModal/UpdateAppModal';

test('a required update whose store doesn’t open says how to go on', async () => {
  jest.spyOn(Linking, 'openURL').mockRejectedValue(new Error('No app opens this'));
  render(
    <>
      <UpdateAppModal visible isForceUpdate />
      <ToastHost />
    </>,
  );
  await userEvent.press(screen.getByText('Actualizar'));
  await screen.findByText(/busca Corvessa/);
});
