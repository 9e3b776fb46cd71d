import { deflateSync } from 'node:zlib';
import { ELayerName, ETileProperty, TiledLayerType } from '../../src/world/map/mapEnums';
import type { TiledLayer, TiledMapFile, TiledObject } from '../../src/world/map/TiledFile';
import type { Piece } from './archipelagos';
import { Ground, groundLayers } from './Ground';
import type { Archipelago } from './Island';
import { cell, type Placed, Plants, tile } from './Plants';
import type { Picture } from './props';
import { join, nowhere, round, without } from './shapes';
import type { TileSets } from './TileSets';
import { Ways } from './Ways';

/** So far around somebody there is peace, in tiles: whoever stands before him does not run off to fight. */
const peace = 2;
/** But not so far around a herd: whoever goes for one of it would stand idle beside it. */
const herdGround = 1.5;

/** Cells between two clouds of fog, and cells that the picture of the sea covers. */
const fogStep = { across: 7, down: 5 };
/** The fog begins so many cells behind the line where the squad is stopped: nearer clouds would hide everybody there. */
const stature = 8;
const seaStep = 8;

/** Cuts an archipelago into the maps of its scenes. */
export class MapWriter {
  readonly ground: Ground;
  readonly ways: Ways;
  readonly placed: readonly Placed[];

  constructor(
    archipelago: Archipelago,
    private readonly pictures: Readonly<Record<string, Picture>>,
    private readonly tileSets: TileSets,
  ) {
    this.ground = new Ground(archipelago);
    this.placed = new Plants(this.ground, pictures, archipelago).placed;
    this.ways = new Ways(this.ground, this.placed, pictures);
    const starts = archipelago.islands.map(({ island: { start, file }, left, top }) => ({
      file,
      x: (left + start[0]) * tile,
      y: (top + start[1]) * tile,
    }));
    this.ways.closeAllBut(starts[0].x, starts[0].y);
    if (archipelago.lanes) this.ways.openLanes(archipelago.lanes);
    const isOpen = (x: number, y: number) =>
      this.ways.at(Math.floor(x / cell), Math.floor(y / cell)) !== ETileProperty.red;
    for (const { file, x, y } of starts) if (!isOpen(x, y)) throw new Error(`${file}: nobody can come to its start`);
    for (const { island, left, top } of archipelago.islands) {
      for (const [x, y] of island.chests ?? [])
        if (!isOpen((left + x) * tile, (top + y) * tile))
          throw new Error(`${island.file}: nobody can come to the chest at ${x}, ${y}`);
      const awayFromLand = ([x, y]: readonly [x: number, y: number]) => {
        const { column, row } = this.ways.nearest((left + x) * tile, (top + y) * tile);
        return Math.hypot((column + 0.5) / 2 - left - x, (row + 0.5) / 2 - top - y);
      };
      // Tasks lead to the place that the table names.
      for (const place of Object.values(island.people))
        if (awayFromLand(place) > 1) throw new Error(`${island.file}: nobody can stand at ${place.join(', ')}`);
      for (const { kind, at, radius = 1 } of Object.values(island.monsters))
        if (awayFromLand(at) > radius + 1) throw new Error(`${island.file}: ${kind} has no room`);
    }
  }

  write(piece: Piece): TiledMapFile {
    const { columns, rows } = piece;
    return {
      orientation: 'orthogonal',
      width: (columns * tile) / cell,
      height: (rows * tile) / cell,
      tilewidth: cell,
      tileheight: cell,
      layers: this.layersOf(piece),
      tilesets: this.tileSets.references,
    };
  }

  private layersOf(piece: Piece): TiledLayer[] {
    const { island, insetX, insetY } = piece;
    const { tileSets, ground, ways } = this;
    const [left, top] = [piece.left * 2, piece.top * 2];
    const regionOf = (column: number, row: number) =>
      Number(
        Object.entries(island.regions ?? {}).find(
          ([, shape]) => shape((column + 0.5) / 2 - insetX, (row + 0.5) / 2 - insetY) > 0,
        )?.[0] ?? 0,
      );
    const isFoggy = (column: number, row: number) => regionOf(column, row) && regionOf(column, row + stature);
    const marks = (places: Readonly<Record<number, { at: readonly [number, number] }>>) => {
      const gids = new Map<string, number>();
      for (const [number, { at }] of Object.entries(places)) {
        const { column, row } = ways.nearest((at[0] + insetX + piece.left) * tile, (at[1] + insetY + piece.top) * tile);
        gids.set(`${column - left} ${row - top}`, tileSets.mark(Number(number)));
      }
      return (column: number, row: number) => gids.get(`${column} ${row}`) ?? 0;
    };
    const people = Object.fromEntries(Object.entries(island.people).map(([number, at]) => [number, { at }]));
    const safe = without(
      join(nowhere, island.safe ?? nowhere, ...Object.values(island.people).map(([x, y]) => round(x, y, peace))),
      ...Object.values(island.monsters).map(({ at: [x, y], radius = 1 }) => round(x, y, radius + herdGround)),
    );
    const isEven = (column: number, row: number) => !(column % 2 || row % 2);
    return [
      this.layer(piece, ELayerName.bg, (column, row) => (column % seaStep || row % seaStep ? 0 : tileSets.sea)),
      ...groundLayers.map(name =>
        this.layer(piece, name, (column, row) =>
          isEven(column, row) ? tileSets.ground(name, ground.tileAt(name, (column + left) / 2, (row + top) / 2)) : 0,
        ),
      ),
      { name: ELayerName.building, type: TiledLayerType.Object, visible: true, objects: this.objectsOf(piece) },
      this.layer(piece, ELayerName.barrier, (column, row) => tileSets.moveValue(ways.at(column + left, row + top))),
      this.layer(piece, ELayerName.area, (column, row) =>
        safe((column + 0.5) / 2 - insetX, (row + 0.5) / 2 - insetY) > 0 ? tileSets.moveValue(ETileProperty.green) : 0,
      ),
      this.layer(piece, ELayerName.region, (column, row) => tileSets.region(regionOf(column, row))),
      this.layer(piece, ELayerName.cloud, (column, row) =>
        column % fogStep.across || row % fogStep.down || !isFoggy(column + 2, row - 2)
          ? 0
          : tileSets.cloud(column + row * 2),
      ),
      this.layer(piece, ELayerName.monster, marks(island.monsters)),
      this.layer(piece, ELayerName.npc, marks(people)),
    ];
  }

  /** Only the island's own cells are filled: each cell of the world belongs to one map. */
  private layer(
    { island, columns, rows, insetX, insetY }: Piece,
    name: string,
    gidAt: (column: number, row: number) => number,
  ): TiledLayer {
    const data = new Uint32Array(columns * rows * 4);
    for (let row = insetY * 2; row < (insetY + island.height) * 2; row++)
      for (let column = insetX * 2; column < (insetX + island.width) * 2; column++)
        data[row * columns * 2 + column] = gidAt(column, row);
    const packed = deflateSync(Buffer.from(data.buffer), { level: 9 }).toString('base64');
    return { name, type: TiledLayerType.Tile, visible: true, compression: 'zlib', data: packed };
  }

  private objectsOf({ island, left, top, insetX, insetY }: Piece): TiledObject[] {
    const [fromX, fromY] = [(left + insetX) * tile, (top + insetY) * tile];
    return this.placed
      .filter(
        ({ x, y }) => x >= fromX && y >= fromY && x < fromX + island.width * tile && y < fromY + island.height * tile,
      )
      .sort((one, other) => one.y - other.y)
      .map(({ prop, x, y }) => {
        const { width, height } = this.pictures[prop];
        return {
          gid: this.tileSets.thing(prop),
          x: x - width / 2 - left * tile,
          y: y + edge - top * tile,
          width,
          height,
        };
      });
  }
}

/** Pictures have a free edge below the foot. */
const edge = 8;
