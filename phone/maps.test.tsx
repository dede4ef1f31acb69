import { render, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { StoreMap } from '@/components/StoreMap/StoreMap';
import { MobileServices } from '@/platform/mobileServices';

test.each(Platform.OS === 'android' ? ['Google', 'Huawei'] : ['Google'])(
  '%s’s map has a name',
  (maker) => {
    jest.spyOn(MobileServices, 'useGoogle').mockReturnValue(maker === 'Google');
    render(<StoreMap coords={{ lat: 19.4, lng: -99.1 }} accessibilityLabel="Tienda Centro" />);
    expect(screen.getByLabelText('Tienda Centro')).toBeTruthy();
  },
);
