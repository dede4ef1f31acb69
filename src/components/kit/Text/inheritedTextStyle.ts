import { createContext } from 'react';
import type { StyleProp, TextStyle } from 'react-native';

/** What a control, a button for instance, gives the texts inside it. */
export const InheritedTextStyle = createContext<StyleProp<TextStyle>>(undefined);
