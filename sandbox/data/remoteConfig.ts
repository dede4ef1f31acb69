const tutorials = [
  { title: '¿Cómo entro a la app?', screen: 'Home', file: 'entrar' },
  { title: '¿Cómo elijo cuánto ganar?', screen: 'Sales', file: 'ganancia' },
  { title: '¿Cómo muestro precios a mis clientes?', screen: 'Product', file: 'modo-cliente' },
];

const features = [
  { title: 'Probador virtual', name: 'probador-virtual' },
  { title: 'Catálogos con tus precios', name: 'catalogos-con-precios' },
  { title: 'Tienda personalizada', name: 'tienda-personalizada' },
  { title: 'Compra con tu crédito', name: 'credito' },
];

const landingVideo = (file: string) => ({
  videoId: `video/upload/guia-app/${file}.mp4`,
  thumbnailImageUrl: `image/upload/guia-app/${file}.jpg`,
});

/** What the shop's people have switched on, for a caller who knows the sandbox by this address. */
export const initialRemoteConfig = (origin: string): Record<string, unknown> => {
  const pictures = `${origin}/images/image/upload`;
  return {
    // Customers are told when a size is back.
    app_negados_notif: true,
    // Catalogs with a member's own prices.
    custom_catalogs_disabled: false,
    catalogs_from_search_available: true,
    ship_order_customer_house_feature: true,
    nps_survey: `${origin}/pages/encuesta`,
    // Every way to pay: 200 to 500 pesos by card or OXXO, the rest in the web checkout.
    payment_in_store: true,
    purchase_with_balance_finavel: true,
    delete_account_option: { ios: true, android: true },
    payment_gateway_config: {
      default_payment_gateway: 'mercadopago',
      range_strategy_payment_gateway: 'stripe',
      apply_ranges_strategy: true,
      ranges: [{ min: 200, max: 500 }],
    },
    web_landing_videos: {
      whyJoinUs: [landingVideo('ganancia'), landingVideo('modo-cliente')],
      successStories: [landingVideo('ganancia'), landingVideo('entrar')],
    },
    app_tutorials_videos: tutorials.map(({ title, screen, file }) => ({
      title,
      screen,
      available: true,
      video: [
        { title: 'Ver el video', url: `${origin}/content/media/${file}.mp4`, available: true },
      ],
    })),
    new_features: features.map(({ title, name }) => ({
      title,
      status: true,
      icon_url: `${pictures}/static/novedades/${name}.png`,
      content_url: `${origin}/pages/novedades/${name}`,
    })),
    event_section_config: {
      show_ios: true,
      show_android: true,
      show_event_section: true,
      image_url: 'w_1080,h_603/image/upload/contenido/brivora-banner.jpg',
      navigation_title: 'Brivora 2026',
      goal_labels: [
        'Así va tu meta en Brivora',
        'Tu meta',
        'Llevas vendido',
        'Te falta',
        'Última actualización:',
      ],
      tabs: [
        {
          key: 'home',
          title: 'Brivora',
          content: {
            image_url: 'image/upload/contenido/brivora-banner.jpg',
            carousel: ['pantalla', 'celular', 'licuadora'].map(
              (prize) => `${pictures}/static/premios/${prize}.png`,
            ),
            call_to_action: { text: 'Ver las bases', url: `${origin}/pages/brivora/bases` },
          },
        },
        { key: 'goal', title: 'Mi meta asignada' },
        { key: 'awards', title: 'Premios', url: `${origin}/pages/brivora/premios` },
      ],
    },
    logged_in_gift_configuration: {
      enabled: true,
      gift_key_name: 'bienvenida-2026',
      banner: {
        title: 'Tienes un regalo',
        image: `${pictures}/static/premios/regalo.png`,
        message: 'Canjea tu código y recibe una suscripción digital de cortesía.',
      },
      condition: 'Un código por socia. Válido hasta agotar existencias.',
      modal: {
        title: 'Canjea tu regalo',
        message: 'Escribe el código que recibiste en tienda o por correo.',
      },
    },
  };
};
