import { Text } from '@/components/kit/Text/Text';
import { TextLink } from '@/components/kit/TextLink/TextLink';
import { CUSTOMER_SERVICE_PHONE } from '@/config/buildSettings';
import { openInShop } from '@/routes/places';
import { callPhoneNumber } from '@/utils/links';
import { ConfirmationTemplate } from './ConfirmationTemplate';
import { Warning } from './OrderUnknown';

/** A provider has taken her money for an order that the shop has ended. */
export const OrderCharged = () => (
  <ConfirmationTemplate
    icon={<Warning />}
    title="Tu pago se cobró, pero tu pedido no se completó"
    firstBody={
      <Text category="b5" style={{ textAlign: 'center' }}>
        Antes de volver a comprar, llámanos al{' '}
        <TextLink
          label={CUSTOMER_SERVICE_PHONE}
          category="b5"
          onPress={() => void callPhoneNumber(CUSTOMER_SERVICE_PHONE)}
        />
      </Text>
    }
    buttonLabel="Ir a la página de inicio"
    onPress={() => openInShop('Home', 'Home')}
  />
);
