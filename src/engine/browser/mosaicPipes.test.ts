import '../headless';
import { DefaultBatcher, Matrix, Rectangle, type Renderer, Texture, TextureSource } from 'pixi.js';
import { expect, test } from 'vitest';
import { GlyphRow } from '../text/GlyphRow';
import { CanvasMosaicPipe, CardMosaicPipe, teachBatcher } from './mosaicPipes';

const pictureOf = (source: TextureSource, x: number) =>
  new Texture({
    source,
    frame: new Rectangle(x, 10, 20, 30),
    orig: new Rectangle(0, 0, 40, 50),
    trim: new Rectangle(5, 8, 20, 30),
  });

test('tiles of one texture are one piece, and lie where sprites would', () => {
  teachBatcher();
  const [page, other] = [
    new TextureSource({ width: 100, height: 100 }),
    new TextureSource({ width: 100, height: 100 }),
  ];
  const pictures = [pictureOf(page, 0), pictureOf(page, 30), pictureOf(other, 60)];
  const node = new GlyphRow(); // any node with a mosaic
  const { mosaic } = node;
  mosaic.clear(4);
  for (const [index, picture] of pictures.entries()) mosaic.setTexture(index, picture, 0.5, 1);
  const places = [
    [1, 0, 0, 1, 10, 20, 1],
    [0.8, 0.6, -0.6, 0.8, -5, 7, 0.5],
    [2, 0, 0, 2, 0, 0, 1],
    [1, 0, 0, 1, 0, 0, 1],
  ];
  mosaic.places = Float32Array.from(places.flat());
  Object.assign(node, { groupColor: 0x204060, groupAlpha: 0.5 });
  node.groupTransform.set(0, 1.5, -1.5, 0, 100, 200);

  const pieces: Parameters<DefaultBatcher['packAttributes']>[0][] = [];
  const batch = { addToBatch: (piece: (typeof pieces)[0]) => pieces.push(piece) };
  new CardMosaicPipe({ renderPipes: { batch } } as unknown as Renderer).addRenderable(node, null!);
  expect(pieces.map(({ texture, attributeSize, indexSize }) => [texture.source.uid, attributeSize, indexSize])).toEqual(
    [
      [page.uid, 8, 12],
      [other.uid, 4, 6],
    ],
  );

  const { prototype } = DefaultBatcher;
  const written = (write: (floats: Float32Array, words: Uint32Array) => void) => {
    const words = new Uint32Array(48);
    const floats = new Float32Array(words.buffer);
    write(floats, words);
    return Array.from(words, (word, at) => (at % 6 < 4 ? Math.round(floats[at] * 1000) : word));
  };
  const drawn = written((floats, words) => prototype.packAttributes.call(null!, pieces[0], floats, words, 0, 3));
  const asSprites = written((floats, words) => {
    for (const [index, [a, b, c, d, x, y, alpha]] of places.slice(0, 2).entries()) {
      const transform = new Matrix(a, b, c, d, x, y).prepend(node.groupTransform);
      const bounds = { minX: -15, minY: -42, maxX: 5, maxY: -12 };
      const color = 0x204060 + ((0.5 * alpha * 255) << 24);
      const sprite = { texture: pictures[index], transform, bounds, color, roundPixels: 0 };
      prototype.packQuadAttributes.call(null!, sprite as never, floats, words, index * 24, 3);
    }
  });
  expect(drawn).toEqual(asSprites);

  mosaic.tiles[1].glows = true;
  const marked = written((floats, words) => prototype.packAttributes.call(null!, pieces[0], floats, words, 0, 3));
  expect([5, 29].map(at => marked[at])).toEqual([3 << 16, (3 << 16) | 2]);
});

test('the canvas draws another picture of the same page when a tile has got one', () => {
  const page = new TextureSource({ width: 100, height: 100 });
  const [before, after] = [pictureOf(page, 0), pictureOf(page, 30)];
  const node = new GlyphRow();
  node.mosaic.clear(1);
  node.mosaic.places = Float32Array.of(1, 0, 0, 1, 0, 0, 1);
  node.mosaic.setTexture(0, before);
  const pieces: { texture: Texture }[] = [];
  const batch = {
    addToBatch: (piece: { texture: Texture; _batcher: object }) => {
      piece._batcher = { updateElement() {} };
      pieces.push(piece);
    },
  };
  const pipe = new CanvasMosaicPipe({ renderPipes: { batch } } as unknown as Renderer);
  pipe.addRenderable(node, null!);
  expect(pieces[0].texture).toBe(before);
  node.mosaic.setTexture(0, after);
  pipe.updateRenderable(node);
  expect(pieces[0].texture).toBe(after);
});
