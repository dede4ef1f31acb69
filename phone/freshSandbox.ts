import { call } from '@sandbox/testCalls';

// Files that run one after the other share a sandbox, and what one has left in a bag is in the next one's way.
beforeAll(() => call('POST /sandbox/reset'));
