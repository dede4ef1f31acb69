module.exports = async () => {
  for (const child of globalThis.sandboxProcesses ?? []) child.kill();
};
