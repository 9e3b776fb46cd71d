import { rate } from './Track';

/** The synthesizer expects a page that can play sound; it only has to compute here. */
class SilentContext {}
Object.assign(globalThis, { AudioContext: SilentContext });
const { ZZFX } = await import('zzfx');
ZZFX.sampleRate = rate;

export function synthesize([volume, _chance, ...settings]: (number | undefined)[]): Float32Array {
  const samples = ZZFX.buildSamples(1, 0, ...settings); // no chance: the same sources make the same files
  const most = samples.reduce((top, value) => Math.max(top, Math.abs(value)), 0.001);
  return Float32Array.from(samples, value => (value / most) * (volume ?? 0.6));
}
