/** Replaces a text of a generated file, which must be there: else the build would lack the change unnoticed. */
module.exports = (file, found, replacement) => {
  if (!file.contents.includes(found)) throw new Error(`${file.path} lacks ${found}`);
  file.contents = file.contents.replaceAll(found, () => replacement);
};
