import { type TextureSource, TextureStyle } from 'pixi.js';

/**
 * Frees an image here and on the graphics card. A sprite that outlives it, because somebody kept a texture without
 * owning it, then shows nothing: pixi alone would throw in every frame.
 */
export function endSource(source: TextureSource) {
  const image = source.resource as { close?: () => void } | null;
  source.destroy();
  image?.close?.();
  source.style = new TextureStyle();
  source.uploadMethodId = 'none';
  source.pixelWidth = source.pixelHeight = 1;
}
