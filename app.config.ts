import type { ExpoConfig } from 'expo/config';
import { readSettings } from './settings';
import app from './src/platform/appIdentity.json';

const PINK = '#CB257C';
const pictures = './src/assets/app';

const named = readSettings();

// The sandbox has no outside services: a build for it runs with placeholders.
const {
  GOOGLE_SERVICES_JSON = './plugins/placeholders/google-services.json',
  GOOGLE_SERVICE_INFO_PLIST = './plugins/placeholders/GoogleService-Info.plist',
  AGCONNECT_SERVICES_JSON = './plugins/placeholders/agconnect-services.json',
  GOOGLE_MAPS_ANDROID_KEY: androidGoogleMapsApiKey = 'placeholder',
  GOOGLE_MAPS_IOS_KEY: iosGoogleMapsApiKey = 'placeholder',
} = process.env;
const webHost = named?.WEB_URL ?? 'www.corvessa.example';
const merchantIdentifier = named?.APPLE_MERCH_ID ?? 'merchant.mx.corvessa.app';

/**
 * Those of the shop's addresses that the app can show. All others stay with the browser: a member's web
 * store, above all.
 */
const shownPaths = [
  ...['', 'login', 'cart', 'finavel', 'lp', 'sales', 'negados_en_tienda'].map((path) => ({
    path: `/${path}`,
  })),
  ...[
    'reset/',
    'login/password/reset/',
    'login/onboarding',
    'login/reaffiliate',
    'cart/',
    'productos/',
    'lp/',
    'catalogs/',
    'negados_en_tienda/',
    'sales/lista_de_precios',
    'sales/brivora',
    'sales/new-features/',
  ].map((path) => ({ pathPrefix: `/${path}` })),
];

const opens = (data: { host: string; path?: string; pathPrefix?: string }[]) => ({
  action: 'VIEW',
  autoVerify: true,
  data: data.map((address) => ({ scheme: 'https', ...address })),
  category: ['BROWSABLE', 'DEFAULT'],
});

/** One text for all that the camera does: a system asks only once. */
const cameraPermission =
  'Corvessa usa tu cámara para leer códigos de barras y tarjetas, y tomar la foto de tu tienda.';
/** The app records nothing itself, but a page in it may, and iOS ends an app that gives no reason. */
const microphonePermission =
  'Corvessa usa tu micrófono cuando grabas un video en una página que abres en la app.';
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
  scheme: app.scheme,
  orientation: 'default',
  userInterfaceStyle: 'light',
  platforms: ['android', 'ios'],
  icon: `${pictures}/icon.png`,
  android: {
    package: app.id,
    versionCode: app.build,
    googleServicesFile: GOOGLE_SERVICES_JSON,
    adaptiveIcon: {
      foregroundImage: `${pictures}/icon-foreground.png`,
      monochromeImage: `${pictures}/icon-foreground.png`,
      backgroundColor: PINK,
    },
    intentFilters: [opens(shownPaths.map((path) => ({ host: webHost, ...path })))],
    // For the phone's address in the network, which goes along with where she signs in.
    permissions: ['android.permission.ACCESS_WIFI_STATE'],
    blockedPermissions: [
      'android.permission.RECORD_AUDIO',
      'android.permission.SYSTEM_ALERT_WINDOW',
      // The app adds pictures and never looks through those that are there.
      'android.permission.READ_MEDIA_VISUAL_USER_SELECTED',
      // Analytics brings it along. The app shows no advertisements, and the store compares.
      'com.google.android.gms.permission.AD_ID',
    ],
  },
  ios: {
    bundleIdentifier: app.id,
    buildNumber: String(app.build),
    supportsTablet: true,
    googleServicesFile: GOOGLE_SERVICE_INFO_PLIST,
    associatedDomains: [`applinks:${webHost}`],
    infoPlist: {
      CFBundleDevelopmentRegion: 'es-MX',
      ITSAppUsesNonExemptEncryption: false,
      // Held upside down, an iPhone leaves the shop as it is; an iPad turns it.
      UISupportedInterfaceOrientations: [
        'UIInterfaceOrientationPortrait',
        'UIInterfaceOrientationLandscapeLeft',
        'UIInterfaceOrientationLandscapeRight',
      ],
      // iOS 27 asks the screens for the colour of the clock above them, and nobody else.
      UIViewControllerBasedStatusBarAppearance: true,
    },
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
    ['@react-native-firebase/analytics', { ios: { withoutAdIdSupport: true } }],
    '@react-native-firebase/messaging',
    '@react-native-firebase/crashlytics',
    [
      'expo-build-properties',
      {
        ios: {
          // Built with Xcode 27, an app without scenes ends at its start.
          enableSceneSupport: true,
          // Firebase's libraries are frameworks; the packages that wrap them must be linked statically.
          useFrameworks: 'static',
          buildReactNativeFromSource: true,
          forceStaticLinking: [
            'RNFBApp',
            'RNFBAnalytics',
            'RNFBCrashlytics',
            'RNFBMessaging',
            'RNFBRemoteConfig',
          ],
        },
      },
    ],
    './plugins/withFreshIntents',
    './plugins/withPlainSplash',
    './plugins/withSecondFinger',
    './plugins/withFreshConnections',
    './plugins/withWholeLabels',
    './plugins/withGradleSettings',
    ['./plugins/withHuaweiServices', { servicesFile: AGCONNECT_SERVICES_JSON }],
    ['react-native-maps', { androidGoogleMapsApiKey, iosGoogleMapsApiKey }],
    ['@stripe/stripe-react-native', { merchantIdentifier, enableGooglePay: false }],
    ['expo-secure-store', { faceIDPermission: false }],
    [
      'expo-location',
      {
        locationWhenInUsePermission:
          'Corvessa usa tu ubicación para mostrarte las tiendas más cercanas, y la recibe cuando abres la app, ves un producto y compras.',
        locationAlwaysPermission: false,
        locationAlwaysAndWhenInUsePermission: false,
        // The app never asks for it, but the App Store wants a reason for what a package could do.
        motionUsagePermission: 'Corvessa afina tu ubicación con el movimiento de tu teléfono.',
      },
    ],
    [
      'expo-camera',
      {
        cameraPermission,
        microphonePermission,
        recordAudioAndroid: false,
      },
    ],
    // Downloads show up in the Files app.
    ['expo-file-system', { enableFileSharing: true, supportsOpeningDocumentsInPlace: true }],
    ['react-native-file-viewer-turbo', { mimeTypes: ['application/pdf'] }],
    ['expo-image-picker', { photosPermission, cameraPermission, microphonePermission }],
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
