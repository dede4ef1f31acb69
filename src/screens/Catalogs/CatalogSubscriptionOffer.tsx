import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { CustomScrollView } from '@/components/kit/CustomScrollView/CustomScrollView';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { Text } from '@/components/kit/Text/Text';
import { SUBSCRIPTION_TYPES } from '@/domain/catalogs';
import {
  selectFullSubscriptionPrice,
  selectIndividualSubscriptionPrice,
  selectSubscriptionPeriodsStatus,
} from '@/state/catalogs/catalogsSelectors';
import { resetCatalogsSubscription } from '@/state/catalogs/catalogsSlice';
import { Colors } from '@/theme/colors';
import { column } from '@/theme/surfaces';
import { Status } from '@/utils/status';
import { useSheet } from '@/utils/useSheet';
import { CheckedTextRow } from './CheckedTextRow';
import { SubscriptionFaqModal } from './SubscriptionFaqModal';
import { SubscriptionPlanCard } from './SubscriptionPlanCard';
import { useSubscriptionFlow } from './useSubscriptionFlow';
import { SampleCatalog, VirtualCatalog } from './VirtualCatalog';

const { SUBSCRIPTION_FULL, SUBSCRIPTION_INDIVIDUAL_PLUS } = SUBSCRIPTION_TYPES;

/** What a subscription to catalogs with her prices gives, and what it costs. `children` stand above it. */
export const CatalogSubscriptionOffer = ({ children }: { children?: ReactNode }) => {
  const dispatch = useDispatch();
  const individualPrice = useSelector(selectIndividualSubscriptionPrice);
  const fullPrice = useSelector(selectFullSubscriptionPrice);
  const isLoading = useSelector(selectSubscriptionPeriodsStatus) === Status.LOADING;
  const { isClosed, buy } = useSubscriptionFlow();
  const questions = useSheet();

  // What she was about to buy ends with the offer; what she has stays.
  useEffect(() => () => void dispatch(resetCatalogsSubscription()), [dispatch]);

  return (
    <CustomScrollView contentContainerStyle={styles.content}>
      {children}
      <View style={styles.picture}>
        <VirtualCatalog width={132} height={104} />
      </View>
      <Text category="b4">
        Con las suscripciones a planes de catálogos digitales personalizados podrás:
      </Text>
      <View style={styles.benefits}>
        <CheckedTextRow text="Personalizar los precios de los productos" />
        <CheckedTextRow text="Elegir si quieres ocultar precios impresos y etiquetar los productos sin existencias" />
        <CheckedTextRow text="Agregar una portada con tus datos y el enlace de tu Tienda personalizada" />
      </View>
      <View style={styles.example}>
        <SampleCatalog width={56} height={64} />
        <Text category="b1" style={styles.exampleText}>
          Descarga aquí un ejemplo de un catálogo digital personalizado
        </Text>
      </View>
      <SubscriptionPlanCard
        title="Personalización de un catálogo"
        description="Elige un catálogo digital Corvessa para personalizar y compartir"
        price={individualPrice}
        disabled={isClosed || isLoading}
        onSubscriptionPress={() => buy(SUBSCRIPTION_INDIVIDUAL_PLUS)}
      />
      <SubscriptionPlanCard
        title="Suscripción a plan todo incluído"
        description="Podrás personalizar y compartir todos los catálogos digitales Corvessa"
        price={fullPrice}
        filled
        showBadged
        disabled={isClosed || isLoading}
        onSubscriptionPress={() => buy(SUBSCRIPTION_FULL)}
      />
      <LinkButton
        label="Preguntas Frecuentes"
        category="b1"
        style={styles.questions}
        onPress={questions.open}
      />
      {questions.wasOpened && (
        <SubscriptionFaqModal isVisible={questions.isOpen} handleClose={questions.close} />
      )}
    </CustomScrollView>
  );
};

const styles = StyleSheet.create({
  content: {
    ...column,
    gap: 20,
    padding: 16,
    paddingBottom: 96,
  },
  picture: { alignItems: 'center' },
  benefits: { gap: 12 },
  example: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    padding: 16,
    borderRadius: 8,
    backgroundColor: Colors.BRAND_BLUE_100,
  },
  exampleText: { flex: 1 },
  questions: { alignSelf: 'center', paddingVertical: 12 },
});
