module.exports = {
  name: 'Empty',
  slug: 'empty',
  platforms: ['web'],
  web: { bundler: 'metro', output: 'single', favicon: '../../src/assets/app/favicon.png' },
  experiments: { reactCompiler: true },
};
