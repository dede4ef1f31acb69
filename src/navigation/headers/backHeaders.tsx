import type { ParamListBase } from '@react-navigation/native';
import type {
  NativeStackNavigationOptions,
  NativeStackNavigationProp,
} from '@react-navigation/native-stack';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { BackComponent } from '@/components/kit/BackComponent/BackComponent';
import { CloseButton } from '@/components/kit/CloseButton/CloseButton';
import { getPageId } from '@/navigation/OwnPage';
import type { HomeRoutes } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import type { RootState } from '@/state/store';
import { Colors } from '@/theme/colors';
import { upperCasetoCamelCase } from '@/utils/formatting';
import { leavePage } from '@/utils/useHeldPage';

export type Navigation = NativeStackNavigationProp<ParamListBase>;

interface Header<Params> {
  settle(screen: {
    navigation: Navigation;
    route: { key: string; name: string; params?: Params };
  }): NativeStackNavigationOptions;
}

/** Settles a screen's header, anew whenever the screen's parameters change. */
export type HeaderOptions<Params = object | undefined> = Header<Params>['settle'];

/** No line between header and screen. */
export const flat = { headerShadowVisible: false };

export const back =
  (title: string, look: NativeStackNavigationOptions = {}): HeaderOptions =>
  ({ navigation, route }) => ({
    ...look,
    title,
    headerLeft: () => (
      <BackComponent
        navigation={navigation}
        title={title}
        onGoBack={() => leavePage(route.key, navigation.goBack)}
      />
    ),
  });

const setHeaderName = (routeName: string): string =>
  routeName === Routes.Products ? 'Resultados' : '';

const BackButton = ({ navigation, route }: Parameters<HeaderOptions>[0]) => {
  // The header stands outside the page that it names.
  const landingTitle = useSelector(
    ({ pages }: RootState) => pages[getPageId(route)]?.search?.productsState.landingPageTitle,
  );
  const title = landingTitle || setHeaderName(route.name);
  return <BackComponent navigation={navigation} title={title} />;
};

export const backHeader: HeaderOptions = (screen) => ({
  ...flat,
  title: setHeaderName(screen.route.name),
  headerLeft: () => <BackButton {...screen} />,
});
export const backHeaderProduct = backHeader;

export const backHeaderMenu: HeaderOptions<HomeRoutes['Menu']> = (screen) => ({
  ...back(upperCasetoCamelCase(screen.route.params?.parentName) || 'Menú', flat)(screen),
  animation: 'slide_from_left',
  headerRight: () => (
    <CloseButton
      iconSize={14}
      color={Colors.TEXT_BLACK_500}
      style={styles.close}
      onPress={screen.navigation.goBack}
    />
  ),
});

export const finavelHeader = back('Finavel');

const styles = StyleSheet.create({ close: { marginRight: 16 } });
