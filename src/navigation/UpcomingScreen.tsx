import { useNavigation } from '@react-navigation/native';
import { Clock } from '@/assets/icons/Clock';
import { returnToShop } from '@/routes/places';
import { Colors } from '@/theme/colors';
import { ScreenMessage } from './ScreenMessage';

/** Stands where a screen is still to come. */
export const UpcomingScreen = () => {
  const navigation = useNavigation();
  return (
    <ScreenMessage
      icon={<Clock width={56} height={56} color={Colors.BRAND_PINK_500} />}
      title="Muy pronto"
      text="Estamos preparando esta sección para ti."
      action="Regresar"
      onPress={() => {
        if (navigation.canGoBack()) navigation.goBack();
        else returnToShop();
      }}
    />
  );
};
