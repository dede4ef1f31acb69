import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { AlertContainer } from '@/components/kit/AlertContainer/AlertContainer';
import { Button } from '@/components/kit/Button/Button';
import { Loadable } from '@/components/kit/Loadable/Loadable';
import { type CatalogRecord, SUBSCRIPTION_TYPES } from '@/domain/catalogs';
import {
  fullSubscriptionFilters,
  individualSubscriptionFilters,
} from '@/domain/subscriptionFilters';
import {
  fetchIndividualSubscriptionPrice,
  fetchSubscriptionPeriods,
  fetchUserSubscription,
} from '@/state/catalogs/catalogsOperations';
import { selectSubscription, selectSubscriptionStatus } from '@/state/catalogs/catalogsSelectors';
import type { AppDispatch } from '@/state/store';
import { Status } from '@/utils/status';
import { CatalogSubscriptionOffer } from './CatalogSubscriptionOffer';
import { CatalogsList } from './CatalogsList';
import { CatalogsSkeleton } from './CatalogsSkeleton';
import { CustomCatalogsSubscription } from './CustomCatalogsSubscription';

interface CustomCatalogsTabProps {
  /** Those that she may put her prices into. */
  catalogs: CatalogRecord[];
  onOpen: (catalog: CatalogRecord, isCustom: boolean) => void;
}

/** The catalogs that a member sells from with her own prices, or what it takes to have some. */
export const CustomCatalogsTab = ({ catalogs, onOpen }: CustomCatalogsTabProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const subscription = useSelector(selectSubscription);
  const status = useSelector(selectSubscriptionStatus);

  useEffect(() => {
    const { SUBSCRIPTION_FULL } = SUBSCRIPTION_TYPES;
    void dispatch(fetchSubscriptionPeriods(fullSubscriptionFilters, SUBSCRIPTION_FULL));
    void dispatch(fetchIndividualSubscriptionPrice(individualSubscriptionFilters));
  }, [dispatch]);

  const retry = () => void dispatch(fetchUserSubscription());
  if (!subscription && status === Status.FAILED) {
    return (
      <CatalogSubscriptionOffer>
        <View style={styles.failure}>
          <AlertContainer
            type="warning"
            message="No pudimos cargar tu suscripción. Si ya tienes una, no necesitas comprar otra."
          />
          <Button appearance="filled-inv" size="large" onPress={retry}>
            Intentar de nuevo
          </Button>
        </View>
      </CatalogSubscriptionOffer>
    );
  }
  return (
    <Loadable
      status={status}
      data={subscription}
      placeholder={<CatalogsSkeleton />}
      onRetry={retry}
    >
      {({ subscription_details }) =>
        subscription_details || catalogs.length > 0 ? (
          <CatalogsList isCustom catalogs={catalogs} onOpen={onOpen}>
            <CustomCatalogsSubscription subscription={subscription_details} />
          </CatalogsList>
        ) : (
          <CatalogSubscriptionOffer />
        )
      }
    </Loadable>
  );
};

const styles = StyleSheet.create({ failure: { gap: 12 } });
