import 'pixi.js/filters';

export { WebGLRenderer } from 'pixi.js';
