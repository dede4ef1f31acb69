// A busy machine may answer late once: what fails twice is a fault. `npm test` names what needed it.
jest.retryTimes(1, { logErrorsBeforeRetry: true });
