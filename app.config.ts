import type { ExpoConfig } from 'expo/config';

const config: ExpoConfig = {
  name: 'Corvessa',
  slug: 'corvessa',
  version: '1.0.0',
  scheme: 'quillaria',
  orientation: 'default',
  userInterfaceStyle: 'light',
  platforms: ['android', 'ios', 'web'],
  android: { package: 'mx.corvessa.app', versionCode: 1 },
  ios: { bundleIdentifier: 'mx.corvessa.app', buildNumber: '1', supportsTablet: true },
  web: { bundler: 'metro', output: 'single', lang: 'es-MX', name: 'Corvessa' },
  experiments: { reactCompiler: true },
};

export default config;
