import { cloudinaryUrl, cloudinaryVideoUrl } from './buildSettings';

/** Shown until a first guide has arrived. */
export const defaultAppGuide = {
  header: {
    title: 'Conoce tu APP',
    subtitle: 'Descubre las herramientas que tu nueva app tiene para ti.',
    image: `${cloudinaryUrl}f_auto,q_auto:eco/guia-app/portada.jpg`,
  },
  content: [
    {
      position: 1,
      title: 'Entra a tu nueva app',
      subtitle: 'Usa tu correo electrónico o tu ID de socia y tu contraseña de siempre.',
      video: `${cloudinaryVideoUrl}/guia-app/entrar.mp4`,
    },
    {
      position: 2,
      title: 'Define tu porcentaje de ganancia',
      subtitle: 'Tú eliges cuánto sumar a cada precio. La app hace las cuentas por ti.',
      video: `${cloudinaryVideoUrl}/guia-app/porcentaje.mp4`,
    },
    {
      position: 3,
      title: 'Activa el modo cliente',
      subtitle:
        'Muestra a tus clientes los productos con tus precios. Con Corvessa tú decides cuánto ganar.',
      video: `${cloudinaryVideoUrl}/guia-app/modo-cliente.mp4`,
    },
  ],
};
