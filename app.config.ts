import type { ExpoConfig } from 'expo/config';
import app from './src/platform/appVersion.json';

const PINK = '#CB257C';
const pictures = './src/assets/app';

// A build without accounts of its own gets placeholders; it runs, but no outside service answers it.
const {
  GOOGLE_SERVICES_JSON = './plugins/placeholders/google-services.json',
  GOOGLE_SERVICE_INFO_PLIST = './plugins/placeholders/GoogleService-Info.plist',
  AGCONNECT_SERVICES_JSON = './plugins/placeholders/agconnect-services.json',
  GOOGLE_MAPS_ANDROID_KEY: androidGoogleMapsApiKey = 'placeholder',
  GOOGLE_MAPS_IOS_KEY: iosGoogleMapsApiKey = 'placeholder',
  EXPO_PUBLIC_WEB_URL: webHost = 'www.corvessa.example',
  EXPO_PUBLIC_DYNAMIC_LINK_DOMAIN: shortLinks = 'https://link.corvessa.example',
  EXPO_PUBLIC_APPLE_MERCH_ID: merchantIdentifier = 'merchant.mx.corvessa.app',
} = process.env;

const shortLinkHost = new URL(shortLinks).host;

/**
 * Where those of the shop's addresses begin that the app can show. All others stay with the browser: a
 * member's web store, above all.
 */
const shownPaths = 'productos lp catalogs cart login sales finavel negados_en_tienda'.split(' ');

const opens = (data: { host: string; path?: string; pathPrefix?: string }[]) => ({
  action: 'VIEW',
  autoVerify: true,
  data: data.map((address) => ({ scheme: 'https', ...address })),
  category: ['BROWSABLE', 'DEFAULT'],
});

/** One text for all that the camera does: a system asks only once. */
const cameraPermission =
  'Corvessa usa tu cámara para leer códigos de barras y tomar la foto de tu tienda.';
const photosPermission = 'Corvessa abre las fotos que eliges para tu tienda.';

const roboto = [
  { path: 'node_modules/@expo-google-fonts/roboto/400Regular/Roboto_400Regular.ttf', weight: 400 },
  { path: 'node_modules/@expo-google-fonts/roboto/500Medium/Roboto_500Medium.ttf', weight: 500 },
  { path: 'node_modules/@expo-google-fonts/roboto/700Bold/Roboto_700Bold.ttf', weight: 700 },
];

const config: ExpoConfig = {
  name: 'Corvessa',
  slug: 'corvessa',
  version: app.version,
  scheme: 'quillaria',
  orientation: 'default',
  userInterfaceStyle: 'light',
  platforms: ['android', 'ios'],
  icon: `${pictures}/icon.png`,
  android: {
    package: 'mx.corvessa.app',
    versionCode: app.build,
    googleServicesFile: GOOGLE_SERVICES_JSON,
    adaptiveIcon: {
      foregroundImage: `${pictures}/icon-foreground.png`,
      monochromeImage: `${pictures}/icon-foreground.png`,
      backgroundColor: PINK,
    },
    intentFilters: [
      opens([{ host: shortLinkHost }]),
      opens([
        { host: webHost, path: '/' },
        ...shownPaths.map((path) => ({ host: webHost, pathPrefix: `/${path}` })),
      ]),
    ],
    blockedPermissions: [
      'android.permission.RECORD_AUDIO',
      'android.permission.SYSTEM_ALERT_WINDOW',
      // The app adds pictures and never looks through those that are there.
      'android.permission.READ_MEDIA_VISUAL_USER_SELECTED',
    ],
  },
  ios: {
    bundleIdentifier: 'mx.corvessa.app',
    buildNumber: String(app.build),
    supportsTablet: true,
    googleServicesFile: GOOGLE_SERVICE_INFO_PLIST,
    associatedDomains: [webHost, shortLinkHost].map((host) => `applinks:${host}`),
    infoPlist: { CFBundleDevelopmentRegion: 'es-MX', ITSAppUsesNonExemptEncryption: false },
  },
  plugins: [
    ['expo-splash-screen', { image: `${pictures}/splash.png`, imageWidth: 160 }],
    [
      'expo-font',
      {
        android: { fonts: [{ fontFamily: 'Roboto', fontDefinitions: roboto }] },
        ios: { fonts: roboto.map(({ path }) => path) },
      },
    ],
    ['expo-notifications', { icon: `${pictures}/notification.png`, color: PINK }],
    '@react-native-firebase/app',
    '@react-native-firebase/messaging',
    '@react-native-firebase/crashlytics',
    [
      './plugins/withStaticFrameworks',
      {
        packages: [
          'RNFBApp',
          'RNFBAnalytics',
          'RNFBCrashlytics',
          'RNFBMessaging',
          'RNFBRemoteConfig',
        ],
      },
    ],
    ['./plugins/withHuaweiServices', { servicesFile: AGCONNECT_SERVICES_JSON }],
    ['react-native-maps', { androidGoogleMapsApiKey, iosGoogleMapsApiKey }],
    ['@stripe/stripe-react-native', { merchantIdentifier, enableGooglePay: false }],
    ['expo-secure-store', { faceIDPermission: false }],
    [
      'expo-location',
      {
        locationWhenInUsePermission:
          'Corvessa usa tu ubicación para mostrarte las tiendas más cercanas.',
        locationAlwaysPermission: false,
        locationAlwaysAndWhenInUsePermission: false,
        motionUsagePermission: false,
      },
    ],
    [
      'expo-camera',
      {
        cameraPermission,
        microphonePermission: false,
        recordAudioAndroid: false,
      },
    ],
    // Downloads show up in the Files app.
    ['expo-file-system', { enableFileSharing: true, supportsOpeningDocumentsInPlace: true }],
    ['react-native-file-viewer-turbo', { mimeTypes: ['application/pdf'] }],
    ['expo-image-picker', { photosPermission, cameraPermission, microphonePermission: false }],
    [
      'expo-media-library',
      {
        savePhotosPermission: 'Corvessa guarda en tus fotos las imágenes que le pides.',
        photosPermission,
        granularPermissions: [],
      },
    ],
  ],
  experiments: { reactCompiler: true },
};

export default config;
