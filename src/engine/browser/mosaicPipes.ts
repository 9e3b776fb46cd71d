import {
  type BatchableElement,
  type Batcher,
  type BLEND_MODES,
  type Container,
  colorBitGl,
  DefaultBatcher,
  ExtensionType,
  type InstructionSet,
  Matrix,
  type Renderer,
  Texture,
  type TextureSource,
} from 'pixi.js';
import { type Mosaic, type Piece, placeSize, shapeSize } from '../Mosaic';

type MosaicNode = Container & { mosaic: Mosaic };

/** What pixi's batcher takes: tiles that lie in one texture. */
abstract class Batchable implements Piece {
  readonly batcherName = 'default';
  readonly topology = 'triangle-list';
  readonly roundPixels = 0;
  _batcher: Batcher | null = null;
  _textureId = 0;

  texture: Texture;

  constructor(
    readonly mosaic: Mosaic,
    readonly parts: readonly number[],
  ) {
    this.texture = mosaic.tiles[parts[0]].texture;
  }

  get blendMode(): BLEND_MODES {
    return this.mosaic.owner.groupBlendMode;
  }
}

/** The corners of so many quads, as pixi's batcher wants them: two triangles each. */
let corners = new Uint32Array(0);

function cornersOf(quads: number): Uint32Array {
  if (corners.length < quads * 6)
    corners = Uint32Array.from({ length: quads * 12 }, (_, index) => {
      return Math.floor(index / 6) * 4 + [0, 1, 2, 0, 2, 3][index % 6];
    });
  return corners;
}

/** Where pixi's shader finds whether a corner is to lie on a whole pixel (1), ours finds this. */
const glowing = 2;

/**
 * Colours hold their alpha already, so what is drawn without one only adds light. Pixi would draw a fight with its glowing
 * blows in fifty goes, one for each change of the blend mode.
 */
export function teachShader() {
  colorBitGl.vertex!.main += `if (aTextureIdAndRound.x == ${glowing}.) vColor.a = 0.;`;
}

class CardPiece extends Batchable {
  readonly packAsQuad = false;
  readonly indexOffset = 0;
  readonly attributeOffset = 0;
  readonly indexSize = this.parts.length * 6;
  readonly attributeSize = this.parts.length * 4;
  readonly indices = cornersOf(this.parts.length);

  /**
   * Writes four corners a tile: place in the render group, place in the texture, colour, and which texture. What cannot be
   * seen covers nothing.
   */
  pack(floats: Float32Array, words: Uint32Array, start: number, textureId: number) {
    const { owner, places, shapes, tiles } = this.mosaic;
    const { a, b, c, d, tx, ty } = owner.groupTransform;
    const { groupColor } = owner;
    const opacity = owner.groupAlpha * 255;
    let at = start;
    for (let index = 0; index < this.parts.length; index++) {
      const part = this.parts[index];
      const place = part * placeSize;
      const alpha = places[place + 6];
      if (!alpha) {
        for (const end = at + 24; at < end; at++) floats[at] = 0;
        continue;
      }
      const textureWord = (textureId << 16) | (tiles[part].glows ? glowing : 0);
      const shape = part * shapeSize;
      const left = shapes[shape];
      const top = shapes[shape + 1];
      const width = shapes[shape + 2] - left;
      const height = shapes[shape + 3] - top;
      const ownA = places[place];
      const ownB = places[place + 1];
      const ownC = places[place + 2];
      const ownD = places[place + 3];
      const ownX = places[place + 4];
      const ownY = places[place + 5];
      const acrossX = a * ownA + c * ownB;
      const acrossY = b * ownA + d * ownB;
      const downX = a * ownC + c * ownD;
      const downY = b * ownC + d * ownD;
      const x = a * ownX + c * ownY + tx + acrossX * left + downX * top;
      const y = b * ownX + d * ownY + ty + acrossY * left + downY * top;
      const rightX = acrossX * width;
      const rightY = acrossY * width;
      const lowX = downX * height;
      const lowY = downY * height;
      const colour = groupColor + ((opacity * alpha) << 24);
      floats[at] = x;
      floats[at + 1] = y;
      floats[at + 2] = shapes[shape + 4];
      floats[at + 3] = shapes[shape + 5];
      words[at + 4] = colour;
      words[at + 5] = textureWord;
      floats[at + 6] = x + rightX;
      floats[at + 7] = y + rightY;
      floats[at + 8] = shapes[shape + 6];
      floats[at + 9] = shapes[shape + 7];
      words[at + 10] = colour;
      words[at + 11] = textureWord;
      floats[at + 12] = x + rightX + lowX;
      floats[at + 13] = y + rightY + lowY;
      floats[at + 14] = shapes[shape + 8];
      floats[at + 15] = shapes[shape + 9];
      words[at + 16] = colour;
      words[at + 17] = textureWord;
      floats[at + 18] = x + lowX;
      floats[at + 19] = y + lowY;
      floats[at + 20] = shapes[shape + 10];
      floats[at + 21] = shapes[shape + 11];
      words[at + 22] = colour;
      words[at + 23] = textureWord;
      at += 24;
    }
  }
}

/** The canvas draws one picture after the other. */
class CanvasPiece extends Batchable {
  readonly packAsQuad = true;
  readonly indexSize = 6;
  readonly attributeSize = 4;
  readonly transform = new Matrix();
  readonly bounds = { minX: 0, minY: 0, maxX: 0, maxY: 0 };
  color = 0;

  override get blendMode(): BLEND_MODES {
    return this.mosaic.tiles[this.parts[0]].glows ? 'add' : super.blendMode;
  }

  place() {
    const { owner, places, tiles } = this.mosaic;
    const [part] = this.parts;
    const [a, b, c, d, x, y, alpha] = places.subarray(part * placeSize, (part + 1) * placeSize);
    this.transform.set(a, b, c, d, x, y).prepend(owner.groupTransform);
    this.color = owner.groupColor + ((owner.groupAlpha * alpha * 255) << 24);
    const { texture, left: minX, top: minY, right: maxX, bottom: maxY } = tiles[part];
    this.texture = texture; // another one of the same page
    Object.assign(this.bounds, { minX, minY, maxX, maxY });
  }
}

abstract class MosaicPipe<P extends Batchable> {
  constructor(private readonly renderer: Renderer) {}

  protected abstract cut(mosaic: Mosaic): P[];
  protected prepare(_piece: P) {}

  addRenderable({ mosaic }: MosaicNode, instructions: InstructionSet) {
    const { batch } = this.renderer.renderPipes;
    mosaic.pieces ??= this.cut(mosaic);
    for (const piece of mosaic.pieces as P[]) {
      this.prepare(piece);
      batch.addToBatch(piece as unknown as BatchableElement, instructions);
    }
  }

  updateRenderable({ mosaic }: MosaicNode) {
    for (const piece of (mosaic.pieces ?? []) as P[]) {
      this.prepare(piece);
      piece._batcher!.updateElement(piece as unknown as BatchableElement);
    }
  }

  /** A mosaic tells by itself when its pieces change. */
  validateRenderable(): boolean {
    return false;
  }

  destroy() {}
}

const shownTiles = ({ tiles }: Mosaic) => [...tiles.keys()].filter(index => tiles[index].texture !== Texture.EMPTY);

export class CardMosaicPipe extends MosaicPipe<CardPiece> {
  static extension = { type: ExtensionType.WebGLPipes, name: 'mosaic' };

  protected cut(mosaic: Mosaic): CardPiece[] {
    const runs: number[][] = [];
    let before: TextureSource | null = null;
    for (const index of shownTiles(mosaic)) {
      const { source } = mosaic.tiles[index].texture;
      if (source === before) runs[runs.length - 1].push(index);
      else runs.push([index]);
      before = source;
    }
    return runs.map(run => new CardPiece(mosaic, run));
  }
}

export class CanvasMosaicPipe extends MosaicPipe<CanvasPiece> {
  static extension = { type: ExtensionType.CanvasPipes, name: 'mosaic' };

  protected cut(mosaic: Mosaic): CanvasPiece[] {
    return shownTiles(mosaic).map(index => new CanvasPiece(mosaic, [index]));
  }

  protected override prepare(piece: CanvasPiece) {
    piece.place();
  }
}

/** Pixi's batcher knows pictures and meshes; it lets a mosaic write its corners itself. */
export function teachBatcher() {
  const { prototype } = DefaultBatcher;
  const { packAttributes } = prototype;
  prototype.packAttributes = function (element, floats, words, index, textureId) {
    if (element instanceof CardPiece) element.pack(floats, words, index, textureId);
    else packAttributes.call(this, element, floats, words, index, textureId);
  };
}
