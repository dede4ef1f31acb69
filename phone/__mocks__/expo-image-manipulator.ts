/** Tells what was asked of it in place of a picture. */
const edit = (steps: object[]) => ({
  crop: (crop: object) => edit([...steps, { crop }]),
  resize: (resize: object) => edit([...steps, { resize }]),
  renderAsync: async () => ({ saveAsync: async () => ({ base64: btoa(JSON.stringify(steps)) }) }),
});

export const SaveFormat = { JPEG: 'jpeg' };
export const ImageManipulator = { manipulate: (uri: string) => edit([{ uri }]) };
