import { StyleSheet, View } from 'react-native';
import { Info } from '@/assets/icons/Info';
import { CustomScrollView } from '@/components/kit/CustomScrollView/CustomScrollView';
import { IconButton } from '@/components/kit/IconButton/IconButton';
import { Failure } from '@/components/kit/Message/Failure';
import { Radio } from '@/components/kit/Radio/Radio';
import { Bone, Skeleton } from '@/components/kit/Skeleton/Skeleton';
import { Text } from '@/components/kit/Text/Text';
import { ECOMMMERCE_STORE_ID } from '@/config/constants';
import type { Store } from '@/domain/store';
import { putFirst } from '@/domain/storeOrder';
import { Colors } from '@/theme/colors';
import { TOUCH_TARGET } from '@/theme/controlSizes';
import { Status } from '@/utils/status';

interface StoreListProps {
  title: string;
  stores: Store[];
  status: Status;
  preferredId?: number;
  chosenId?: number;
  onChoose: (store: Store) => void;
  onInform: (store: Store) => void;
  onRetry: () => void;
}

export const StoreList = ({
  title,
  stores,
  status,
  preferredId,
  chosenId,
  onChoose,
  onInform,
  onRetry,
}: StoreListProps) => {
  const isWaiting = stores.length === 0 && status === Status.LOADING;
  return (
    <>
      <View style={styles.count}>
        {isWaiting ? (
          <Bone width={90} height={24} />
        ) : (
          <Text category="b3">
            {stores.length} tienda{stores.length > 1 && 's'}
          </Text>
        )}
      </View>
      {isWaiting && <Waiting />}
      {stores.length === 0 && status === Status.FAILED && (
        <Failure title="No pudimos cargar las tiendas" onRetry={onRetry} />
      )}
      <CustomScrollView>
        <View role="radiogroup" aria-label={title} style={styles.list}>
          {putFirst(stores, ({ id }) => id === preferredId).map((store) => (
            <Row
              key={store.id}
              store={store}
              isPreferred={store.id === preferredId}
              isChosen={store.id === chosenId}
              onChoose={() => onChoose(store)}
              onInform={() => onInform(store)}
            />
          ))}
        </View>
      </CustomScrollView>
    </>
  );
};

interface RowProps {
  store: Store;
  isPreferred: boolean;
  isChosen: boolean;
  onChoose: () => void;
  onInform: () => void;
}

const Row = ({ store, isPreferred, isChosen, onChoose, onInform }: RowProps) => (
  <View style={styles.row}>
    <Radio checked={isChosen} style={styles.choice} onPress={onChoose}>
      <View style={styles.texts}>
        <View style={styles.name}>
          <Text category="b3" style={styles.nameText}>
            {store.name}
          </Text>
          {isPreferred && (
            <Text category="b7" style={styles.badge}>
              PREFERIDA
            </Text>
          )}
        </View>
        <Text category="b2" numberOfLines={2} style={styles.place}>
          {placeOf(store)}
        </Text>
      </View>
    </Radio>
    <IconButton
      label={`Información de la tienda ${store.name}`}
      style={styles.info}
      onPress={onInform}
    >
      <Info width={16} height={16} color={Colors.TEXT_BLACK_500} />
    </IconButton>
  </View>
);

/** How far it is or, as long as nobody knows, where. */
const placeOf = ({ id, distance, address }: Store) =>
  distance === undefined || id === ECOMMMERCE_STORE_ID
    ? address
    : `${distance.toFixed(1)} km lejos de ti`;

const Waiting = () => (
  <Skeleton style={styles.list}>
    {[140, 180, 120, 160, 200, 130].map((width) => (
      <View key={width} style={[styles.row, styles.waiting]}>
        <Bone width={24} height={24} borderRadius={12} />
        <View style={styles.bones}>
          <Bone width={width} height={18} />
          <Bone width={width + 60} height={14} />
        </View>
      </View>
    ))}
  </Skeleton>
);

const styles = StyleSheet.create({
  count: { paddingHorizontal: 16, paddingBottom: 12 },
  list: { paddingHorizontal: 16, paddingBottom: 16 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 72,
    borderBottomWidth: 1,
    borderColor: Colors.GRAY_300,
  },
  choice: { flex: 1, minHeight: 72 },
  texts: { flex: 1, gap: 2, marginLeft: 12, paddingVertical: 8 },
  name: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  nameText: { flexShrink: 1 },
  badge: {
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 4,
    color: Colors.BRAND_PINK_500,
    backgroundColor: Colors.BRAND_PINK_300_TRANSPARENT_20,
  },
  place: { color: Colors.GRAY_800 },
  info: { marginRight: (16 - TOUCH_TARGET) / 2 },
  waiting: { gap: 12 },
  bones: { gap: 8 },
});
