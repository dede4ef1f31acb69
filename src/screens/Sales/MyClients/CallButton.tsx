import { Phone } from '@/assets/icons/Phone';
import { IconButton } from '@/components/kit/IconButton/IconButton';
import { Colors } from '@/theme/colors';
import { callPhoneNumber } from '@/utils/links';

interface CallButtonProps {
  phone: string;
  /** Whom it calls, for screen readers. */
  name: string;
}

export const CallButton = ({ phone, name }: CallButtonProps) => (
  <IconButton label={`Llamar a ${name}`} onPress={() => void callPhoneNumber(phone)}>
    <Phone width={20} height={20} color={Colors.BRAND_PINK_400} />
  </IconButton>
);
