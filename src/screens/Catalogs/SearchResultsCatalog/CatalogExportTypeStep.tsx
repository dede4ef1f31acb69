import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Loadable } from '@/components/kit/Loadable/Loadable';
import { Text } from '@/components/kit/Text/Text';
import { CatalogStep, type StepWays } from '@/screens/Catalogs/ShareCatalog/steps/CatalogStep';
import { OptionBox } from '@/screens/Catalogs/ShareCatalog/steps/OptionBox';
import { fetchUserSubscription } from '@/state/catalogs/catalogsOperations';
import { selectSubscription, selectSubscriptionStatus } from '@/state/catalogs/catalogsSelectors';
import { resetShareCatalog } from '@/state/catalogs/catalogsSlice';
import { selectIsLoggedUser } from '@/state/login/loginSelectors';
import type { AppDispatch } from '@/state/store';
import { Colors } from '@/theme/colors';
import { Status } from '@/utils/status';

/** What `catalogExportTypeIndex` says of pages that the shop has laid out already. */
export const CATALOG_PAGES = 1;

interface CatalogExportTypeStepProps extends StepWays {
  catalogExportTypeIndex: number;
  setCatalogExportTypeIndex: (index: number) => void;
  /** The search is limited to one catalog, whose pages can be taken. */
  catalogAvailable: boolean;
  catalogName: string;
}

/** Whether the found products stand in a plain list, or on their catalog's own pages. */
export const CatalogExportTypeStep = ({
  catalogExportTypeIndex,
  setCatalogExportTypeIndex,
  catalogAvailable,
  catalogName,
  ...ways
}: CatalogExportTypeStepProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const isSignedIn = useSelector(selectIsLoggedUser);
  // A visitor has none, whatever the shop answers.
  const subscription = useSelector(selectSubscription) ?? (isSignedIn ? null : {});
  const status = useSelector(selectSubscriptionStatus);
  const details = subscription?.subscription_details;
  const isSubscribed = Boolean(details) && !details?.expired;

  useEffect(() => {
    dispatch(resetShareCatalog());
    void dispatch(fetchUserSubscription());
  }, [dispatch]);

  const isChecking = status === Status.IDLE || status === Status.LOADING;
  return (
    <CatalogStep {...ways} canContinue={isSignedIn && isSubscribed && !isChecking}>
      <Text category="t2" role="heading">
        Seleccione cómo desea exportar los resultados
      </Text>
      <Loadable
        status={status}
        data={isChecking ? null : subscription}
        failure="No pudimos cargar tu suscripción"
        onRetry={() => void dispatch(fetchUserSubscription())}
      >
        {() => (
          <View role="radiogroup" style={styles.options}>
            <View>
              {!isSubscribed && <NeedsSubscription />}
              <OptionBox
                title="Página normal de PDF"
                disabled={!isSubscribed}
                isChosen={isSubscribed && catalogExportTypeIndex !== CATALOG_PAGES}
                text="Una página simple con solo los productos, exactamente como se ve en la página de resultados de búsqueda anterior"
                onPress={() => setCatalogExportTypeIndex(0)}
              />
            </View>
            <View>
              {!isSubscribed && <NeedsSubscription />}
              <OptionBox
                title="Páginas del catálogo original"
                disabled={!isSubscribed || !catalogAvailable}
                isChosen={isSubscribed && catalogExportTypeIndex === CATALOG_PAGES}
                text={
                  catalogAvailable ? (
                    <Text category="b2">
                      Esta opción seleccionará todas las páginas del catálogo{' '}
                      <Text category="b1">{catalogName}</Text> que tienen los productos mostrados en
                      los resultados de búsqueda
                    </Text>
                  ) : (
                    'Esta opción estará disponible cuando en tu búsqueda incluyas un catálogo exportable'
                  )
                }
                onPress={() => setCatalogExportTypeIndex(CATALOG_PAGES)}
              />
            </View>
          </View>
        )}
      </Loadable>
    </CatalogStep>
  );
};

const NeedsSubscription = () => (
  <Text category="b7" style={styles.badge}>
    SE REQUIERE SUSCRIPCIÓN
  </Text>
);

const styles = StyleSheet.create({
  options: { gap: 24, paddingTop: 8 },
  badge: {
    position: 'absolute',
    top: -10,
    right: 12,
    zIndex: 1,
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 4,
    overflow: 'hidden',
    color: Colors.WHITE,
    backgroundColor: Colors.BRAND_PINK_500,
  },
});
