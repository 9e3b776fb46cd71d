import 'pixi.js/filters';
import { extensions } from 'pixi.js';
import { CanvasMosaicPipe } from './mosaicPipes';

export { CanvasRenderer } from 'pixi.js';

extensions.add(CanvasMosaicPipe);
