import type { FileSource } from './files';

/** Fetches files the way a page does. */
export const readPage: FileSource = async (address, kind, signal) => {
  // The page's policy lets a data address be shown as an image, but not be fetched.
  if (kind === 'image' && (address.startsWith('data:') || typeof createImageBitmap === 'undefined'))
    return decodeImage(address);
  const response = await fetch(address, { signal });
  if (!response.ok) throw new Error(`${response.status} ${response.statusText}`);
  if (kind === 'text') return response.text();
  const bytes = await response.arrayBuffer();
  if (kind === 'bytes') return bytes;
  // Not `response.blob()`: Chromium fails to read one of a file that the page's first lines have asked for, and that is
  // still on its way.
  return createImageBitmap(new Blob([bytes], { type: response.headers.get('Content-Type') ?? '' }));
};

async function decodeImage(address: string): Promise<HTMLImageElement> {
  const image = new Image();
  image.src = address;
  await image.decode();
  return image;
}
