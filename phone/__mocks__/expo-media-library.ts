export const Asset = { create: jest.fn(async () => ({})) };
export const requestPermissionsAsync = jest.fn(async () => ({ granted: true }));
