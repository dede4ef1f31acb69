import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Text } from '@/components/kit/Text/Text';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import { pressedState } from '@/platform/pressedState';
import { openListing } from '@/state/search/openListing';
import { selectSearchExtras } from '@/state/search/searchSelectors';
import { Colors } from '@/theme/colors';
import { ListingBanner } from './ListingBanner';
import { OutletClearanceIcon, OutletSeasonOffersIcon, OutletUniquePiecesIcon } from './outletIcons';

const outlets = [
  {
    label: 'Piezas\núnicas',
    link: '/lp/especiales_ultimaoportunidad',
    Icon: OutletUniquePiecesIcon,
  },
  {
    label: 'Ofertas de\ntemporada',
    link: '/lp/especiales_ofertasdetemporada',
    Icon: OutletSeasonOffersIcon,
  },
  { label: 'Remates', link: '/lp/especiales_liquidaciones', Icon: OutletClearanceIcon },
];

/** The ways through the outlet; the one on screen is marked. */
export const OutletMenu = () => {
  const { landingPath } = useSelector(selectSearchExtras);
  return (
    <View style={styles.menu}>
      <ListingBanner title="Outlet" color={Colors.BRAND_BLUE_700} />
      <View style={styles.row}>
        {outlets.map(({ label, link, Icon }) => {
          const isSelected = landingPath.startsWith(link);
          return (
            <Touchable
              key={link}
              role="button"
              aria-label={label.replace('\n', ' ')}
              {...pressedState(isSelected)}
              style={[styles.button, isSelected && styles.selected]}
              onPress={() => openListing({ link })}
            >
              <Icon />
              <Text category="b15" style={styles.label}>
                {label}
              </Text>
            </Touchable>
          );
        })}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  menu: { gap: 12, paddingBottom: 16 },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 8 },
  button: {
    flex: 1,
    height: 65,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: Colors.GRAY_300,
    backgroundColor: Colors.WHITE,
    boxShadow: '0 1px 3px rgba(0, 0, 0, 0.1)',
  },
  selected: { borderColor: Colors.BRAND_PINK_550 },
  label: { color: Colors.GRAY_800, textAlign: 'center' },
});
