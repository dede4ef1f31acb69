import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { Loadable } from '@/components/kit/Loadable/Loadable';
import { Screen } from '@/components/kit/Screen/Screen';
import { remoteConfigs } from '@/config/remoteConfig';
import { getFirstLevel, type MenuItem } from '@/domain/menu';
import type { HomeRoutes, TabScreenProps } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { fetchMenu, leaveMenuLevel, openMenuLevel } from '@/state/menu/menuOperations';
import { selectMenuState } from '@/state/menu/menuSelectors';
import { openListing } from '@/state/search/openListing';
import type { AppDispatch } from '@/state/store';
import { Status } from '@/utils/status';
import { MenuOptionList } from './MenuOptionList';

/** One level of the shop's categories. */
export const MenuScreen = ({ navigation, route }: TabScreenProps<HomeRoutes, 'Menu'>) => {
  const dispatch = useDispatch<AppDispatch>();
  const { menu, status } = useSelector(selectMenuState);
  const options = route.params?.options;
  const load = () => void dispatch(fetchMenu());

  // biome-ignore lint/correctness/useExhaustiveDependencies: a menu that could not be had is asked for again by hand
  useEffect(() => {
    if (!options && (status === Status.IDLE || status === Status.FAILED)) load();
  }, []);
  useEffect(
    () => navigation.addListener('beforeRemove', () => dispatch(leaveMenuLevel())),
    [navigation, dispatch],
  );

  const openLevel = ({ name, items }: MenuItem) => {
    dispatch(openMenuLevel(name));
    navigation.push(Routes.Menu, { options: items, parentName: name });
  };
  return (
    <Screen contentStyle={{ paddingHorizontal: 0, paddingTop: 0 }}>
      <Loadable
        status={status}
        data={options ?? (menu && getFirstLevel(menu, remoteConfigs.negadosFlag()))}
        failure="No pudimos cargar el menú"
        onRetry={load}
      >
        {(entries) => (
          <MenuOptionList
            data={entries}
            navigation={navigation}
            handleSelect={openLevel}
            handleNavigation={(link, menuEntry) => openListing({ link, menuEntry })}
          />
        )}
      </Loadable>
    </Screen>
  );
};
