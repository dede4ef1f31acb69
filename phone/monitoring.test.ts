import { startMonitoring, trackNavigation } from '@/platform/monitoring';

const mockStartView = jest.fn(async () => {});
const mockLoad = jest.fn();
jest.mock('@datadog/mobile-react-native', () => {
  mockLoad();
  return {
    ...jest.requireActual('./__mocks__/@datadog/mobile-react-native'),
    DdRum: { startView: mockStartView },
  };
});

test('the monitoring loads when it starts, and then reports the screen that is open by now', async () => {
  let route = { key: 'a', name: 'Home' };
  trackNavigation({ getCurrentRoute: () => route, addListener: () => () => {} });
  route = { key: 'b', name: 'Product' };
  await new Promise(setImmediate);
  expect(mockLoad).not.toHaveBeenCalled();

  const settings = { clientToken: '', environment: '', applicationId: '', firstPartyHosts: [] };
  await startMonitoring(settings);
  await new Promise(setImmediate);
  expect(mockStartView.mock.calls).toEqual([['b', 'Product']]);
});
