import { act, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Image } from 'react-native';
import { Video } from '@/platform/video';
import type { VideoHandle } from '@/platform/videoTypes';
import { players } from './__mocks__/expo-video';

test('a video shows its poster until it plays, and begins anew after its end', () => {
  const controls = createRef<VideoHandle>();
  const ready = jest.fn();
  const progress = jest.fn();
  render(
    <Video uri="v" poster="p" label="Video" ref={controls} onReady={ready} onProgress={progress} />,
  );
  const player = players[0];
  const posters = () => screen.UNSAFE_queryAllByType(Image).length;
  act(() => player?.emit('statusChange', { status: 'readyToPlay' }));
  expect(ready).toHaveBeenLastCalledWith(160 / 90);
  expect(posters()).toBe(1);
  // Nobody may ever tap it.
  expect(player?.keepScreenOnWhilePlaying).toBe(false);
  expect(player?.bufferOptions).toEqual({ preferredForwardBufferDuration: 1 });

  act(() => controls.current?.toggle());
  expect(player?.keepScreenOnWhilePlaying).toBe(true);
  expect(player?.bufferOptions).toEqual({});
  expect(posters()).toBe(0);
  expect(progress).toHaveBeenLastCalledWith({ isPlaying: true, position: 0, duration: 60 });

  act(() => controls.current?.toggle());
  expect(player?.keepScreenOnWhilePlaying).toBe(false);
  act(() => controls.current?.seek(60));
  expect(progress).toHaveBeenLastCalledWith({ isPlaying: false, position: 60, duration: 60 });
  act(() => controls.current?.toggle());
  expect(progress).toHaveBeenLastCalledWith({ isPlaying: true, position: 0, duration: 60 });
});

test('a slide plays by itself, once', () => {
  players.length = 0;
  render(<Video uri="v" autoPlay label="Video" />);
  expect(players[0]).toMatchObject({ playing: true, muted: true, loop: false, bufferOptions: {} });
});
