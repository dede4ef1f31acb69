import { sendMedia } from '../mediaFiles';
import { Refusal } from '../refusals';
import type { Routes } from '../sandbox';

const steps = [
  {
    file: 'entrar.mp4',
    title: 'Entra a la nueva app',
    subtitle: 'Usa tu ID socia o tu correo electrónico y la contraseña de siempre.',
  },
  {
    file: 'ganancia.mp4',
    title: 'Elige cuánto quieres ganar',
    subtitle: 'Define tu porcentaje y la app calcula el precio para tus clientes.',
  },
  {
    file: 'modo-cliente.mp4',
    title: 'Muestra el catálogo en modo cliente',
    subtitle: 'Tus clientes ven fotos y precios de Corvessa; tú decides cuánto ganar.',
  },
];

/** "Conoce tu APP": the texts, and the pictures that they name. */
export const appGuideRoutes: Routes = ({ server }) => {
  server.get('/content/app-guide.json', (request) => {
    const addressOf = (file: string) =>
      `${request.protocol}://${request.host}/content/media/${file}`;
    return {
      header: {
        title: 'Conoce tu APP',
        subtitle: 'Aprende a usar las herramientas que tu nueva app tiene para ti.',
        image: addressOf('conoce-tu-app.webp'),
      },
      content: steps.map(({ file, ...texts }, index) => ({
        position: index + 1,
        ...texts,
        video: addressOf(file),
      })),
    };
  });

  const files = new Set(['conoce-tu-app.webp', ...steps.map(({ file }) => file)]);

  server.get<{ Params: { file: string } }>('/content/media/:file', (request, reply) => {
    const { file } = request.params;
    if (!files.has(file)) throw new Refusal(404, 'No such file');
    return sendMedia(request, reply, file);
  });
};
