import { createMp3Encoder } from 'wasm-media-encoders';

/** Samples a second, and kilobits a second of the file. At lower ones the encoder changes the rate by itself. */
export interface Quality {
  rate: 22_050 | 24_000;
  kilobits: 32 | 40;
}

/** Samples in one frame, and how far the encoder is behind. */
const frameLength = 576;
const encoderDelay = 576;

/**
 * An MP3 that says in its first frame how many samples to leave out at both ends, so that it is as long as the sound.
 * A loop is also encoded some frames around its seam, or one would hear where it begins anew: the encoder is clumsy at
 * first. More than 4095 samples can't be left out.
 */
export async function encodeMp3(samples: Float32Array, quality: Quality, loops: boolean): Promise<Uint8Array> {
  const { rate, kilobits } = quality;
  const [early, late] = loops ? [6 * frameLength, 4 * frameLength] : [0, 0];
  const encoder = await createMp3Encoder();
  encoder.configure({ sampleRate: rate, channels: 1, bitrate: kilobits });
  const whole = new Float32Array(early + samples.length + late);
  whole.set(samples.subarray(samples.length - early));
  whole.set(samples, early);
  whole.set(samples.subarray(0, late), early + samples.length);
  const sound = Buffer.concat([Buffer.from(encoder.encode([whole])), Buffer.from(encoder.finalize())]);
  const frames = countFrames(sound, quality);
  const before = encoderDelay + early;
  const after = frames * frameLength - before - samples.length;
  return Buffer.concat([infoFrame(sound, quality, frames, before, after), sound]);
}

/** Without the byte of padding that some frames have. */
const frameSize = ({ rate, kilobits }: Quality) => Math.floor((frameLength * kilobits * 125) / rate);

function countFrames(sound: Buffer, quality: Quality): number {
  let frames = 0;
  for (let at = 0; at + 4 <= sound.length; frames++) at += frameSize(quality) + ((sound[at + 2] >> 1) & 1);
  return frames;
}

/** A silent frame with the facts that players look for. */
function infoFrame(sound: Buffer, quality: Quality, frames: number, before: number, after: number): Buffer {
  const frame = Buffer.alloc(frameSize(quality));
  sound.copy(frame, 0, 0, 4); // the same header as all others
  frame[2] &= ~0b10; // but no padding
  let at = 4 + 9;
  at += frame.write('Info', at, 'latin1');
  at = frame.writeUInt32BE(0b11, at); // what follows: the number of frames, and of bytes
  at = frame.writeUInt32BE(frames, at);
  at = frame.writeUInt32BE(sound.length + frame.length, at);
  at += frame.write('LAME3.100', at, 'latin1');
  at += 12; // method, lowpass, loudness, flags, rate: not told
  frame.writeUIntBE(before * 4096 + after, at, 3);
  return frame;
}
