import { BatchTextureArray } from 'pixi.js';

const { clear } = BatchTextureArray.prototype;
const often = 100;
const uses = new WeakMap<BatchTextureArray, number>();

/**
 * A batch notes the number of every texture that it ever draws, and pixi takes none of the notes away. Texts and maps make
 * textures all day: each batch starts a fresh list now and then.
 */
BatchTextureArray.prototype.clear = function () {
  clear.call(this);
  const count = (uses.get(this) ?? 0) + 1;
  uses.set(this, count % often);
  if (count === often) this.ids = {};
};
