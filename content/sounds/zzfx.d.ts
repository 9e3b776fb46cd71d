declare module 'zzfx' {
  export const ZZFX: { sampleRate: number; buildSamples(...settings: unknown[]): number[] };
}
