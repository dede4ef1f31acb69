import { Linking } from 'react-native';
import type { OpenAppLink } from './appLinksTypes';

export const openAppLink: OpenAppLink = async (path) => {
  await Linking.openURL(`quillaria://app/${path}`);
};
