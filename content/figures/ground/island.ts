// Pictures to judge the ground by: a small island with everything on it, and all props side by side.
import { readFile } from 'node:fs/promises';
import sharp from 'sharp';
import { embed, svg } from '../drawing';
import { paintPart } from '../figure/Part';
import { still } from '../figure/still';
import { figures } from '../figures';
import { layers, tileSize } from './layers';
import { propPart, props } from './props';
import { tilePlace, writeGround } from './tiles';

const [width, height] = [720, 1280];
const folder = 'generated/sheets';

/** Above 0 inside a round spot, 1 in its middle. */
const spot = (x: number, y: number, middle: [number, number], reach: [number, number]) =>
  1 - Math.hypot((x - middle[0]) / reach[0], (y - middle[1]) / reach[1]);

const land = (x: number, y: number) =>
  Math.max(
    spot(x, y, [5.2, 9.2], [6.2, 6]) + 0.06 * Math.sin(x * 1.3 + y * 0.8),
    spot(x, y, [0.3, 4.6], [1.7, 1.4]),
    spot(x, y, [10.6, 15.6], [2.4, 2]),
  );

/** Which corners of the grid a layer covers. */
const covers: Record<string, (x: number, y: number) => boolean> = {
  shallow: (x, y) => land(x, y) > -0.12,
  sand: (x, y) => land(x, y) > 0.12,
  grass: (x, y) => land(x, y) > 0.33,
  cliff: (x, y) => spot(x, y, [3.4, 7.2], [1.9, 1.4]) > 0.2,
  stone: (x, y) => land(x, y) > 0.3 && Math.abs(x - 6.6 - 0.8 * Math.sin(y * 0.8)) < 0.7 && y > 6,
  pier: (x, y) => (x === 7 || x === 8) && y > 2 && y < 7,
};

async function paintGround(): Promise<Buffer> {
  await writeGround(folder);
  const sheet = (name: string) => readFile(`${folder}/res/map/ground/${name}.webp`);
  const tiles: { input: Buffer; left: number; top: number; tile?: boolean }[] = [
    { input: await sheet('sea'), tile: true, left: 0, top: 0 },
  ];
  for (const name of Object.keys(layers)) {
    const picture = await sharp(await sheet(name))
      .png()
      .toBuffer();
    for (let y = 0; y < height / tileSize; y++)
      for (let x = 0; x < width / tileSize; x++) {
        const corner = (right: number, down: number) => Number(covers[name](x + right, y + down));
        const mask = corner(0, 0) + 2 * corner(1, 0) + 4 * corner(0, 1) + 8 * corner(1, 1);
        if (!mask) continue;
        const input = await sharp(picture)
          .extract({ ...tilePlace(mask + 16 * ((x * 7 + y * 13) % 4)), width: tileSize, height: tileSize })
          .toBuffer();
        tiles.push({ input, left: x * tileSize, top: y * tileSize });
      }
  }
  const whole = { width: 768, height: 1280, channels: 4 as const, background: '#1477b8' };
  return sharp(await sharp({ create: whole }).composite(tiles).png().toBuffer())
    .extract({ left: 0, top: 0, width, height })
    .png()
    .toBuffer();
}

type Thing = [path: string, x: number, y: number, animation?: string, moment?: number, mirrored?: boolean];

const scene: Thing[] = [
  ['palm1', 96, 520],
  ['palm2', 560, 470],
  ['palm3', 40, 350],
  ['palm2', 690, 1060],
  ['hut1', 400, 560],
  ['hut3', 160, 620],
  ['rock1', 640, 720],
  ['rock2', 110, 880],
  ['barrels', 300, 600],
  ['crates', 560, 620],
  ['shipLeft', 560, 250],
  ['flowerRed', 250, 700],
  ['flowerWhite', 500, 960],
  ['sunflower', 110, 700],
  ['bush', 580, 850],
  ['shell', 200, 1000],
  ['coral', 600, 1130],
  ['lantern', 430, 700],
  ['fence', 230, 860],
  ['canoe', 110, 1110],
  ['hero/beilu', 400, 800, 'attack', 0.42, true],
  ['hero/luosha', 250, 780, 'move', 0.2, true],
  ['hero/tiemao', 300, 900, 'idle', 0, true],
  ['hero/xingzhi', 170, 860, 'skill1', 0.4, true],
  ['hero/xiaodouzi', 230, 960, 'move', 0.6, true],
  ['pet/yingwu', 330, 760, 'idle', 0.3],
  ['monster/xie', 500, 800, 'attack', 0.4],
  ['monster/xie', 560, 900, 'idle'],
  ['monster/zhangyu', 440, 930, 'move', 0.3],
  ['monster/kulou', 520, 730, 'move', 0.4],
  ['map/baoxiang', 350, 1010, 'open', 0.6],
  ['npc/cunzhang', 480, 620, 'idle'],
  ['scene/dolphin', 130, 180, 'idle', 0.24],
];

export async function drawIsland(): Promise<string> {
  const all = await props();
  const shapes = [...scene]
    .sort(([, , a], [, , b]) => a - b)
    .map(async ([path, x, y, animation, moment, mirrored]) => {
      if (!path.includes('/')) {
        const part = propPart(all[path]);
        return `<g transform="translate(${x} ${y})">${embed(await paintPart(part), ...part.box)}</g>`;
      }
      return `<g transform="translate(${x} ${y}) scale(${mirrored ? -0.9 : 0.9} .9)">${await still(await figures[path](), animation, moment)}</g>`;
    });
  return svg(width, height, embed(await paintGround(), 0, 0, width, height) + (await Promise.all(shapes)).join(''));
}

export async function drawProps(): Promise<string> {
  let [x, y] = [0, 250];
  const shapes: string[] = [];
  for (const [name, prop] of Object.entries(await props())) {
    const part = propPart(prop);
    const room = part.box[2] + 16;
    if (x + room > 1500) [x, y] = [0, y + 250];
    shapes.push(
      `<g transform="translate(${x + room / 2} ${y})">${embed(await paintPart(part), ...part.box)}<text y="20" text-anchor="middle" font-size="12" font-family="sans-serif">${name}</text></g>`,
    );
    x += room;
  }
  return svg(1500, y + 30, `<rect width="1500" height="${y + 30}" fill="#7cc24a"/>${shapes.join('')}`);
}
