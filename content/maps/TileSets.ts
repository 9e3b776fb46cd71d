import type { TiledTile, TiledTileSet } from '../../src/world/map/TiledFile';
import { groundLayers } from './Ground';
import type { Picture } from './props';

/** Marks on the map carry these numbers at most. */
const markCount = 200;
const regionCount = 50;

interface Listed {
  source: string;
  count: number;
}

const numbered = (name: string, count: number, image: string): TiledTileSet => ({
  name,
  tiles: Array.from({ length: count }, (_, id) => ({
    id,
    image,
    properties: [{ name: 'refId', type: 'int', value: id + 1 }],
  })),
});

/** What all maps draw with: the tile sets, their files beside the maps, and the gids of their tiles. */
export class TileSets {
  /** By path from the maps' folder. Those of the ground come with their pictures. */
  readonly files: Record<string, TiledTileSet> = {};
  private readonly order: Listed[] = [];
  private readonly things: readonly string[];

  constructor(private readonly pictures: Readonly<Record<string, Picture>>) {
    this.things = Object.keys(pictures);
    this.order.push({ source: 'ground/sea.json', count: 1 });
    for (const layer of groundLayers) this.order.push({ source: `ground/${layer}.json`, count: 64 });
    this.add('thing.json', { name: 'thing', tiles: this.things.map((name, id) => this.thingTile(name, id)) });
    this.add('moveValue.json', {
      name: 'moveValue',
      image: 'thing/mark.png',
      tilecount: 4,
      columns: 4,
      tilewidth: 32,
      tileheight: 32,
    });
    this.add('mark.json', numbered('mark', markCount, 'thing/mark.png'));
    this.add('region.json', numbered('region', regionCount, 'thing/mark.png'));
    this.add('cloud.json', {
      name: 'cloud',
      // A cloud covers the place two cells to the right of its own and two up.
      tiles: [1, 2, 3].map((number, id) => ({
        id,
        image: `thing/fog${number}.png`,
        properties: [
          { name: 'offsetX', type: 'int', value: 80 - 216 },
          { name: 'offsetY', type: 'int', value: -48 - 168 },
        ],
      })),
    });
  }

  private thingTile(name: string, id: number): TiledTile {
    const { image, width, height, refId } = this.pictures[name];
    return {
      id,
      image,
      imagewidth: width,
      imageheight: height,
      properties: refId ? [{ name: 'refId', type: 'int', value: refId }] : undefined,
    };
  }

  private add(source: string, tileSet: TiledTileSet) {
    this.files[source] = tileSet;
    this.order.push({ source, count: tileSet.tilecount ?? (tileSet.tiles as unknown[]).length });
  }

  /** As a map's file lists them. */
  get references(): { firstgid: number; source: string }[] {
    return this.order.map(({ source }) => ({ firstgid: this.firstOf(source), source }));
  }

  private firstOf(source: string): number {
    let gid = 1;
    for (const each of this.order) {
      if (each.source === source) return gid;
      gid += each.count;
    }
    throw new Error(`There is no tile set ${source}`);
  }

  get sea(): number {
    return this.firstOf('ground/sea.json');
  }

  ground = (layer: string, tile: number) => (tile < 0 ? 0 : this.firstOf(`ground/${layer}.json`) + tile);
  thing = (name: string) => this.firstOf('thing.json') + this.things.indexOf(name);
  moveValue = (value: number) => this.firstOf('moveValue.json') + value;
  mark = (number: number) => this.firstOf('mark.json') + number - 1;
  region = (number: number) => (number ? this.firstOf('region.json') + number - 1 : 0);
  cloud = (number: number) => this.firstOf('cloud.json') + (number % 3);
}
