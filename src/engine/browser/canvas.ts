import 'pixi.js/filters';

export { CanvasRenderer } from 'pixi.js';
