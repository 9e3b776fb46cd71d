import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';

const { BROTLI_PARAM_QUALITY, BROTLI_PARAM_SIZE_HINT } = constants;
const packSmallest = promisify(brotliCompress);

/** What gets smaller by packing; pictures, sounds and fonts are packed already. */
export const isPackable = (path: string) => /\.(html|js|css|json|atlas|sk|ani|xml|fnt|txt|svg|wasm)$/.test(path);

/** From 0 to 11: the best takes a second for a big file, the fifth a blink. */
export const brotli = (body: Buffer, quality = 11): Promise<Buffer> =>
  packSmallest(body, { params: { [BROTLI_PARAM_QUALITY]: quality, [BROTLI_PARAM_SIZE_HINT]: body.length } });

/** For browsers that don't know better. */
export const gzipped: (body: Buffer) => Promise<Buffer> = promisify(gzip);
