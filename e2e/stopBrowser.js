const stopSandboxes = require('../tests/stopSandboxes');

module.exports = async () => {
  await globalThis.browserServer?.close();
  await stopSandboxes();
};
