module.exports = {
  name: 'Empty',
  slug: 'empty',
  platforms: ['web'],
  web: { bundler: 'metro', output: 'single' },
  experiments: { reactCompiler: true },
};
