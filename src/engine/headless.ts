import './navigator';

import { DOMAdapter } from 'pixi.js';

/**
 * Lets pixi's nodes live without a page: in Node, nothing is drawn and no text is measured by it. Import this first in
 * whatever runs there.
 */
if (typeof document === 'undefined') {
  const canvas = () => ({ width: 1, height: 1, style: {}, getContext: () => null, addEventListener() {} });
  DOMAdapter.set({
    createCanvas: canvas,
    createImage: () => ({ width: 1, height: 1 }),
    getCanvasRenderingContext2D: () => class {},
    getWebGLRenderingContext: () => class {},
    getNavigator: () => ({ userAgent: 'node', gpu: null }),
    getBaseUrl: () => 'http://localhost/',
    getFontFaceSet: () => null,
    fetch: () => Promise.reject(new Error('nothing is fetched here')),
    parseXML: () => null,
  } as unknown as Parameters<typeof DOMAdapter.set>[0]);
}
