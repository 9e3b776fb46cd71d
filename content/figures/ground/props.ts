// What stands on the map and does not move: pictures `res/map/prop/<name>.png` with the tile set
// `res/map/prop.json`.
import { mkdir, writeFile } from 'node:fs/promises';
import { type Picture, writeAtlas } from '../drawing';
import { clay, disc, line, mirrored, shape } from '../figure/clay';
import { colours, darker } from '../figure/colours';
import { cutEmoji, emojiShape, type Part, paintPart } from '../figure/Part';
import { shadow } from '../figure/shadow';
import { shipParts, shipPicture } from '../things/ship';
import { firstApart } from './firstThings';

interface Prop {
  /** Design pixels; a thing stands on the middle of its lower edge. */
  width: number;
  height: number;
  /** Drawn around the middle of its foot. */
  shapes: string;
  /** The width of its shadow; none lies flat or swims. */
  shadow?: number;
}

/** An emoji as a prop; `lift` is the share of empty room below it. */
const sign = async (name: string, size: number, shade = 0.8, lift = 0.07, mirror = false): Promise<Prop> => ({
  width: size,
  height: size,
  shadow: size * shade,
  shapes: await emojiShape(name, size, 0, -size * (0.5 - lift), 0, mirror),
});

/** Without the emoji's own block of water, on a wake like that of the ship. */
const afloat = async (name: string, size: number): Promise<Prop> => ({
  width: size,
  height: size * 0.8,
  shapes: `${await cutEmoji(name, size, 'M0 0H256V194H0Z', 0, -size * 0.27)}<g transform="translate(0 -3) scale(${size / 560} ${size / 480})">${shipParts.wake.shapes}</g>`,
});

const sizes = async (name: string, sign_: string, wanted: number[], shade?: number, lift?: number) =>
  Object.fromEntries(
    await Promise.all(wanted.map(async (size, index) => [`${name}${index + 1}`, await sign(sign_, size, shade, lift)])),
  );

const [wood, timber, light] = ['#b5773d', '#7c4a20', '#d9a062'];

const barrel =
  clay(4, shape('M-21 -48Q0 -54 21 -48Q29 -26 21 -3Q0 4 -21 -3Q-29 -26 -21 -48Z', '#c07a3c')) +
  line('M-8 -49Q-11 -26 -8 0M9 -49Q12 -26 9 0', timber, 1.6, 'opacity=".5"') +
  clay(2, line('M-25 -36Q0 -29 25 -36M-25 -15Q0 -8 25 -15', '#6f7890', 5)) +
  `<ellipse cy="-48" rx="20" ry="5" fill="${light}"/><ellipse cy="-48" rx="15" ry="3.500" fill="#9a5d29"/>`;

const crate =
  clay(4, shape('M-27 -50H27V0H-27Z', wood)) +
  line('M-20 -41V-9M-7 -41V-9M7 -41V-9M20 -41V-9', timber, 1.6, 'opacity=".45"') +
  clay(2, line('M-24 -47H24V-3H-24ZM-21 -44L21 -6', light, 6));

const signpost = (words: string) =>
  clay(2, line('M0 2V-82', timber, 9)) + clay(4, shape('M-40 -80H34L50 -64L34 -48H-40Z', light)) + words;

const fence =
  clay(2, line('M-56 -30H56M-56 -14H56', light, 7)) +
  clay(2, [-46, -16, 16, 46].map(x => shape(`M${x - 6} 2V-40L${x} -48L${x + 6} -40V2Z`, wood)).join(''));

const lantern =
  clay(2, line('M0 2V-84Q0 -96 16 -94', '#5d586a', 7)) +
  disc(18, -74, 26, '#ffe07a', 'opacity=".35"') +
  clay(2, shape('M8 -86H28L32 -64H4Z', '#ffd95a')) +
  clay(1, shape('M6 -92H30V-85H6ZM3 -65H33V-59H3Z', '#5d586a'));

const fountain =
  clay(4, `<ellipse cy="-14" rx="72" ry="30" fill="#b9c0d0"/><ellipse cy="-22" rx="70" ry="28" fill="#dfe4ee"/>`) +
  `<ellipse cy="-22" rx="58" ry="21" fill="#5cc9f7"/><ellipse cy="-24" rx="40" ry="12" fill="#9fe6ff"/>` +
  clay(4, shape('M-9 -24L-6 -62H6L9 -24ZM-28 -70H28Q22 -54 0 -54Q-22 -54 -28 -70Z', '#cfd5e2')) +
  line('M0 -70V-88M0 -84Q-20 -90 -30 -66M0 -84Q20 -90 30 -66', '#c8f2ff', 5);

const cannon =
  clay(4, shape('M-50 -46L22 -30Q30 -18 22 -6L-8 -8L-50 -20Q-58 -32 -50 -46Z', '#4a4360')) +
  clay(2, line('M-49 -46L-50 -20M-20 -40L-22 -14', colours.gold, 5)) +
  clay(4, disc(4, -12, 15, wood)) +
  clay(1, disc(4, -12, 5, colours.gold));

const wreck =
  clay(8, shape('M-96 -30Q-40 -60 24 -34L60 -58L84 -6Q40 10 -30 4Q-84 0 -96 -30Z', '#9a6232')) +
  line('M-88 -20Q-20 -40 50 -18M-70 -4Q-10 -18 60 -2', timber, 2.5, 'opacity=".5"') +
  shape('M-30 -30L-8 -34L2 -14L-20 -8Z', '#3a2430') +
  clay(2, line('M10 -30L30 -104', wood, 9)) +
  clay(4, shape('M30 -100L74 -62L44 -66L52 -44L20 -58Z', colours.cream));

const tentacleArch =
  clay(8, `<path d="M-70 2Q-76 -92 0 -96Q76 -92 70 2H34Q38 -56 0 -58Q-38 -56 -34 2Z" fill="#8d93a6"/>`) +
  clay(4, mirrored(shape('M30 -70Q60 -78 66 -50Q50 -60 34 -52Z', '#6fae4a')));

const bush = clay(
  8,
  disc(-24, -20, 23, '#4fa63a') +
    disc(22, -19, 22, '#4fa63a') +
    disc(0, -32, 26, '#5db944') +
    shape('M-44 -12H42V0H-44Z', '#4fa63a'),
);
const berries = [
  [-26, -26],
  [-8, -40],
  [14, -36],
  [28, -20],
  [2, -18],
]
  .map(([x, y]) => clay(1, disc(x, y, 4.5, colours.red)))
  .join('');
const reeds =
  clay(
    1,
    [-16, -8, 0, 9, 17]
      .map((x, index) =>
        line(
          `M${x * 0.4} 2Q${x * 0.6} -24 ${x * 1.5} ${-44 - (index % 2) * 12}`,
          index % 2 ? '#5db944' : '#4a9c33',
          4.5,
        ),
      )
      .join(''),
  ) + clay(1, line('M-4 -30L-8 -58M6 -30L12 -62', '#8a5326', 7));

/** The ship on its wake; -1 has the bow to the left. */
const moored = async (way: 1 | -1): Promise<Prop> => ({
  width: 280,
  height: 240,
  shapes: `<g transform="translate(0 -16) scale(${way * 0.5} .5)">${await shipPicture()}${shipParts.wake.shapes}</g>`,
});

const pile = (step: number, colour: string) =>
  clay(
    4,
    [
      [-24, -10],
      [0, -10],
      [24, -10],
      [-12, -28],
      [12, -28],
      [0, -46],
    ]
      .slice(0, step)
      .map(([x, y]) => disc(x, y, 12, colour))
      .join(''),
  );

export const props = async (): Promise<Record<string, Prop>> => ({
  ...(await sizes('palm', '🌴', [176, 146, 118], 0.62)),
  ...(await sizes('tree', '🌳', [150, 120], 0.8)),
  ...(await sizes('fir', '🌲', [150, 118], 0.7)),
  ...(await sizes('cactus', '🌵', [104, 78], 0.7)),
  ...(await sizes('hut', '🛖', [190, 146, 112], 0.95)),
  ...(await sizes('rock', '🪨', [96, 68, 44], 0.9)),
  ...(await sizes('stump', '🪵', [62, 44], 0.9)),
  ...(await sizes('mushroom', '🍄', [52, 36], 0.7)),
  ...(await sizes('house', '🏠', [186, 150], 0.95)),
  garden: await sign('🏡', 190, 0.95),
  castle: await sign('🏯', 230, 0.9),
  tent: {
    width: 130,
    height: 80,
    shadow: 124,
    shapes: await cutEmoji('⛺', 130, 'M0 108H188Q193 109 195 115L241 232V240H0Z', 0, -52), // without its moon
  },
  idol: await sign('🗿', 120, 0.9),
  grave: await sign('🪦', 76, 0.9),
  volcano: await sign('🌋', 280, 0.9),
  flowerRed: await sign('🌺', 38, 0),
  flowerWhite: await sign('🌼', 32, 0),
  flowerPink: await sign('🌸', 32, 0),
  tulip: await sign('🌷', 42, 0.5),
  sunflower: await sign('🌻', 54, 0.5),
  sprout: await sign('🌱', 38, 0.5),
  shell: await sign('🐚', 38, 0.8),
  oyster: await sign('🦪', 42, 0.8),
  coral: await sign('🪸', 74, 0),
  coconut: await sign('🥥', 32, 0.8),
  umbrella: {
    width: 104,
    height: 84,
    shadow: 84,
    shapes: await cutEmoji(
      '⛱️',
      118,
      'M40 60Q90 10 190 50L212 58Q240 130 206 220L186 212L126 152L66 214L50 200L108 138Z',
      0,
      -38,
    ),
  },
  buoy: await sign('🛟', 60, 0),
  canoe: await afloat('🛶', 120),
  sailboat: await afloat('⛵', 140),
  parcel: await sign('📦', 58, 0.9),
  barrel: { width: 60, height: 60, shapes: barrel, shadow: 66 },
  barrels: {
    width: 106,
    height: 88,
    shapes: `<g transform="translate(-20 -8)">${barrel}</g><g transform="translate(24 -4) scale(.94)">${barrel}</g><g transform="translate(0 4) scale(.9)">${barrel}</g>`,
    shadow: 116,
  },
  crate: { width: 62, height: 58, shapes: crate, shadow: 74 },
  crates: {
    width: 104,
    height: 100,
    shapes: `<g transform="translate(-22 0)">${crate}</g><g transform="translate(28 2) scale(.8)">${crate}</g><g transform="translate(-14 -46) scale(.82) rotate(-4)">${crate}</g>`,
    shadow: 118,
  },
  sign: { width: 104, height: 90, shapes: signpost(line('M-26 -70H20M-26 -59H8', timber, 4)), shadow: 50 },
  danger: { width: 104, height: 90, shapes: signpost(await emojiShape('💀', 28, -6, -64)), shadow: 50 },
  fence: { width: 124, height: 54, shapes: fence, shadow: 120 },
  lantern: { width: 80, height: 104, shapes: lantern, shadow: 36 },
  fountain: { width: 152, height: 104, shapes: fountain, shadow: 170 },
  cannon: { width: 116, height: 60, shapes: cannon, shadow: 110 },
  cannonballs: { width: 78, height: 62, shapes: pile(6, '#4a4360'), shadow: 84 },
  melons: { width: 78, height: 46, shapes: pile(5, '#ff9226'), shadow: 84 },
  wreck: { width: 200, height: 118, shapes: wreck, shadow: 210 },
  arch: { width: 156, height: 106, shapes: tentacleArch, shadow: 160 },
  bush: { width: 98, height: 64, shapes: bush, shadow: 104 },
  berries: { width: 98, height: 64, shapes: bush + berries, shadow: 104 },
  reeds: { width: 66, height: 70, shapes: reeds },
  ship: await moored(1),
  shipLeft: await moored(-1),
  // To be felled and mined.
  oreIron: {
    width: 104,
    height: 84,
    shapes:
      (await emojiShape('🪨', 96, 0, -40)) +
      clay(
        2,
        [
          [-20, -34],
          [6, -50],
          [18, -22],
          [-4, -18],
        ]
          .map(([x, y]) => shape(`M${x - 9} ${y}L${x} ${y - 9}L${x + 9} ${y}L${x} ${y + 9}Z`, '#7fa6d8'))
          .join(''),
      ),
    shadow: 96,
  },
  oreGold: {
    width: 104,
    height: 84,
    shapes:
      (await emojiShape('🪨', 96, 0, -40)) +
      clay(
        2,
        [
          [-20, -34],
          [6, -50],
          [18, -22],
          [-4, -18],
        ]
          .map(([x, y]) => disc(x, y, 9, colours.gold))
          .join(''),
      ),
    shadow: 96,
  },
  oreGem: {
    width: 110,
    height: 100,
    shapes: clay(
      4,
      [
        [-26, 40, -14],
        [24, 46, 12],
        [0, 74, 0],
        [-10, 34, -30],
        [12, 30, 30],
      ]
        .map(([x, height, lean]) =>
          shape(
            `M${x - 11} 0L${x - 12 + lean} ${-height}L${x + lean} ${-height - 15}L${x + 12 + lean} ${-height}L${x + 11} 0Z`,
            lean % 4 ? '#b06bff' : '#7fe0ff',
          ),
        )
        .join(''),
    ),
    shadow: 96,
  },
  logs: {
    width: 110,
    height: 66,
    shapes:
      clay(
        4,
        [
          [-28, -14],
          [0, -14],
          [28, -14],
          [-14, -36],
          [14, -36],
        ]
          .map(([x, y]) => disc(x, y, 14, wood))
          .join(''),
      ) +
      [
        [-28, -14],
        [0, -14],
        [28, -14],
        [-14, -36],
        [14, -36],
      ]
        .map(
          ([x, y]) =>
            disc(x, y, 9, light) + disc(x, y, 4.5, 'none', `stroke="${darker(light, 0.25)}" stroke-width="1.500"`),
        )
        .join(''),
    shadow: 112,
  },
});

const edge = 8;

export function propPart({ width, height, shapes, shadow: shade = 0 }: Prop): Part {
  const flat = shade * 0.26;
  const under = shade ? shadow(shade, flat) : undefined;
  const lift = Math.max(4, flat / 2 - edge); // it must not reach out of the picture
  return {
    box: [-width / 2 - edge, -height - edge, width + 2 * edge, height + 2 * edge],
    shapes: (under ? `<g transform="translate(0 ${-lift})">${under.shapes}</g>` : '') + shapes,
    defs: under?.defs,
  };
}

export async function writeProps(out: string) {
  const parts = Object.entries(await props()).map(([name, prop]): [string, Part] => [name, propPart(prop)]);
  const pictures = parts.map(
    async ([name, part]): Promise<Picture> => ({ path: `res/map/prop/${name}.png`, data: await paintPart(part) }),
  );
  const [first, later] = firstApart(await Promise.all(pictures));
  await writeAtlas(out, 'world/prop', first, { quality: 74, softness: true });
  await writeAtlas(out, 'world/propLater', later, { quality: 80, softness: true });
  const tiles = parts.map(
    (
      [
        name,
        {
          box: [, , width, height],
        },
      ],
      id,
    ) => ({
      id,
      // Read from the map's folder.
      image: `prop/${name}.png`,
      imagewidth: width,
      imageheight: height,
      properties: [{ name: 'name', type: 'string', value: name }],
    }),
  );
  await mkdir(`${out}/res/map`, { recursive: true });
  await writeFile(
    `${out}/res/map/prop.json`,
    JSON.stringify({
      name: 'prop',
      tiles,
      tilecount: tiles.length,
      columns: 0,
      tilewidth: 0,
      tileheight: 0,
      version: '1.10',
    }),
  );
}
