import { CellPixel } from '#frame/settings/ClientConst';
import { single } from '#mvc/instances';
import { ETileProperty } from '../map/mapEnums';
import { surroundings } from '../map/surroundings';
import { type CellPath, PathFinder } from './PathFinder';
import type { SceneCell, SceneCells } from './SceneCell';

interface Point {
  x: number;
  y: number;
}

/** How far beside its two ends a way may lead, in cells. */
const [marginX, marginY] = [11, 22];

/** The ground of the scene group on which the squad walks: what each cell says, and ways over it. */
export class MapGroupData {
  /** Widens the search for a while: 2 when somebody is stuck. */
  findPathMult = 1;
  private cells: SceneCells = [];
  private finder: PathFinder | null = null;
  private group = 0;

  static get it(): MapGroupData {
    return single(MapGroupData);
  }

  get numColumnsTile(): number {
    return this.finder?.columns ?? 0;
  }

  get numRowsTile(): number {
    return this.finder?.rows ?? 0;
  }

  /** Once for each group that is entered. An empty table takes the size given. */
  initData(group: number, cells: SceneCells, columns = 0, rows = 0) {
    if (group === this.group && this.finder) return;
    this.clear();
    this.group = group;
    this.cells = cells;
    const height = cells.reduce((most, column) => Math.max(most, column?.length ?? 0), 0);
    const isEmpty = !cells.length || !height;
    this.finder = new PathFinder(isEmpty ? columns : cells.length, isEmpty ? rows : height);
    cells.forEach((column, x) => {
      column?.forEach((cell, y) => {
        if (cell?.b === ETileProperty.red) this.finder!.setWalkable(x, y, false);
      });
    });
  }

  clear() {
    this.cells = [];
    this.finder = null;
    this.group = 0;
  }

  // ---- ways; cells are column and row

  findPath(start: Point, end: Point): Point[] {
    return this.search(start, end, 0);
  }

  /** Only near the two ends: far cheaper, and figures do not walk round half an island. */
  findPathPart(start: Point, end: Point): Point[] {
    return this.search(start, end, this.findPathMult);
  }

  private search(start: Point, end: Point, reach: number): Point[] {
    const { finder } = this;
    if (!finder) return [];
    const window = reach
      ? {
          left: Math.max(0, Math.min(start.x, end.x) - marginX * reach),
          top: Math.max(0, Math.min(start.y, end.y) - marginY * reach),
          right: Math.min(finder.columns, Math.max(start.x, end.x) + marginX * reach),
          bottom: Math.min(finder.rows, Math.max(start.y, end.y) + marginY * reach),
        }
      : undefined;
    return pointsOf(finder.smooth(finder.find(start.x, start.y, end.x, end.y, window)));
  }

  /** Points to walk to one after another, the last the goal itself. Empty within one cell and where no way leads. */
  findPathPoint(from: Point, to: Point, windowed: boolean): Point[] {
    const [start, end] = [from, to].map(({ x, y }) => this.getTilePositionByMapPos(x, y));
    const cells = windowed ? this.findPathPart(start, end) : this.findPath(start, end);
    if (cells.length < 2) return [];
    return [...cells.slice(1, -1).map(({ x, y }) => this.getMapPositionByTilePos(x, y, true)), { x: to.x, y: to.y }];
  }

  // ---- cells and pixels

  getTilePositionByMapPos(x: number, y: number): Point {
    return { x: Math.floor(x / CellPixel), y: Math.floor(y / CellPixel) };
  }

  getMapPositionByTilePos(column: number, row: number, centre = false, out: Point = { x: 0, y: 0 }): Point {
    const shift = centre ? CellPixel / 2 : 0;
    out.x = column * CellPixel + shift;
    out.y = row * CellPixel + shift;
    return out;
  }

  // ---- what cells say

  getTData(column: number, row: number): SceneCell | undefined {
    return this.cells[column]?.[row];
  }

  /** Also true outside the ground. */
  isMovable(column: number, row: number): boolean {
    return this.getTData(column, row)?.b !== ETileProperty.red;
  }

  isMovableXy(x: number, y: number, withEdge = true, checkRegion = false): boolean {
    const column = Math.floor(x / CellPixel);
    const row = Math.floor(y / CellPixel);
    if (checkRegion && !this.isRegionUnlock(column, row)) return false;
    return this.isMovable(column, row) || (withEdge && this.isMovablePos(column, row, x, y));
  }

  /** One may step into a blocked cell as far as its middle, where the three cells at that side are free. */
  isMovablePos(column: number, row: number, x: number, y: number): boolean {
    const right = x - (column * CellPixel + CellPixel / 2);
    const down = y - (row * CellPixel + CellPixel / 2);
    return (
      (down > right && this.isCornerFree(column, row, -1, 1)) ||
      (down > -right && this.isCornerFree(column, row, 1, 1)) ||
      (down < -right && this.isCornerFree(column, row, -1, -1)) ||
      (down < right && this.isCornerFree(column, row, 1, -1))
    );
  }

  private isCornerFree(column: number, row: number, across: number, down: number): boolean {
    return (
      this.isFreeInside(column + across, row) &&
      this.isFreeInside(column + across, row + down) &&
      this.isFreeInside(column, row + down)
    );
  }

  private isFreeInside(column: number, row: number): boolean {
    return this.checkOutSide1(column, row) && this.isMovable(column, row);
  }

  /** The middle of the nearest free cell: the point's own, or one right beside it. */
  freePlaceAt({ x, y }: Point): Point | null {
    const { x: column, y: row } = this.getTilePositionByMapPos(x, y);
    const around = [-1, 0, 1].flatMap(across => [-1, 0, 1].map(down => [column + across, row + down] as const));
    const places = around
      .filter(cell => this.isFreeInside(...cell))
      .map(cell => this.getMapPositionByTilePos(...cell, true));
    const distance = (place: Point) => Math.hypot(place.x - x, place.y - y);
    return places.sort((one, other) => distance(one) - distance(other))[0] ?? null;
  }

  isSafeArea(column: number, row: number): boolean {
    return this.getTData(column, row)?.a === ETileProperty.green;
  }

  isShield(column: number, row: number): boolean {
    return this.getTData(column, row)?.b === ETileProperty.translucent;
  }

  /** True inside the ground. */
  checkOutSide({ x, y }: Point): boolean {
    return this.checkOutSide1(x, y);
  }

  checkOutSide1(column: number, row: number): boolean {
    return !!this.finder?.isInside(column, row);
  }

  /** Nobody meets what lives there before it clears. */
  isFoggy(x: number, y: number): boolean {
    return !this.isRegionUnlock(Math.floor(x / CellPixel), Math.floor(y / CellPixel));
  }

  isRegionUnlock(column: number, row: number): boolean {
    const cell = this.getTData(column, row);
    return !cell?.r || surroundings.isRegionUnlock(cell.r, cell.s);
  }
}

function pointsOf(path: CellPath): Point[] {
  const points: Point[] = [];
  for (let index = 0; index < path.length; index += 2) points.push({ x: path[index], y: path[index + 1] });
  return points;
}
