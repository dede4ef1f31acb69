export const open = jest.fn(async () => {});
