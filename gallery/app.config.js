module.exports = {
  name: 'Galería',
  slug: 'gallery',
  platforms: ['web'],
  web: { bundler: 'metro', output: 'single', favicon: '../src/assets/app/favicon.png' },
  experiments: { reactCompiler: true },
};
