import { showAlert } from './dialog';

/** No page can open a browser's settings, but it can say where they are. */
export const openAppSettings = (wanted: 'ubicación' | 'cámara' = 'ubicación'): Promise<void> =>
  new Promise((resolve) =>
    showAlert({
      title: `Habilita tu ${wanted}`,
      message: `En tu navegador, abre los permisos de este sitio (junto a la dirección) y permite la ${wanted}.`,
      buttons: [{ text: 'Entendido', onPress: resolve }],
    }),
  );
