import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { CheckCircle } from '@/assets/icons/CheckCircle';
import { Loadable } from '@/components/kit/Loadable/Loadable';
import { Picture } from '@/components/kit/Picture/Picture';
import { Screen } from '@/components/kit/Screen/Screen';
import { StepButtons } from '@/components/kit/StepButtons/StepButtons';
import { Text } from '@/components/kit/Text/Text';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import { cloudinaryUrl } from '@/config/buildSettings';
import type { SubscriptionPeriod } from '@/domain/catalogs';
import { sum } from '@/domain/prices';
import { individualSubscriptionFilters } from '@/domain/subscriptionFilters';
import { CatalogsGrid } from '@/screens/Catalogs/CatalogsGrid/CatalogsGrid';
import { fetchSubscriptionPeriods } from '@/state/catalogs/catalogsOperations';
import {
  selectSubscriptionPeriods,
  selectSubscriptionPeriodsStatus,
} from '@/state/catalogs/catalogsSelectors';
import type { AppDispatch } from '@/state/store';
import { selectUserIsSocia } from '@/state/user/userSelectors';
import { Colors } from '@/theme/colors';
import { logAnalyticsEvent } from '@/utils/analytics';
import { Status } from '@/utils/status';
import { type ChoiceStepProps, useBagSubscriptions } from './useBagSubscriptions';

/** Which catalogs she wants, one by one. */
export const IndividualCatalogsStep = ({ onContinue, onGoBack }: ChoiceStepProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const isMember = useSelector(selectUserIsSocia);
  const catalogs = useSelector(selectSubscriptionPeriods);
  const status = useSelector(selectSubscriptionPeriodsStatus);
  const [chosen, setChosen] = useState<SubscriptionPeriod[]>([]);
  const { isBusy, proceed } = useBagSubscriptions(onContinue);
  const load = () => void dispatch(fetchSubscriptionPeriods(individualSubscriptionFilters));

  useEffect(() => {
    void dispatch(fetchSubscriptionPeriods(individualSubscriptionFilters));
  }, [dispatch]);

  const toggle = (catalog: SubscriptionPeriod) =>
    setChosen(
      chosen.includes(catalog) ? chosen.filter((one) => one !== catalog) : [...chosen, catalog],
    );
  const total = sum(
    chosen.map(({ _source }) => Number(isMember ? _source.price_member : _source.price_customer)),
  );

  return (
    <Screen
      scrolls={false}
      footer={
        <View style={styles.footer}>
          {chosen.length > 0 ? (
            <View>
              <Text category="b5">Catálogo seleccionado</Text>
              <View style={styles.sum}>
                <Text category="b4" style={styles.name}>
                  {chosen.length === 1 ? chosen[0]?._source.name : `${chosen.length} Catálogos`}
                </Text>
                <Text category="b4">{`$${total}`}</Text>
              </View>
            </View>
          ) : (
            <Text category="b5">Aún no has seleccionado un catálogo</Text>
          )}
          <StepButtons
            onGoBack={onGoBack}
            disabled={chosen.length === 0}
            isLoading={isBusy}
            onContinue={() => {
              void logAnalyticsEvent('catalog_buy_other_checkout');
              void proceed(chosen);
            }}
          />
        </View>
      }
    >
      <CatalogsGrid
        catalogs={catalogs}
        extraData={[chosen, isBusy]}
        getKey={({ _id }) => _id}
        getName={({ _source }) => _source.name}
        header={
          <Text category="t2" role="heading">
            Selecciona el catálogo digital que quieres personalizar
          </Text>
        }
        placeholder={
          status === Status.SUCCESS ? undefined : (
            <Loadable
              status={status}
              data={null}
              onRetry={load}
              failure="No pudimos cargar los catálogos"
            >
              {() => null}
            </Loadable>
          )
        }
        renderCover={(catalog) => (
          <Cover
            catalog={catalog}
            isChosen={chosen.includes(catalog)}
            disabled={isBusy}
            onPress={() => toggle(catalog)}
          />
        )}
      />
    </Screen>
  );
};

interface CoverProps {
  catalog: SubscriptionPeriod;
  isChosen: boolean;
  disabled: boolean;
  onPress: () => void;
}

const Cover = ({ catalog: { _source }, isChosen, disabled, onPress }: CoverProps) => {
  const [image] = _source.images ?? [];
  return (
    <Touchable
      role="checkbox"
      aria-checked={isChosen}
      aria-label={_source.name}
      disabled={disabled}
      style={styles.cover}
      onPress={onPress}
    >
      <View style={[styles.picture, isChosen && styles.chosen]}>
        {image ? (
          <Picture uri={`${cloudinaryUrl}${image}`} fit="cover" />
        ) : (
          <Text category="b4" style={styles.title}>
            {_source.name}
          </Text>
        )}
        <View style={styles.mark}>
          {isChosen ? (
            <CheckCircle width={20} height={20} color={Colors.BRAND_PINK_500} />
          ) : (
            <View style={styles.circle} />
          )}
        </View>
      </View>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  cover: { flex: 1 },
  picture: {
    flex: 1,
    justifyContent: 'center',
    borderWidth: 3,
    borderRadius: 8,
    borderColor: Colors.WHITE,
    overflow: 'hidden',
    backgroundColor: Colors.GRAY_200,
  },
  chosen: { borderColor: Colors.BRAND_PINK_500 },
  title: { padding: 16, textAlign: 'center' },
  mark: {
    position: 'absolute',
    top: 8,
    left: 8,
    borderRadius: 10,
    backgroundColor: Colors.WHITE,
  },
  circle: {
    width: 20,
    height: 20,
    borderWidth: 2,
    borderRadius: 10,
    borderColor: Colors.GRAY_500,
  },
  footer: { gap: 12 },
  sum: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  name: { flex: 1 },
});
