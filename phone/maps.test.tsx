import { render, screen } from '@testing-library/react-native';
import { Image, PixelRatio, Platform } from 'react-native';
import { StoreMap } from '@/components/StoreMap/StoreMap';
import { MobileServices } from '@/platform/mobileServices';

const map = <StoreMap coords={{ lat: 19.4, lng: -99.1 }} accessibilityLabel="Tienda Centro" />;

test('a map has a name', () => {
  render(map);
  expect(screen.getByLabelText('Tienda Centro')).toBeTruthy();
});

(Platform.OS === 'android' ? test : test.skip)(
  'Huawei’s map has one, too, and the pin of our stores',
  () => {
    jest.spyOn(MobileServices, 'useGoogle').mockReturnValue(false);
    const pin = { uri: 'store_pin', width: 34, height: 46, scale: 3 };
    jest.spyOn(Image, 'resolveAssetSource').mockReturnValue(pin);
    render(map);
    expect(screen.getByLabelText('Tienda Centro')).toBeTruthy();
    // In the screen's own dots.
    const dots = PixelRatio.get();
    const drawn = { uri: 'store_pin', width: 34 * dots, height: 46 * dots };
    expect(screen.getByLabelText('pin').props.source).toEqual(drawn);
  },
);
