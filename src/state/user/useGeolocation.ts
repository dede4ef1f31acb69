import { useState } from 'react';
import { useDispatch } from 'react-redux';
import { openAppSettings } from '@/platform/appSettings';
import { showAlert } from '@/platform/dialog';
import type { Dialog } from '@/platform/dialogTypes';
import { getCurrentLocation } from '@/platform/location';
import { checkLocationPermission, requestLocationPermission } from '@/platform/permissions';
import type { AppDispatch } from '@/state/store';
import { Status } from '@/utils/status';
import { useLatest } from '@/utils/useLatest';
import { setUserGeolocationCoords } from './userSlice';

export interface GeolocationCoords {
  /** Whether latitude and longitude hold a real position. */
  loaded: boolean;
  latitude: number;
  longitude: number;
  status: Status;
}

const unknown = (status: Status): GeolocationCoords => ({
  loaded: false,
  latitude: 0,
  longitude: 0,
  status,
});

const REFUSED = 'Permiso denegado';
const told = new Set<string>();

/** Several screens ask where she is. Since the start of the app, each answer is explained once. */
const tellOnce = (dialog: Dialog): boolean => {
  if (told.has(dialog.title)) return false;
  told.add(dialog.title);
  showAlert(dialog);
  return true;
};

/** Where the device is, once the caller has asked for it. Whoever has left is asked nothing more. */
export const useGeolocation = () => {
  const dispatch = useDispatch<AppDispatch>();
  const [coords, setCoords] = useState(() => unknown(Status.IDLE));
  const visits = useLatest();
  // Made once, so that effects can depend on them.
  const [requests] = useState(() => createRequests(dispatch, setCoords, visits.watch));
  return { coords, ...requests };
};

const createRequests = (
  dispatch: AppDispatch,
  setCoords: (coords: GeolocationCoords) => void,
  watchVisit: () => () => boolean,
) => {
  /** Reads the position without asking first, and without a word when it fails if `isSilent`. */
  const getCurrentLocationCallback = (isSilent = false): void => {
    const isStillHere = watchVisit();
    getCurrentLocation(
      ({ coords: { latitude, longitude } }) => {
        setCoords({ loaded: true, latitude, longitude, status: Status.SUCCESS });
        dispatch(setUserGeolocationCoords({ lat: latitude, long: longitude }));
      },
      () => {
        setCoords(unknown(Status.FAILED));
        dispatch(setUserGeolocationCoords(null));
        if (!isSilent && isStillHere()) {
          tellOnce({
            title: 'No se pudo obtener su localización',
            message:
              'Asegurese de habilitar el servicio de localización para obtener una mejor experiencia.',
          });
        }
      },
      {
        enableHighAccuracy: true,
        timeout: 15_000,
        maximumAge: 10_000,
        forceRequestLocation: true,
        showLocationDialog: true,
      },
    );
  };

  const enableInSettings = async () => {
    await openAppSettings();
    setCoords(unknown(Status.IDLE));
    dispatch(setUserGeolocationCoords(null));
  };

  /** Unless she wants it herself, a refusal holds: Android takes a second no for her last word. */
  const requestUserLocation = async (isHerWish = true): Promise<void> => {
    const isStillHere = watchVisit();
    const ask =
      isHerWish || !told.has(REFUSED) ? requestLocationPermission : checkLocationPermission;
    try {
      const isAllowed = await ask();
      if (!isStillHere()) return;
      if (isAllowed) return getCurrentLocationCallback();
    } catch (error) {
      console.error(error);
      return;
    }
    const isTold = tellOnce({
      title: REFUSED,
      message:
        'Por favor active su ubicación para obtener información sobre la disponibilidad de nuestros productos en las tiendas cercanas',
      buttons: [
        { text: 'Cancel', style: 'cancel', onPress: () => setCoords(unknown(Status.FAILED)) },
        { text: 'Habilitar', onPress: () => void enableInSettings().catch(console.error) },
      ],
    });
    if (!isTold) setCoords(unknown(Status.FAILED));
  };

  return { requestUserLocation, getCurrentLocationCallback };
};
