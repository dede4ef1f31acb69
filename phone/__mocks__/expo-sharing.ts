export const isAvailableAsync = jest.fn(async () => true);
export const shareAsync = jest.fn(async () => {});
