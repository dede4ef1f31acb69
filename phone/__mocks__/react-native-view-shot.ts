export const captureScreen = jest.fn(async () => 'file:///cache/screen.jpg');
