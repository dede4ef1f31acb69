import type { BufferOptions } from 'expo-video';
import { useState } from 'react';
import { View } from 'react-native';

type Listener = (event: object) => void;

/** Plays nothing, but tells of it as the phone's does. */
class Player {
  playing = false;
  status = 'loading';
  /** On iPhones it ends the music of other apps unless it is told otherwise. */
  audioMixingMode = 'doNotMix';
  time = 0;
  get currentTime() {
    return this.time;
  }
  /** An iPhone's is still on its way when it is asked at once. */
  set currentTime(time: number) {
    queueMicrotask(() => {
      this.time = time;
    });
  }
  duration = 60;
  loop = false;
  /**
   * On Android it also holds for a video that doesn't play. Each `true` begins a watch of its own there, of
   * which a `false` ends the last one only.
   */
  watches = 1;
  get keepScreenOnWhilePlaying() {
    return this.isWatched;
  }
  set keepScreenOnWhilePlaying(isWatched: boolean) {
    if (isWatched) this.watches += 1;
    else if (this.isWatched) this.watches -= 1;
    this.isWatched = isWatched;
  }
  private isWatched = true;
  /** Without options, 50 seconds are fetched in advance. */
  bufferOptions: BufferOptions = {};
  videoTrack: { size: { width: number; height: number } } | null = null;
  private listeners = new Map<string, Set<Listener>>();

  addListener(name: string, listener: Listener) {
    const known = this.listeners.get(name) ?? new Set();
    this.listeners.set(name, known.add(listener));
    return { remove: () => known.delete(listener) };
  }
  emit(name: string, event: object = {}) {
    for (const listener of this.listeners.get(name) ?? []) listener(event);
  }
  /** iPhones may know the size only after the video could play. */
  load(size?: { width: number; height: number }) {
    this.status = 'readyToPlay';
    this.emit('statusChange', { status: this.status });
    if (!size) return;
    this.videoTrack = { size };
    this.emit('videoTrackChange', { videoTrack: this.videoTrack });
  }
  play() {
    this.change(true);
  }
  pause() {
    this.change(false);
  }
  /** An iPhone's tells of it before it changes. */
  private change(isPlaying: boolean) {
    this.emit('playingChange', { isPlaying });
    this.playing = isPlaying;
  }
  replay() {
    this.time = 0;
    this.play();
  }
}

export const players: Player[] = [];

export const useVideoPlayer = (_uri: string, prepare: (player: Player) => void) =>
  useState(() => {
    const player = new Player();
    prepare(player);
    players.push(player);
    return player;
  })[0];

export const VideoView = View;
