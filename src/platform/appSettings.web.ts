import { showAlert } from './dialog';

/** No page can open a browser's settings, but it can say where they are. */
export const openAppSettings = (): Promise<void> =>
  new Promise((resolve) =>
    showAlert({
      title: 'Habilita tu ubicación',
      message:
        'En tu navegador, abre los permisos de este sitio (junto a la dirección) y permite la ubicación.',
      buttons: [{ text: 'Entendido', onPress: resolve }],
    }),
  );
