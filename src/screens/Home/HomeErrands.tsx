import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { HomeRoutes, TabScreenProps } from '@/routes/routeParams';
import { getFinavelInformation } from '@/state/finavel/finavelOperations';
import { selectIsLoggedUser } from '@/state/login/loginSelectors';
import { fetchContestDetails } from '@/state/myOrdersData/myOrdersDataOperations';
import type { AppDispatch } from '@/state/store';
import { useGeolocation } from '@/state/user/useGeolocation';
import { trackUserLocation } from '@/state/user/userOperations';
import { selectAppIsClosed, selectUserIsSocia } from '@/state/user/userSelectors';
import { Status } from '@/utils/status';
import { useFreshData } from '@/utils/useFreshData';
import { useSheet } from '@/utils/useSheet';
import { FirstOpeningModal } from './FirstOpeningModal';
import { isFirstOpening } from './firstOpening';
import { HomeTour } from './HomeTour';

interface HomeErrandsProps {
  navigation: TabScreenProps<HomeRoutes, 'Home'>['navigation'];
  /** Called when something opens that wants to be read first. */
  stayHere: () => void;
  /** Called once it is known whether she has been here before. */
  onWelcomed: () => void;
}

/** What home sees to once the shop is on screen. */
export const HomeErrands = ({ navigation, stayHere, onWelcomed }: HomeErrandsProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const isLogged = useSelector(selectIsLoggedUser);
  const isSocia = useSelector(selectUserIsSocia);
  const welcome = useSheet();
  const [isWelcomed, setWelcomed] = useState(false);
  useLocationReport();

  // What she buys brings her nearer to the festival's goal.
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isLogged && isFocused) void dispatch(fetchContestDetails());
  }, [dispatch, isLogged, isFocused]);
  // Home lies below all pages that show it, and she pays at the till while the phone keeps the app.
  useFreshData(async () => {
    if (!isLogged) return true;
    // Her credit may have been granted, or the offer taken up in a store.
    void dispatch(getFinavelInformation({ isTold: false }));
    return (await dispatch(fetchContestDetails())).how === 'done';
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: whoever becomes a member is asked anew
  useEffect(() => {
    if (isLogged) void dispatch(getFinavelInformation());
  }, [dispatch, isLogged, isSocia]);

  // Who follows a link has found her way.
  const endWelcome = useEffectEvent(welcome.close);
  useEffect(() => navigation.addListener('blur', () => endWelcome()), [navigation]);

  const begin = useEffectEvent(async () => {
    if (navigation.isFocused() && (await dispatch(isFirstOpening()))) {
      stayHere();
      welcome.open();
    }
    setWelcomed(true);
    onWelcomed();
  });
  useEffect(() => void begin(), []);

  return (
    <>
      {welcome.wasOpened && (
        <FirstOpeningModal
          isVisible={welcome.isOpen}
          handleClose={welcome.close}
          navigation={navigation}
        />
      )}
      {isWelcomed && <HomeTour onStart={stayHere} />}
    </>
  );
};

/** Once after each start or sign-in, the shop learns where its customer is. */
const useLocationReport = () => {
  const dispatch = useDispatch<AppDispatch>();
  const isClosed = useSelector(selectAppIsClosed);
  const isLogged = useSelector(selectIsLoggedUser);
  // The question for her position would lie over the bag or the checkout.
  const isDue = useIsFocused() && isLogged && isClosed;
  const { coords, requestUserLocation } = useGeolocation();
  useEffect(() => {
    if (!isDue) return;
    if (coords.loaded) void dispatch(trackUserLocation('login'));
    // Once more when she is back from the settings, where she may have allowed it.
    else if (coords.status === Status.IDLE) void requestUserLocation(false);
  }, [dispatch, isDue, coords, requestUserLocation]);
};
