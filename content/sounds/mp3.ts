import { createMp3Encoder } from 'wasm-media-encoders';
import { rate } from './Track';

/** Samples in one frame, and how far the encoder is behind. */
const frameLength = 1152;
const encoderDelay = 576;

/**
 * An MP3 that says in its first frame how many samples to leave out at both ends, so that it is as long as the sound.
 * A loop is also encoded a bit around its seam, or one would hear where it begins anew.
 */
export async function encodeMp3(samples: Float32Array, kilobits: 48, loops: boolean): Promise<Uint8Array> {
  const around = loops ? frameLength : 0;
  const encoder = await createMp3Encoder();
  encoder.configure({ sampleRate: rate, channels: 1, bitrate: kilobits });
  const whole = new Float32Array(samples.length + 2 * around);
  whole.set(samples.slice(samples.length - around));
  whole.set(samples, around);
  whole.set(samples.slice(0, around), around + samples.length);
  const sound = Buffer.concat([Buffer.from(encoder.encode([whole])), Buffer.from(encoder.finalize())]);
  const frames = Math.floor(sound.length / frameSize(kilobits));
  const before = encoderDelay + around;
  const after = frames * frameLength - before - samples.length;
  return Buffer.concat([infoFrame(sound, kilobits, frames, before, after), sound]);
}

/** All frames are alike at the rates that we use: none needs a byte of padding. */
const frameSize = (kilobits: number) => (144 * kilobits * 1000) / rate;

/** A silent frame with the facts that players look for. */
function infoFrame(sound: Buffer, kilobits: number, frames: number, before: number, after: number): Buffer {
  const frame = Buffer.alloc(frameSize(kilobits));
  sound.copy(frame, 0, 0, 4); // the same header as all others
  let at = 4 + 17;
  at += frame.write('Info', at, 'latin1');
  at = frame.writeUInt32BE(0b11, at); // what follows: the number of frames, and of bytes
  at = frame.writeUInt32BE(frames, at);
  at = frame.writeUInt32BE(sound.length + frame.length, at);
  at += frame.write('LAME3.100', at, 'latin1');
  at += 12; // method, lowpass, loudness, flags, rate: not told
  frame.writeUIntBE(before * 4096 + after, at, 3);
  return frame;
}
