import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import sharp from 'sharp';
import type { FileSource } from '#engine/load/files';

const root = 'generated/game';

/** The game's own files, as the page would get them; of pictures only their size. */
export const diskFiles: FileSource = async (address, kind) => {
  const path = join(root, decodeURI(address.replace(/^https?:\/\/[^/]+\//, '').replace(/\?.*/, '')));
  if (kind === 'image') return (address.startsWith('data:') ? { width: 80, height: 80 } : await sizeOf(path)) as never;
  const content = readFileSync(path);
  return kind === 'text' ? content.toString() : (new Uint8Array(content).buffer as ArrayBuffer);
};

async function sizeOf(path: string) {
  const { width, height } = await sharp(path).metadata();
  return { width, height };
}
