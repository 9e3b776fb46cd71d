/** How one sound is to be played. Times are ms. */
export interface VoiceOptions {
  /** How many times; 0 is endless. */
  loops: number;
  start: number;
  volume: number;
  muted: boolean;
  /** 1 is as it was recorded; twice as fast is an octave higher. */
  rate: number;
  /** Runs once when the sound has come to its end by itself, or cannot be played. */
  ended: () => void;
}

/** One playing of a sound file. */
export interface Voice {
  /** In ms from the beginning of the file. */
  readonly position: number;
  setVolume(volume: number): void;
  setMuted(muted: boolean): void;
  pause(): void;
  resume(): void;
  /** At once, or getting silent for so many ms. */
  stop(fade?: number): void;
}
