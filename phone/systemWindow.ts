import { createElement, useEffect } from 'react';
import type { ModalProps } from 'react-native';

const { default: Modal } = jest.requireActual('@react-native/jest-preset/jest/mocks/Modal');

/** Whether an iPhone shows the next window; it drops one that comes at a bad moment. */
export const system = { showsWindows: true };

/** Theirs never tells that it is there. */
export const SystemWindow = (props: ModalProps) => {
  const { onShow } = props;
  // biome-ignore lint/correctness/useExhaustiveDependencies: it comes once
  useEffect(() => {
    if (system.showsWindows) onShow?.({} as never);
  }, []);
  return createElement(Modal, props);
};
