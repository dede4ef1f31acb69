import { codegenNativeCommands, type HostInstance, Platform, TextInput } from 'react-native';

interface FieldCommands {
  focus: (field: HostInstance) => void;
}
const commands = codegenNativeCommands<FieldCommands>({ supportedCommands: ['focus'] });

/**
 * Android opens no keyboard for a field that takes the focus before its window has it. The field itself
 * can't ask again: it has the focus.
 */
export const openKeyboardIn = (window: HostInstance | null): void => {
  if (Platform.OS !== 'android') return;
  const field: HostInstance | null = TextInput.State.currentlyFocusedInput();
  if (field && window?.contains(field)) commands.focus(field);
};
