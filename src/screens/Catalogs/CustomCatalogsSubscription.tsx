import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Button } from '@/components/kit/Button/Button';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { Text } from '@/components/kit/Text/Text';
import { type CatalogSubscriptionStatus, SUBSCRIPTION_TYPES } from '@/domain/catalogs';
import { selectOwnedSubscriptionType } from '@/state/catalogs/catalogsSelectors';
import { Colors } from '@/theme/colors';
import { panel } from '@/theme/surfaces';
import { logAnalyticsEvent } from '@/utils/analytics';
import { formatDate } from '@/utils/dates';
import { useSubscriptionFlow } from './useSubscriptionFlow';

const { SUBSCRIPTION_FULL, SUBSCRIPTION_INDIVIDUAL_PLUS } = SUBSCRIPTION_TYPES;

type Plan = NonNullable<CatalogSubscriptionStatus['subscription_details']>;

/** Where her subscription stands, and how she gets more of it. */
export const CustomCatalogsSubscription = ({ subscription }: { subscription?: Plan }) => {
  const type = useSelector(selectOwnedSubscriptionType);
  if (subscription)
    return subscription.expired ? <Expired {...subscription} /> : <Valid {...subscription} />;
  return type === SUBSCRIPTION_INDIVIDUAL_PLUS ? <SingleCatalogs /> : null;
};

const Valid = ({ end_date, renew_alert }: Plan) => {
  const { isClosed, buy } = useSubscriptionFlow();
  return (
    <View style={styles.box}>
      <Text category="b4">Suscripción todo incluido</Text>
      <Text category="b5" style={{ color: renew_alert ? Colors.BRAND_RED_500 : Colors.GRAY_800 }}>
        {`Suscripción válida hasta el ${formatDate(end_date)}`}
      </Text>
      <LinkButton
        label="Extender suscripción"
        underline
        disabled={isClosed}
        style={styles.link}
        onPress={() => buy(SUBSCRIPTION_FULL)}
      />
    </View>
  );
};

const Expired = ({ end_date }: Plan) => {
  const { isClosed, buy } = useSubscriptionFlow();
  return (
    <View style={[styles.box, styles.expired]}>
      <Text category="b4">Suscripción todo incluido</Text>
      <Text category="b5">{`Tu suscripción venció el ${formatDate(end_date)}`}</Text>
      <Text category="b5">Renueva tu suscripción para recuperar tus catálogos personalizados</Text>
      <Button disabled={isClosed} onPress={() => buy(SUBSCRIPTION_FULL)}>
        Extender suscripción
      </Button>
      <Button
        appearance="outline"
        disabled={isClosed}
        onPress={() => buy(SUBSCRIPTION_INDIVIDUAL_PLUS)}
      >
        Comprar catálogos individuales
      </Button>
    </View>
  );
};

const SingleCatalogs = () => {
  const { isClosed, buy } = useSubscriptionFlow();
  return (
    <View style={styles.box}>
      <Text category="b12">
        ¡Tus catálogos favoritos hechos especialmente para ti! Lleva tus catálogos en tu celular,
        agrega precios, datos de contacto, elige tu porcentaje de ganancia y más. Personaliza tus
        catálogos, comparte con tus clientes y ¡comienza a vender más!
      </Text>
      <View style={styles.choices}>
        <View style={styles.choice}>
          <Button
            disabled={isClosed}
            onPress={() => {
              void logAnalyticsEvent('catalog_buy_all_inclusive');
              buy(SUBSCRIPTION_FULL);
            }}
          >
            <Text category="b13">Suscripción todo incluído</Text>
          </Button>
          <Text category="b12" style={styles.price}>
            Desde $35
          </Text>
        </View>
        <View style={styles.choice}>
          <Button
            appearance="outline"
            disabled={isClosed}
            onPress={() => {
              void logAnalyticsEvent('catalog_buy_other');
              buy(SUBSCRIPTION_INDIVIDUAL_PLUS);
            }}
          >
            <Text category="b13">Catálogo individual</Text>
          </Button>
          <Text category="b12" style={styles.price}>
            Desde $15
          </Text>
        </View>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  box: { ...panel, gap: 10 },
  expired: { backgroundColor: Colors.BRAND_YELLOW_300 },
  link: { alignSelf: 'flex-start' },
  choices: { flexDirection: 'row', gap: 12 },
  choice: { flex: 1, justifyContent: 'space-between', gap: 4 },
  price: { textAlign: 'center' },
});
