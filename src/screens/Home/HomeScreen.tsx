import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Failure } from '@/components/kit/Message/Failure';
import { PreferredStoreButton } from '@/components/PreferredStoreButton/PreferredStoreButton';
import type { HomeRoutes, TabScreenProps } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { openHome, refreshHome, reloadHome } from '@/state/home/homeOperations';
import { selectHomeState } from '@/state/home/homeSelectors';
import { selectIsLoggedUser } from '@/state/login/loginSelectors';
import type { AppDispatch } from '@/state/store';
import { selectUserIsSocia } from '@/state/user/userSelectors';
import { Colors } from '@/theme/colors';
import { lazyPiece } from '@/utils/lazyPiece';
import { Status } from '@/utils/status';
import { useFreshData } from '@/utils/useFreshData';
import { useLater } from '@/utils/useLater';
import { useSheet } from '@/utils/useSheet';
import { EventGoalPlace } from './EventGoalPlace';
import { HomeView } from './HomeView';
import type { HomePress } from './homeEvents';
import { openFestival } from './openFestival';
import { useLoginInvitation } from './useLoginInvitation';

const StoreSelect = lazyPiece(
  async () => (await import('@/components/StoreSelect/StoreSelect')).StoreSelect,
  <PreferredStoreButton />,
);
const HomeErrands = lazyPiece(async () => (await import('./HomeErrands')).HomeErrands);
const CreditOffer = lazyPiece(async () => (await import('./CreditOffer')).CreditOffer);
const KnowYourAppModal = lazyPiece(
  async () => (await import('@/components/KnowYourAppModal/KnowYourAppModal')).KnowYourAppModal,
);

/** The shop's front: what the shop recommends today, and the ways to everything else. */
export const HomeScreen = ({ navigation }: TabScreenProps<HomeRoutes, 'Home'>) => {
  const dispatch = useDispatch<AppDispatch>();
  const { status } = useSelector(selectHomeState);
  const isLogged = useSelector(selectIsLoggedUser);
  const isSocia = useSelector(selectUserIsSocia);
  const appGuide = useSheet();
  const [isFestivalSeen, setFestivalSeen] = useState(false);
  const [isWelcomed, setWelcomed] = useState(false);
  const stayHere = useLoginInvitation(navigation, isWelcomed);

  const audience = isSocia ? 'member' : 'customer';
  // biome-ignore lint/correctness/useExhaustiveDependencies: who signs in or out may see other things
  useEffect(() => {
    dispatch(openHome(audience));
  }, [dispatch, audience, isLogged]);

  useFreshData(() => dispatch(refreshHome()));

  const isSettled = useLater(500, status !== Status.LOADING);

  const followLink = async (link: string, press?: HomePress) => {
    const { handleHomeLink } = await import('./homeLinks');
    dispatch(handleHomeLink(link, { navigation, openAppGuide: appGuide.open }));
    if (!press) return;
    const { reportPress } = await import('./homeEvents');
    await dispatch(reportPress(press));
  };
  const openProduct = async (urlKey: string) => {
    const links = await import('./homeLinks');
    dispatch(links.openProduct(urlKey, navigation));
  };

  const openGoal = () => {
    setFestivalSeen(true);
    openFestival(1);
  };

  return (
    <View
      style={styles.screen}
      // Whoever moves by keyboard looks around as well.
      onFocus={stayHere}
      onStartShouldSetResponderCapture={() => {
        stayHere();
        return false;
      }}
    >
      <HomeView
        navigation={navigation}
        storePicker={
          <StoreSelect showsSelectAutomatically customComponent={<PreferredStoreButton />} />
        }
        offers={
          isLogged &&
          isSettled && (
            <CreditOffer onPress={() => navigation.navigate(Routes.CreditRegistration)} />
          )
        }
        festival={isLogged && !isFestivalSeen && <EventGoalPlace onPress={openGoal} />}
        failure={
          <Failure
            title="No pudimos cargar la tienda"
            style={styles.message}
            onRetry={() => dispatch(reloadHome())}
          />
        }
        followLink={followLink}
        openProduct={openProduct}
        openAffiliation={() => navigation.navigate(Routes.Landing)}
        openAppGuide={appGuide.open}
        onScroll={stayHere}
      />
      {isSettled && (
        <HomeErrands
          navigation={navigation}
          stayHere={stayHere}
          onWelcomed={() => setWelcomed(true)}
        />
      )}
      {appGuide.wasOpened && (
        <KnowYourAppModal modalOnly display={appGuide.isOpen} handleToggleModal={appGuide.close} />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.WHITE },
  message: { flexGrow: 1 },
});
