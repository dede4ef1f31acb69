import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { BagButton } from '@/components/BagButton/BagButton';
import { BackComponent } from '@/components/kit/BackComponent/BackComponent';
import { HeaderText } from '@/components/kit/HeaderText/HeaderText';
import type { SalesRoutes } from '@/routes/routeParams';
import { getCartTotalItemsFromQty } from '@/state/cart/cartSelectors';
import { back, type HeaderOptions, type Navigation } from './backHeaders';

const BagTitle = ({ navigation }: { navigation: Navigation }) => {
  const pieces = useSelector(getCartTotalItemsFromQty);
  const count = pieces ? `(${pieces})` : '';
  return <BackComponent navigation={navigation} title={`Bolsa de compras ${count}`} />;
};

export const CartSpecialHeader: HeaderOptions = ({ navigation }) => ({
  title: 'Bolsa de compras',
  headerLeft: () => <BagTitle navigation={navigation} />,
});

const BagCell = () => (
  <View style={styles.bag}>
    <BagButton />
  </View>
);

export const CatalogsHeaderOptions: HeaderOptions = () => ({
  title: 'Catálogos',
  headerLeft: () => <HeaderText title="Catálogos" />,
  headerRight: BagCell,
});

export const CorvessaEventHeaderOptions: HeaderOptions<SalesRoutes['CorvessaEvent']> = (
  screen,
) => ({
  ...back(screen.route.params?.title ?? '')(screen),
  headerRight: BagCell,
});

const styles = StyleSheet.create({ bag: { paddingRight: 6 } });
