import type { MapData } from '../MapData';

/** The margins that are drawn beyond the window, in pixels. */
export interface Padding {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

/** What a renderer needs of its map view. Cells outside the map are ignored there. */
export interface CellView {
  readonly mapData: MapData;
  readonly paddingRect: Padding;
  showGrid(col: number, row: number): void;
  hideGrid(col: number, row: number): void;
}

/** Tells a map view which cells come into the window and which leave it. */
export abstract class TiledRender {
  constructor(readonly view: CellView) {}

  /** The window in the map's own pixels. */
  abstract draw(x: number, y: number, width: number, height: number): void;

  /** Forgets what was shown. */
  abstract clear(): void;
}
