import { cpSync, mkdtempSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import './install.mjs';
import { run } from './run.mjs';

const settings = (await import('../tests/exampleSettings.js')).default;

// What the generated native projects must hold, whatever the packages' own plugins make of them.
const expected = {
  'android/app/src/main/AndroidManifest.xml': [
    'android:scheme="quillaria"',
    'android:host="www.corvessa.example" android:pathPrefix="/productos/"',
    'android.permission.ACCESS_FINE_LOCATION',
    'android.permission.CAMERA',
    'android.permission.VIBRATE',
    'android.permission.ACCESS_WIFI_STATE',
    'android.permission.RECORD_AUDIO" tools:node="remove"',
    'com.google.firebase.messaging.default_notification_icon',
    'com.google.android.geo.API_KEY',
    'android.permission.WRITE_EXTERNAL_STORAGE',
    'android:requestLegacyExternalStorage="true"',
    'android:mimeType="application/pdf"',
  ],
  'android/app/src/main/java/mx/corvessa/app/MainActivity.kt': [
    'FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY',
    'setIntent(intent)',
    'splashScreen.clearOnExitAnimationListener()',
  ],
  'android/app/src/main/java/mx/corvessa/app/MainApplication.kt': [
    'NetworkingModule.setCustomClientBuilder',
  ],
  'android/app/src/main/res/values/styles.xml': ['"android:useBoundsForWidth"'],
  'android/app/src/main/res/font/xml_roboto.xml': ['roboto_500medium'],
  'android/build.gradle': ['com.google.gms:google-services', 'com.huawei.agconnect:agcp'],
  'android/app/build.gradle': [
    "apply plugin: 'com.google.gms.google-services'",
    "apply plugin: 'com.google.firebase.crashlytics'",
    "apply plugin: 'com.huawei.agconnect'",
  ],
  'android/app/google-services.json': ['mobilesdk_app_id'],
  'android/app/agconnect-services.json': ['app_id'],
  'ios/Podfile.properties.json': [
    '"ios.useFrameworks": "static"',
    // Else iPhones take ready-made libraries, which lack our patches.
    '"ios.buildReactNativeFromSource": "true"',
  ],
  'ios/Corvessa/AppDelegate.swift': ['FirebaseApp.configure()', 'ExpoReactNativeFactoryProvider'],
  'ios/Corvessa/GoogleService-Info.plist': ['GOOGLE_APP_ID'],
  'ios/Corvessa/Info.plist': [
    '<string>quillaria</string>',
    'Corvessa usa tu ubicación',
    'Corvessa usa tu cámara',
    'Roboto_500Medium.ttf',
    'UIFileSharingEnabled',
    'LSSupportsOpeningDocumentsInPlace',
    'Corvessa guarda en tus fotos',
    'Corvessa abre las fotos que eliges',
    'tomar la foto de tu tienda',
    'Corvessa usa tu micrófono',
    'EXExpoAppSceneDelegate',
    '<key>UIViewControllerBasedStatusBarAppearance</key>\n    <true/>',
  ],
  'ios/Corvessa/Corvessa.entitlements': ['applinks:', 'merchant.'],
};

/** Repositories that the project's Gradle no longer knows. */
const forbidden = ['push', 'location', 'map'].map(
  (kit) => `node_modules/@hmscore/react-native-hms-${kit}/android/build.gradle`,
);

const folder = mkdtempSync(join(tmpdir(), 'phone-'));
// Built as for a release, with a backend of its own.
const env = {
  ...settings,
  ...{ CI: '1', EXPO_NO_DOTENV: '1', EXPO_NO_TELEMETRY: '1', EXPO_NO_GIT_STATUS: '1' },
};

const bundle = async () => {
  const output = join(folder, 'bundle');
  const args = ['export', '--platform', 'android', '--output-dir', output];
  const result = await run('expo/bin/cli', args, { env: { ...env, NODE_ENV: 'production' } });
  if (!result.passed) return [`The Android bundle could not be built.\n${result.output}`];
  const { bundle: file } = JSON.parse(readFileSync(join(output, 'metadata.json'), 'utf8'))
    .fileMetadata.android;
  const code = readFileSync(join(output, file));
  return [
    !code.includes(JSON.stringify(settings.EXPO_PUBLIC_API_URL)) &&
      'The Android bundle lacks the settings of its build',
    code.includes('expo/fetch expected') &&
      'The Android bundle uses the `fetch` that can wait for ever',
  ].filter(Boolean);
};

const generate = async () => {
  const project = join(folder, 'project');
  const needed = ['app.config.ts', 'settings.js', 'package.json', 'firebase.json', 'plugins'];
  for (const path of [...needed, 'src/assets/app', 'src/platform/appIdentity.json']) {
    cpSync(path, join(project, path), { recursive: true });
  }
  symlinkSync(resolve('node_modules'), join(project, 'node_modules'), 'junction');
  const result = await run('expo/bin/cli', ['prebuild', '--no-install'], { env, cwd: project });
  if (!result.passed) return [`The native projects could not be made.\n${result.output}`];
  return Object.entries(expected).flatMap(([file, texts]) => {
    const content = readFileSync(join(project, file), 'utf8');
    return texts.filter((text) => !content.includes(text)).map((text) => `${file} lacks ${text}`);
  });
};

const unpatched = forbidden
  .filter((file) => readFileSync(file, 'utf8').includes('jcenter()'))
  .map((file) => `${file} is not patched: it calls jcenter()`);

const faults = [...unpatched, ...(await Promise.all([bundle(), generate()])).flat()];
rmSync(folder, { recursive: true, force: true });
if (faults.length > 0) console.error(faults.join('\n'));
process.exit(faults.length > 0 ? 1 : 0);
