import type { FileSource } from './files';

/** Fetches files the way a page does. */
export const readPage: FileSource = async (address, kind, signal) => {
  // The page's policy lets a data address be shown as an image, but not be fetched.
  if (kind === 'image' && (address.startsWith('data:') || typeof createImageBitmap === 'undefined'))
    return decodeImage(address);
  const response = await fetch(address, { signal });
  if (!response.ok) throw new Error(`${response.status} ${response.statusText}`);
  if (kind === 'text') return response.text();
  if (kind === 'bytes') return response.arrayBuffer();
  return createImageBitmap(await response.blob());
};

async function decodeImage(address: string): Promise<HTMLImageElement> {
  const image = new Image();
  image.src = address;
  await image.decode();
  return image;
}
