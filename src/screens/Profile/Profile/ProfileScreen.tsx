import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { CogIcon } from '@/assets/icons/CogIcon';
import { InfoCircle } from '@/assets/icons/InfoCircle';
import { PersonOutline } from '@/assets/icons/PersonOutline';
import { ShoppingBag } from '@/assets/icons/ShoppingBag';
import { LegalTextSheet } from '@/components/InfoTexts/LegalTextSheet';
import { KnowYourAppModal } from '@/components/KnowYourAppModal/KnowYourAppModal';
import { CustomScrollView } from '@/components/kit/CustomScrollView/CustomScrollView';
import { isAnythingKept } from '@/components/kit/Form/KeptForm';
import { Text } from '@/components/kit/Text/Text';
import { ToggleComponent } from '@/components/kit/ToggleComponent/ToggleComponent';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import { PLATFORM } from '@/config/constants';
import { remoteConfigs } from '@/config/remoteConfig';
import { getAppVersion, getBuildNumber } from '@/platform/deviceInfo';
import { openInShop } from '@/routes/places';
import type { FlowScreenProps, ProfileRoutes } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { StorePickupHelpModal } from '@/screens/Profile/StorePickupHelpModal/StorePickupHelpModal';
import { selectAwaitedCatalogs } from '@/state/catalogs/catalogsSelectors';
import { logout } from '@/state/session/sessionEnd';
import type { AppDispatch } from '@/state/store';
import { saveTutorialsEnabled, saveUserClientMode } from '@/state/user/userOperations';
import {
  selectTutorialsEnabled,
  selectUserClientMode,
  selectUserIsSocia,
} from '@/state/user/userSelectors';
import { Colors } from '@/theme/colors';
import { card } from '@/theme/surfaces';
import { FLOATING_HEIGHT_WITHOUT_TABS } from '@/utils/floatingRoom';
import { openLink } from '@/utils/links';
import { useRemoteValue } from '@/utils/remoteValue';
import { askToLeave, isAnythingHeld } from '@/utils/useHeldPage';
import { AffiliateOption } from './AffiliateOption';
import { ListOptionItem } from './ListOptionItem';
import { MenuSection } from './MenuSection';
import { ProfileHeader } from './ProfileHeader';
import {
  type InfoSheet,
  informationOptions,
  otherInformationOptions,
  purchasesOptions,
} from './profileOptions';
import { StockAlertChannels } from './StockAlertChannels';

/** The way to everything that is hers. */
export const ProfileScreen = ({ navigation }: FlowScreenProps<ProfileRoutes, 'Profile'>) => {
  const dispatch = useDispatch<AppDispatch>();
  const isSocia = useSelector(selectUserIsSocia);
  const clientMode = useSelector(selectUserClientMode);
  const areTutorialsOn = useSelector(selectTutorialsEnabled);
  const isAwaitingCatalog = useSelector(selectAwaitedCatalogs).some(
    ({ isShown, result }) => !isShown && !result.isPassedOn,
  );
  const hasTutorials = useRemoteValue(remoteConfigs.appTutorialsVideos).some(
    ({ available }) => available,
  );
  const [sheet, setSheet] = useState<InfoSheet>();
  const closeSheet = () => setSheet(undefined);

  const leave = () => {
    void dispatch(logout());
    openInShop('Home', 'Home');
  };
  const signOut = async () => {
    if (isAwaitingCatalog) askToLeave(leave, 'Se perderá el catálogo que estás creando.');
    else if (isAnythingHeld() || (await isAnythingKept())) askToLeave(leave);
    else leave();
  };

  return (
    <CustomScrollView style={styles.page} contentContainerStyle={styles.end}>
      <ProfileHeader open={(route) => navigation.navigate(route)} />
      <View style={styles.menu}>
        <View style={styles.guide}>
          <KnowYourAppModal />
        </View>

        {isSocia && (
          <MenuSection icon={<ShoppingBag width={22} height={22} />} title="COMPRAS">
            {purchasesOptions.map(({ label, value, isAvailable }) => (
              <ListOptionItem
                key={label}
                text={label}
                isAvailable={isAvailable}
                testID={`${value}ID`}
                onPress={() => value && navigation.navigate(value)}
              />
            ))}
          </MenuSection>
        )}

        <MenuSection icon={<PersonOutline width={22} height={22} />} title="PERFIL">
          {informationOptions.map(({ label, value, isAvailable }) => (
            <ListOptionItem
              key={label}
              text={label}
              isAvailable={isAvailable}
              testID={`${value}ID`}
              onPress={() => navigation.navigate(value)}
            />
          ))}
        </MenuSection>

        <MenuSection icon={<CogIcon width={22} height={22} />} title="CONFIGURACIONES">
          <StockAlertChannels />
        </MenuSection>

        <MenuSection icon={<InfoCircle width={22} height={22} />} title="Información adicional">
          {otherInformationOptions.map(({ label, value, opens }) => (
            <ListOptionItem
              key={label}
              text={label}
              isAvailable
              testID={`${value}ID`}
              onPress={() => ('url' in opens ? void openLink(opens.url) : setSheet(opens.sheet))}
            />
          ))}
        </MenuSection>

        <MenuSection>{!isSocia && <AffiliateOption />}</MenuSection>

        <MenuSection>
          {isSocia && (
            <ToggleComponent
              title="Modo cliente"
              subtitle="Actívalo para ver la tienda en línea con los precios del cliente final"
              checked={clientMode}
              onChange={(isOn) => void dispatch(saveUserClientMode(isOn))}
            />
          )}
          {hasTutorials && (
            <ToggleComponent
              title="Tutoriales"
              subtitle="Actívalo para ver los videotutoriales mientras usas la app"
              checked={areTutorialsOn}
              onChange={(isOn) => void dispatch(saveTutorialsEnabled(isOn))}
            />
          )}
        </MenuSection>

        <MenuSection>
          <Touchable role="button" testID="btnLogout" style={styles.signOut} onPress={signOut}>
            <Text category="b4">Cerrar sesión</Text>
          </Touchable>
        </MenuSection>

        <AccountDeletion onPress={() => navigation.navigate(Routes.DeleteAccount)} />
        <Text category="b12" style={styles.version}>
          Versión: {getAppVersion()} - {getBuildNumber()}
        </Text>
      </View>

      <LegalTextSheet text="privacy" isVisible={sheet === 'privacy'} handleClose={closeSheet} />
      <LegalTextSheet text="terms" isVisible={sheet === 'policies'} handleClose={closeSheet} />
      <StorePickupHelpModal isVisible={sheet === 'returnPolicies'} setIsVisible={closeSheet} />
    </CustomScrollView>
  );
};

const AccountDeletion = ({ onPress }: { onPress: () => void }) => {
  if (!useRemoteValue(remoteConfigs.deleteAccountOption)[PLATFORM]) return null;
  return (
    <View style={styles.deletion}>
      <Text category="b10" role="heading" style={styles.red}>
        Eliminar cuenta
      </Text>
      <Text category="b12">
        Realizar esta acción borrará tu cuenta de la app. No perderás tus beneficios como soci@ ni
        tus accesos a otras plataformas. {'\n'}Si tienes órdenes activas, seguiremos trabajando en
        ellas.
      </Text>
      <ListOptionItem
        text="Eliminar"
        isAvailable
        textCategory="b11"
        textStyle={styles.red}
        buttonStyle={styles.deletionButton}
        testID="deleteAccountID"
        onPress={onPress}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.GRAY_100 },
  end: { paddingBottom: FLOATING_HEIGHT_WITHOUT_TABS },
  // Begins over the band.
  menu: {
    gap: 24,
    marginTop: -20,
    padding: 16,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: Colors.GRAY_100,
  },
  guide: { alignItems: 'center' },
  signOut: { minHeight: 52, justifyContent: 'center' },
  deletion: { gap: 8 },
  red: { color: Colors.BRAND_RED_700 },
  deletionButton: {
    ...card,
    marginTop: 4,
    paddingHorizontal: 16,
  },
  version: { textAlign: 'center', color: Colors.GRAY_800 },
});
