import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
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

  return (
    <Loadable
      status={status}
      // Whoever has paid for her catalogs is never offered them again because of a lost answer.
      data={subscription}
      failure="No pudimos cargar tu suscripción"
      placeholder={<CatalogsSkeleton />}
      onRetry={() => void dispatch(fetchUserSubscription())}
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
