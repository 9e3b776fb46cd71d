import { NineSliceSprite, type Texture, TilingSprite } from 'pixi.js';
import type { Slice } from '../load/formats';
import { type Look, paintedTexture } from '../load/looks';
import { sheetOf, sheets } from '../load/pictures';
import type { Item } from '../load/Shared';
import type { Sheet } from '../load/Sheet';
import { PictureNode } from '../PictureNode';
import { registerClass } from '../scene/registry';
import { HollowSlices } from './HollowSlices';

type Drawing = NineSliceSprite | TilingSprite | HollowSlices;

/**
 * A picture by its path, or by a data address. Without a size of its own it takes the picture's. Stretched, its edges
 * keep their form if the picture, or `slice`, says which. Emits 'loaded' when the picture is there, and 'failed'.
 * `tint`, `alpha` and `blendMode` ('add') colour it.
 */
export class Image extends PictureNode {
  private path = '';
  /** Hold the picture that is drawn, and the one that is awaited. */
  private sheet: Item<Sheet> | null = null;
  private coming: Item<Sheet> | null = null;
  private edges = '';
  private painting: Look | '' = '';
  private picture: Texture | null = null;
  /** For pictures that are more than stretched; others the node draws itself. */
  private drawing: Drawing | null = null;
  private repeats = false;
  private empty = false;

  /** The picture's path; empty shows nothing. The old picture stays until the new one is there. */
  get skin(): string {
    return this.path;
  }

  set skin(path: string) {
    path ??= '';
    if (path === this.path || this.destroyed) return;
    this.path = path;
    if (this.coming) sheets.letGo(this.coming);
    this.coming = path ? sheets.hold(sheetOf(path)) : null;
    const picture = this.coming?.thing?.texture(path);
    if (picture) this.arrive(picture);
    else if (this.coming) void this.load(this.coming);
    else this.show(null);
  }

  private async load(sheet: Item<Sheet>) {
    await sheet.loading;
    if (sheet === this.coming) this.arrive(sheet.thing?.texture(this.path) ?? null);
  }

  private arrive(picture: Texture | null) {
    this.show(picture);
    this.emit(picture ? 'loaded' : 'failed');
  }

  /** Left, top, right and bottom edge as "4,4,4,4"; empty for what the picture says itself. */
  get slice(): string {
    return this.edges;
  }

  set slice(edges: string) {
    this.edges = edges ?? '';
    this.draw();
  }

  /** Fills its size with the picture again and again instead of stretching it. */
  get tiled(): boolean {
    return this.repeats;
  }

  set tiled(value: boolean) {
    this.repeats = value;
    this.draw();
  }

  /** Leaves out the middle of a sliced picture: nothing is there, or something lies over it. */
  get hollow(): boolean {
    return this.empty;
  }

  set hollow(value: boolean) {
    this.empty = value;
    this.draw();
  }

  /** Painted over, as by a hit; grey wins. */
  get look(): Look | '' {
    return this.painting;
  }

  set look(look: Look | '') {
    this.painting = look;
    this.draw();
  }

  /** Its picture is still on its way. */
  get isComing(): boolean {
    return !!this.coming;
  }

  /** What is drawn now, for those who cut it or draw it themselves. */
  get texture(): Texture | null {
    return this.picture;
  }

  private show(picture: Texture | null) {
    if (this.sheet) sheets.letGo(this.sheet);
    this.sheet = this.coming;
    this.coming = null;
    const before = this.picture;
    this.picture = picture;
    const resizes = before?.width !== picture?.width || before?.height !== picture?.height;
    if (resizes && !(this.hasOwnWidth && this.hasOwnHeight))
      this.resized(); // draws it as well
    else this.draw();
  }

  protected override onResize() {
    this.draw();
  }

  protected override onGray() {
    this.draw();
  }

  private draw() {
    const { picture } = this;
    if (!picture) return this.drawWhole(null, 0, 0);
    const look = this.looksGray ? 'gray' : this.painting;
    const texture = look ? paintedTexture(picture, look) : picture;
    const { width, height } = this;
    const slice = width === picture.width && height === picture.height ? null : this.sliceOf(picture);
    if (this.repeats) this.drawTiled(texture, width, height);
    else if (slice && this.empty) this.drawHollow(texture, slice, width, height);
    else if (slice) this.drawSliced(texture, slice, width, height);
    else this.drawWhole(texture, width, height);
  }

  private drawWhole(texture: Texture | null, width: number, height: number) {
    this.drawing?.destroy();
    this.drawing = null;
    this.drawTexture(texture, width, height);
  }

  private drawTiled(texture: Texture, width: number, height: number) {
    if (!(this.drawing instanceof TilingSprite)) this.replaceDrawing(new TilingSprite({ texture }));
    const drawing = this.drawing as TilingSprite;
    drawing.texture = texture;
    drawing.setSize(width, height);
    const { tilePosition, tileScale } = drawing;
    [tilePosition.x, tileScale.x] = fitTiles(width, texture.width);
    [tilePosition.y, tileScale.y] = fitTiles(height, texture.height);
  }

  private drawSliced(texture: Texture, [left, top, right, bottom]: Slice, width: number, height: number) {
    if (!(this.drawing instanceof NineSliceSprite)) this.replaceDrawing(new NineSliceSprite(texture));
    const drawing = this.drawing as NineSliceSprite;
    drawing.texture = texture;
    drawing.leftWidth = left;
    drawing.topHeight = top;
    drawing.rightWidth = right;
    drawing.bottomHeight = bottom;
    drawing.setSize(width, height);
  }

  private drawHollow(texture: Texture, slice: Slice, width: number, height: number) {
    if (!(this.drawing instanceof HollowSlices)) this.replaceDrawing(new HollowSlices());
    (this.drawing as HollowSlices).fit(texture, slice, width, height);
  }

  private replaceDrawing(drawing: Drawing) {
    this.drawTexture(null);
    this.drawing?.destroy();
    this.drawing = drawing;
    this.addChildAt(drawing, 0);
  }

  private sliceOf({ defaultBorders }: Texture): Slice | null {
    if (this.edges) {
      const [left = 0, top = left, right = left, bottom = top] = this.edges.split(',').map(Number);
      return [left, top, right, bottom];
    }
    return defaultBorders
      ? [defaultBorders.left, defaultBorders.top, defaultBorders.right, defaultBorders.bottom]
      : null;
  }

  protected override naturalWidth(): number {
    return this.picture?.width ?? 0;
  }

  protected override naturalHeight(): number {
    return this.picture?.height ?? 0;
  }

  protected override bodyWidth(): number {
    return this.width;
  }

  protected override bodyHeight(): number {
    return this.height;
  }

  protected override onDestroy() {
    super.onDestroy();
    if (this.sheet) sheets.letGo(this.sheet);
    if (this.coming) sheets.letGo(this.coming);
    this.sheet = this.coming = null;
  }
}

/** Where one tile fills the length, it begins half a pixel inside, or its far edge would shine through at the near one. */
const fitTiles = (length: number, tile: number) => (length === tile ? [-0.5, (tile + 1) / tile] : [0, 1]);

registerClass('Image', Image);
