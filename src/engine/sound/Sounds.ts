import { clock } from '../clock';
import { fetchHowl, freeHowl, PageVoice } from './PageVoice';
import { SilentVoice } from './SilentVoice';
import type { Voice, VoiceOptions } from './Voice';

/** A music or sound that plays. */
export interface Channel {
  /** The path of its file. */
  readonly url: string;
  /** Where it is in the file, in ms. */
  readonly position: number;
  stop(): void;
}

type Kind = 'music' | 'sound';

interface Playing extends Channel {
  kind: Kind;
  /** A short sound is not taken up again after the page was hidden. */
  short: boolean;
  voice: Voice;
  end: () => void;
}

/** So long one music still sounds when another one has begun, ms. */
const crossing = 700;

const inPage = typeof document !== 'undefined';

/**
 * Plays one music at a time and any number of sounds, by path. `done` runs when something has come to its end by itself
 * or could not be played, not when it is stopped. While the page is hidden, all is silent.
 */
class Sounds {
  private playing: Playing[] = [];
  private lastMusic = '';
  private volumes = { music: 1, sound: 1 };
  private muted = { music: false, sound: false };
  private hidden = false;

  constructor() {
    if (inPage) document.addEventListener('visibilitychange', () => this.hide(document.hidden));
  }

  /** The music that plays already goes on; another one ends it. No loops is endless; `start` is in ms. */
  playMusic(path: string, loops = 0, done?: () => void, start = 0): Channel {
    const music = this.music;
    if (music?.url === path) return music;
    this.fadeOut(music as Playing | null);
    // A decoded music is big; the last one stays, since it is often wanted again.
    const last = this.lastMusic;
    if (last && last !== path) clock.after(crossing, () => this.forget(last));
    this.lastMusic = path;
    return this.play('music', path, loops, done, start);
  }

  private fadeOut(music: Playing | null) {
    if (!music) return;
    this.playing = this.playing.filter(each => each !== music);
    music.voice.stop(crossing);
  }

  /** It may have been asked for again meanwhile. */
  private forget(path: string) {
    if (!this.channelOf(path)) this.free(path);
  }

  playSound(path: string, loops = 1, done?: () => void, start = 0, rate = 1): Channel {
    return this.play('sound', path, loops, done, start, rate);
  }

  private play(
    kind: Kind,
    url: string,
    loops: number,
    done: (() => void) | undefined,
    start: number,
    rate = 1,
  ): Channel {
    const remove = () => {
      const index = this.playing.indexOf(channel);
      if (index >= 0) this.playing.splice(index, 1);
      return index >= 0;
    };
    const end = () => {
      if (remove()) done?.();
    };
    const voice = makeVoice(url, {
      loops,
      start,
      volume: this.volumes[kind],
      muted: this.muted[kind],
      rate,
      ended: end,
    });
    const channel: Playing = {
      kind,
      short: kind === 'sound' && loops > 0,
      url,
      voice,
      end,
      get position() {
        return voice.position;
      },
      stop() {
        if (remove()) voice.stop();
      },
    };
    this.playing.push(channel);
    if (this.hidden) this.silence(channel);
    return channel;
  }

  private silence({ short, voice, end }: Playing) {
    if (!short) return voice.pause();
    voice.stop();
    clock.after(0, end);
  }

  /** The music that plays now. */
  get music(): Channel | null {
    return this.playing.find(({ kind }) => kind === 'music') ?? null;
  }

  /** What plays a file now. */
  channelOf(path: string): Channel | null {
    return this.playing.find(({ url }) => url === path) ?? null;
  }

  get channels(): readonly Channel[] {
    return this.playing;
  }

  stopMusic() {
    this.music?.stop();
  }

  /** Every playing of this file. */
  stopSound(path: string) {
    for (const channel of this.playing.filter(({ url }) => url === path)) channel.stop();
  }

  stopAll() {
    for (const channel of [...this.playing]) channel.stop();
  }

  /** A sound that is to be heard in the moment in which it is asked for. */
  prepare(path: string) {
    if (inPage) void fetchHowl(path);
  }

  /** Stops a file and lets go of its memory. */
  free(path: string) {
    this.stopSound(path);
    if (inPage) freeHowl(path);
  }

  get musicVolume(): number {
    return this.volumes.music;
  }

  /** From 0 to 1. */
  set musicVolume(volume: number) {
    this.setVolume('music', volume);
  }

  get soundVolume(): number {
    return this.volumes.sound;
  }

  set soundVolume(volume: number) {
    this.setVolume('sound', volume);
  }

  get musicMuted(): boolean {
    return this.muted.music;
  }

  /** Muted music goes on unheard. */
  set musicMuted(muted: boolean) {
    this.setMuted('music', muted);
  }

  get soundMuted(): boolean {
    return this.muted.sound;
  }

  set soundMuted(muted: boolean) {
    this.setMuted('sound', muted);
  }

  private setVolume(kind: Kind, volume: number) {
    this.volumes[kind] = volume;
    for (const each of this.playing) if (each.kind === kind) each.voice.setVolume(volume);
  }

  private setMuted(kind: Kind, muted: boolean) {
    this.muted[kind] = muted;
    for (const each of this.playing) if (each.kind === kind) each.voice.setMuted(muted);
  }

  private hide(hidden: boolean) {
    if (hidden === this.hidden) return;
    this.hidden = hidden;
    for (const each of this.playing)
      if (hidden) this.silence(each);
      else each.voice.resume();
  }
}

const makeVoice = (path: string, options: VoiceOptions): Voice =>
  inPage ? new PageVoice(path, options) : new SilentVoice(options);

export const sounds = new Sounds();
