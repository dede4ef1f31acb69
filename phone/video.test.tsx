import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Dimensions, Image, View } from 'react-native';
import { VideoWebView } from '@/components/VideoWebView/VideoWebView';
import { Video } from '@/platform/video';
import type { VideoHandle } from '@/platform/videoTypes';
import { players } from './__mocks__/expo-video';

test('a video shows its poster until it plays, and begins anew after its end', async () => {
  const controls = createRef<VideoHandle>();
  const ready = jest.fn();
  const progress = jest.fn();
  render(
    <Video uri="v" poster="p" label="Video" ref={controls} onReady={ready} onProgress={progress} />,
  );
  const player = players[0];
  const posters = () => screen.UNSAFE_queryAllByType(Image).length;
  act(() => player?.load({ width: 160, height: 90 }));
  expect(ready.mock.calls).toEqual([[undefined], [160 / 90]]);
  expect(posters()).toBe(1);
  // Nobody may ever tap it.
  expect(player?.keepScreenOnWhilePlaying).toBe(false);
  expect(player?.bufferOptions).toEqual({ preferredForwardBufferDuration: 1 });

  fireEvent.press(screen.getByLabelText('Reproducir'));
  expect(player?.keepScreenOnWhilePlaying).toBe(true);
  expect(player?.bufferOptions).toEqual({});
  expect(posters()).toBe(0);
  expect(progress).toHaveBeenLastCalledWith({ isPlaying: true, position: 0, duration: 60 });

  act(() => controls.current?.toggle());
  expect(player?.keepScreenOnWhilePlaying).toBe(false);
  await act(async () => controls.current?.seek(60));
  expect(progress).toHaveBeenLastCalledWith({ isPlaying: false, position: 60, duration: 60 });
  act(() => controls.current?.toggle());
  expect(progress).toHaveBeenLastCalledWith({ isPlaying: true, position: 0, duration: 60 });
});

test('how far it is, is told while it plays', () => {
  jest.useFakeTimers();
  players.length = 0;
  const progress = jest.fn();
  render(<Video uri="v" startsAtOnce label="Video" onProgress={progress} />);
  const [player] = players;
  act(() => player?.load());
  Object.assign(player ?? {}, { time: 1 });
  act(() => jest.advanceTimersByTime(250));
  expect(progress).toHaveBeenLastCalledWith({ isPlaying: true, position: 1, duration: 60 });
  act(() => player?.pause());
  progress.mockClear();
  act(() => jest.advanceTimersByTime(1000));
  expect(progress).not.toHaveBeenCalled();
  jest.useRealTimers();
});

test('a slide plays by itself, once, and leaves her music alone', () => {
  players.length = 0;
  render(<Video uri="v" poster="p" autoPlay label="Video" />);
  const posters = () => screen.UNSAFE_queryAllByType(Image).length;
  const [player] = players;
  expect(player).toMatchObject({
    ...{ playing: true, muted: true, loop: false, bufferOptions: {} },
    audioMixingMode: 'auto',
  });
  expect(posters()).toBe(1);
  act(() => player?.load());
  expect(posters()).toBe(0);
  act(() => player?.play());
  act(() => player?.pause());
  // Else the display stays on.
  expect(player?.watches).toBe(0);
});

test('a video with sound pauses when something else has taken its place', () => {
  jest.useFakeTimers();
  players.length = 0;
  render(<VideoWebView embedURI="v" />);
  const [player] = players;
  const { width } = Dimensions.get('window');
  const place: View = screen.UNSAFE_getAllByType(View)[0]?.instance;
  const measure = jest.spyOn(place, 'measureInWindow');
  const moveTo = (x: number) => {
    measure.mockImplementation((tell) => tell(x, 100, width, 300));
    act(() => jest.advanceTimersByTime(250));
  };
  act(() => player?.load());
  act(() => player?.play());
  moveTo(-width / 2);
  expect(player?.playing).toBe(true);
  moveTo(-width);
  expect(player?.playing).toBe(false);
  jest.useRealTimers();
});

test('a video that starts by itself is downloaded once she has come to it', () => {
  jest.useFakeTimers();
  players.length = 0;
  const { height } = Dimensions.get('window');
  render(<VideoWebView embedURI="v" autoPlay />);
  const place: View = screen.UNSAFE_getAllByType(View)[0]?.instance;
  const measure = jest.spyOn(place, 'measureInWindow');
  const moveTo = (y: number) => {
    measure.mockImplementation((tell) => tell(0, y, 300, 300));
    act(() => jest.advanceTimersByTime(250));
  };
  moveTo(height);
  // As far, the tabs may hide it.
  moveTo(height - 100);
  expect(players).toEqual([]);
  moveTo(height - 200);
  expect(players[0]?.playing).toBe(true);
  moveTo(height);
  expect(players).toHaveLength(1);
  jest.useRealTimers();
});
