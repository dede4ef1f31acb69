const kits = ['location', 'map', 'push'].map((kit) => `@hmscore/react-native-hms-${kit}`);

// Google's store refuses Huawei's libraries, which don't run on its newest phones. Huawei's own store
// wants them, for phones without Google's services.
const leftOut = process.env.STORE === 'google' ? kits : [];

module.exports = {
  dependencies: Object.fromEntries(leftOut.map((name) => [name, { platforms: { android: null } }])),
};
