import 'pixi.js/filters';
import { extensions, tilingBitGl } from 'pixi.js';
import { pageUploader } from '../load/ImagePage';
import { CardMosaicPipe, teachBatcher, teachShader } from './mosaicPipes';

export { WebGLRenderer } from 'pixi.js';
export { ImagePage } from '../load/ImagePage';

extensions.add(pageUploader, CardMosaicPipe);
teachBatcher();
teachShader();

// Where one tile ends and the next begins, the texture's coordinate jumps, and the card would take the smallest of the
// shrunken pictures: a seam of strange colour. Tiles are drawn about as large as they are, so the full one serves.
const { fragment } = tilingBitGl;
fragment.main = fragment.main!.replace('unclamped == coord ? 0.0 : -32.0', '-32.0');
