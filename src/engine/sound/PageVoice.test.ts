import { afterEach, expect, test, vi } from 'vitest';
import { logger } from '../log';
import { freshStage, pass } from '../testing';

afterEach(() => {
  vi.doUnmock('howler');
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

test('music begins when the code that plays it has come after all', async () => {
  freshStage();
  vi.spyOn(logger, 'warn').mockReturnValue();
  vi.stubGlobal('document', { addEventListener() {} });
  const played: string[] = [];
  class Howl {
    constructor(private readonly options: { src: string[] }) {}
    state = () => 'loaded';
    play = () => played.push(this.options.src[0]);
    loop = () => true;
    volume() {}
    mute() {}
    once() {}
  }
  let isLost = true;
  vi.doMock('howler', () => {
    if (isLost) throw new TypeError('Failed to fetch dynamically imported module');
    return { Howl, Howler: {} };
  });
  const { PageVoice } = await import('./PageVoice');
  new PageVoice('sea.mp3', { loops: 0, start: 0, volume: 1, muted: false, rate: 1, ended() {} });
  await vi.dynamicImportSettled();
  await pass(100);
  expect(played).toEqual([]);
  isLost = false;
  await pass(5000);
  await vi.dynamicImportSettled();
  await pass(100);
  expect(played).toEqual(['sea.mp3']);
});
