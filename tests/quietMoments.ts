// Nothing is drawn here, so each moment is a quiet one.
jest.mock('@/platform/whenIdle', () => ({ whenIdle: async () => {} }));
