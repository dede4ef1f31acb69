// A busy machine may swallow a tap or answer late: what fails twice is a fault. `npm test` names what needed it.
jest.retryTimes(1, { logErrorsBeforeRetry: true });
