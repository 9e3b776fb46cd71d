import '../headless';
import './batches';
import { BatchTextureArray, TextureSource } from 'pixi.js';
import { expect, test } from 'vitest';

test('a batch forgets the textures of past hours, and knows those that it draws', () => {
  const batch = new BatchTextureArray();
  const draw = (source: TextureSource) => {
    batch.clear();
    batch.ids[source.uid] = batch.count;
    batch.textures[batch.count++] = source;
  };
  for (let count = 0; count < 1000; count++) {
    const source = new TextureSource();
    draw(source);
    expect(batch.ids[source.uid]).toBe(0);
  }
  expect(Object.keys(batch.ids).length).toBeLessThan(150);
});
