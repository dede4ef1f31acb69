import { Fragment, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { ArrowDown } from '@/assets/icons/ArrowDown';
import { ArrowUp } from '@/assets/icons/ArrowUp';
import { FireHotIcon } from '@/assets/icons/FireHotIcon';
import { FadeIn } from '@/components/kit/FadeIn/FadeIn';
import { Text } from '@/components/kit/Text/Text';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import { WEB_URL } from '@/config/buildSettings';
import { VELMORA_DAYS } from '@/config/constants';
import { CATALOGS, type MenuItem } from '@/domain/menu';
import type { HomeRoutes, TabScreenProps } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { selectUserIsSocia } from '@/state/user/userSelectors';
import { Colors } from '@/theme/colors';
import { TOUCH_TARGET } from '@/theme/controlSizes';
import { upperCasetoCamelCase } from '@/utils/formatting';
import { MenuOptionRow } from './MenuOptionRow';

interface MenuOptionListProps {
  data: MenuItem[];
  navigation: TabScreenProps<HomeRoutes, 'Menu'>['navigation'];
  /** Opens the level below an entry. */
  handleSelect: (entry: MenuItem) => void;
  /** Opens what an entry stands for. */
  handleNavigation: (url: string, name: string) => void;
}

const hasItems = ({ items }: MenuItem) => Boolean(items?.length);

/** The entries of a level. One at a time shows what it holds. */
export const MenuOptionList = ({
  data,
  navigation,
  handleSelect,
  handleNavigation,
}: MenuOptionListProps) => {
  const [expanded, setExpanded] = useState<number>();
  const handleSelected = (entry: MenuItem, index: number) => {
    if (hasItems(entry)) setExpanded(index === expanded ? undefined : index);
    else handleNavigation(entry.url, entry.name);
  };
  const renderArrow = (index: number, entry: MenuItem) => {
    if (!hasItems(entry)) return null;
    const Arrow = index === expanded ? ArrowUp : ArrowDown;
    return <Arrow width={14} height={8} color={Colors.GRAY_800} />;
  };

  return data.map((entry, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: names may be alike, and the order never changes
    <Fragment key={index}>
      <Touchable
        role={hasItems(entry) ? 'button' : 'link'}
        aria-expanded={hasItems(entry) ? index === expanded : undefined}
        onPress={() => handleSelected(entry, index)}
      >
        <MenuOptionRow options={entry} index={index} renderArrow={renderArrow} />
      </Touchable>
      {index === expanded && (
        <FadeIn>
          {entry.name === CATALOGS && (
            <CatalogLinks
              openDigital={() => navigation.navigate(Routes.Catalogs)}
              openPrinted={() =>
                handleNavigation(`https://${WEB_URL}/buscar?subcategory=catalogo`, CATALOGS)
              }
            />
          )}
          <View style={styles.items}>
            {entry.items?.map((item) => (
              <Line
                key={`${item.name} ${item.url}`}
                name={upperCasetoCamelCase(item.name)}
                isHot={item.name === VELMORA_DAYS}
                isClose={entry.name === CATALOGS}
                onPress={() =>
                  hasItems(item) ? handleSelect(item) : handleNavigation(item.url, item.name)
                }
              />
            ))}
          </View>
        </FadeIn>
      )}
    </Fragment>
  ));
};

interface CatalogLinksProps {
  openDigital: () => void;
  openPrinted: () => void;
}

const CatalogLinks = ({ openDigital, openPrinted }: CatalogLinksProps) => (
  <View style={styles.items}>
    <Line name="Catálogos digitales" onPress={openDigital} />
    {useSelector(selectUserIsSocia) && (
      <Line name="Comprar catálogos físicos" onPress={openPrinted} />
    )}
    <Text category="b2" style={styles.caption}>
      PRODUCTOS POR CATÁLOGO
    </Text>
  </View>
);

interface LineProps {
  name: string;
  isHot?: boolean;
  isClose?: boolean;
  onPress: () => void;
}

const Line = ({ name, isHot, isClose, onPress }: LineProps) => (
  <Touchable role="link" style={[styles.line, isClose && styles.close]} onPress={onPress}>
    <Text category="u2" style={isHot && styles.hot}>
      {name}
    </Text>
    {isHot && <FireHotIcon width={14} height={18} />}
  </Touchable>
);

const styles = StyleSheet.create({
  items: { borderBottomWidth: 1, borderBottomColor: Colors.GRAY_300 },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: TOUCH_TARGET,
    paddingHorizontal: 24,
    paddingVertical: 14,
  },
  close: { paddingVertical: 8 },
  hot: { fontWeight: 'bold', color: Colors.BRAND_PINK_600 },
  caption: { paddingHorizontal: 24, paddingVertical: 10, color: Colors.GRAY_800 },
});
