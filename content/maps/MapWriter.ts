import { deflateSync } from 'node:zlib';
import { ELayerName, ETileProperty, TiledLayerType } from '../../src/world/map/mapEnums';
import type { TiledLayer, TiledMapFile, TiledObject } from '../../src/world/map/TiledFile';
import type { Piece } from './archipelagos';
import { Ground, groundLayers } from './Ground';
import type { Archipelago, Island } from './Island';
import { cell, type Placed, Plants, tile } from './Plants';
import type { Picture } from './props';
import { join, nowhere, round, type Shape, without } from './shapes';
import type { TileSets } from './TileSets';
import { Ways } from './Ways';

/** So far around somebody there is peace, in tiles: whoever stands before him does not run off to fight. */
const peace = 2;
/** But not so far around a herd: whoever goes for one of it would stand idle beside it. */
const herdGround = 1.5;

/** The client draws each monster's place up to 11 times, until it is free: on a smaller share some would stay away. */
const leastRoom = 0.4;
/** Pictures have a free edge below the foot. */
const edge = 8;

/** Nobody fights or gathers there. */
const peaceOn = ({ safe = nowhere, people, monsters }: Island): Shape =>
  without(
    join(nowhere, safe, ...Object.values(people).map(([x, y]) => round(x, y, peace))),
    ...Object.values(monsters).map(({ at: [x, y], radius = 1 }) => round(x, y, radius + herdGround)),
  );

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
    const [{ island, left, top }] = archipelago.islands;
    this.ways.closeAllBut((left + island.start[0]) * tile, (top + island.start[1]) * tile);
    this.checkPlaces(archipelago);
    if (archipelago.lanes) this.ways.openLanes(archipelago.lanes);
  }

  /** Stops the build at whatever one shall gather, open, fight or talk to, and cannot. */
  private checkPlaces({ islands }: Archipelago) {
    const { ways, pictures } = this;
    const finds = this.placed.filter(({ prop }) => pictures[prop].refId);
    for (const { island, left, top } of islands) {
      const fail = (fault: string) => {
        throw new Error(`${island.file}: ${fault}`);
      };
      const mustLeadTo = (name: string, [x, y]: readonly [x: number, y: number]) => {
        if (!ways.isOpen((left + x) * tile, (top + y) * tile)) fail(`nobody can come to ${name}`);
      };
      const awayFromLand = ([x, y]: readonly [x: number, y: number]) => {
        const { column, row } = ways.nearest((left + x) * tile, (top + y) * tile);
        return Math.hypot((column + 0.5) / 2 - left - x, (row + 0.5) / 2 - top - y);
      };
      mustLeadTo('its start', island.start);
      for (const place of island.chests ?? []) mustLeadTo(`the chest at ${place.join(', ')}`, place);
      const isPeaceful = peaceOn(island);
      for (const { prop, x, y } of finds) {
        if (this.ground.islandAt(x / tile, y / tile)?.island !== island) continue;
        const place = [x / tile - left, y / tile - top] as const;
        const name = `the ${prop} at ${place.map(at => at.toFixed(1)).join(', ')}`;
        // To the client a thing stands `edge` lower, and what stands in a wall is not there to be gathered.
        if (!ways.isOpen(x, y + edge)) fail(`nobody can come to ${name}`);
        if (isPeaceful(...place) > 0) fail(`nobody gathers ${name}: there is peace`);
      }
      // Tasks lead to the place that the table names.
      for (const place of Object.values(island.people))
        if (awayFromLand(place) > 1) fail(`nobody can stand at ${place.join(', ')}`);
      for (const { kind, at, radius = 1 } of Object.values(island.monsters)) {
        const { column, row } = ways.nearest((left + at[0]) * tile, (top + at[1]) * tile);
        const share = ways.openShare(column * cell, row * cell, radius * tile);
        if (awayFromLand(at) > radius + 1 || share < leastRoom) fail(`${kind} has no room`);
      }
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
    const safe = peaceOn(island);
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
