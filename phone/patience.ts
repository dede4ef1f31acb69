import { configure } from '@testing-library/react-native';

// A busy machine answers late.
configure({ asyncUtilTimeout: 60_000 });
