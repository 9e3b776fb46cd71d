// Letters drawn as pictures, for figures that jump, roll and shine. Each font has the signs that its screens show.
import { mkdir, writeFile } from 'node:fs/promises';
import sharp from 'sharp';
import { isFirstFont } from '#frame/fonts/bitmapFonts';
import { type Picture, writeAtlas } from '../art/atlas';
import { paint, resolution, svg, vertical } from '../art/drawing';
import { pack } from '../art/pack';
import { outline } from './typefaces';

interface Look {
  size: number;
  /** From top to foot. */
  fill: string[];
  /** Lines round the letter, the innermost first. */
  lines: [colour: string, width: number][];
}

const inks = {
  green: { fill: ['#eaffb0', '#8ee63c', '#4fb526'], lines: [['#17500c', 5]] },
  red: { fill: ['#ffe1d0', '#ff6a4d', '#dd2a2a'], lines: [['#6b0d12', 5]] },
  /** Critical hits: hot from within. */
  flame: {
    fill: ['#fffbd0', '#ffdc3a', '#ff9a1f'],
    lines: [
      ['#c2330a', 4],
      ['#5c1206', 4],
    ],
  },
  blue: { fill: ['#f2fcff', '#8fdcff', '#3fa8f2'], lines: [['#0c3a68', 5]] },
  violet: { fill: ['#fbeeff', '#dca6ff', '#a45cf0'], lines: [['#42197a', 5]] },
  gold: { fill: ['#fff8c8', '#ffd23f', '#f5961a'], lines: [['#6b2c02', 5]] },
  cream: { fill: ['#ffffff', '#fff6dc', '#ffe2a6'], lines: [['#4a2308', 5]] },
  /** For big words on festive pictures: white between letter and dark edge. */
  festive: {
    fill: ['#fff27a', '#ffb92e', '#f2641a'],
    lines: [
      ['#fffbe6', 4],
      ['#8a2408', 5],
    ],
  },
} satisfies Record<string, Pick<Look, 'fill' | 'lines'>>;

const figures = '0123456789+-.';
/** Of amounts that grow without end; days, ranks and steps need none. */
const units = '万亿兆';

interface Font {
  /** What the game adds to each step from letter to letter; the letters are drawn so that they then stand well. */
  spacing: number;
  letters: string;
  look: Look;
}

const font = (ink: keyof typeof inks, size: number, spacing: number, more = ''): Font => ({
  spacing,
  letters: [...new Set(figures + more)].join(''),
  look: { size, ...inks[ink] } as Look,
});

/** What any number of a fight may say instead. */
const fight = `${units}EXP闪避免疫`;

const fonts: Record<string, Font> = {
  // Power that fell, rose, is.
  zhujiemianzhanlizi_0: font('red', 34, -4, units),
  zhujiemianzhanlizi_1: font('green', 34, -4, units),
  zhujiemianzhanlizi_2: font('gold', 34, -4, units),
  // Battle: healing, damage, critical damage, a word, experience.
  zhandouzi_0: font('green', 32, -4, fight),
  zhandouzi_1: font('cream', 34, -4, fight),
  zhandouzi_2: font('flame', 44, -5, `${fight}暴击`),
  zhandouzi_3: font('blue', 34, -6, `${fight}暴击格挡`),
  zhandouzi_4: font('violet', 30, -4, fight),
  // Kill streaks of the others, of the own side, and the score.
  dingshangzhanzhengzi_0: font('red', 44, 0, '×连杀'),
  dingshangzhanzhengzi_1: font('blue', 44, 0, '×连杀'),
  dingshangzhanzhengzi_2: font('gold', 38, 0, `${units}×连杀`),
  jueseliebiaozi: font('cream', 26, -4, `${units}/%级阶星`),
  viptequanzi: font('gold', 34, -4, '%VIP'),
  shijiebosszi: font('violet', 32, 0, '第名级'),
  zhuangbeijiejizi: font('cream', 28, 0, '/阶级'),
  xianshilibaozi: font('festive', 46, -18, '%折倍元￥'),
  jianianhuazi: font('festive', 36, 0, '第天'),
  dengluhaolizi_0: font('cream', 32, -4, '第天'),
  dengluhaolizi_1: font('festive', 36, 0, '第天'),
  haizeituanshengjizi: font('gold', 44, 0, '级'),
  renyichongzhizi: font('festive', 36, -4, '元￥任意充值'),
  zhanduizi: font('cream', 30, 0, '第名级'),
};

export async function makeBitmapFonts(out: string): Promise<void> {
  const made = await Promise.all(Object.entries(fonts).map(([name, each]) => makeFont(name, each)));
  for (const [atlas, isFirst] of [
    ['font/font', true],
    ['font/later', false],
  ] as const)
    await writeAtlas(
      out,
      atlas,
      made.flatMap(({ name, picture }) => (isFirstFont(name) === isFirst ? picture : [])),
      { resolution: 1.5, quality: 62 },
    );
  // The game reads the descriptions as texts within a text.
  const descriptions = Object.fromEntries(
    made.map(({ name, description }) => [`${name}.fnt`, JSON.stringify(description)]),
  );
  await mkdir(`${out}/font`, { recursive: true });
  await writeFile(`${out}/font/font.json`, JSON.stringify(descriptions));
}

async function makeFont(name: string, { letters, look, spacing }: Font) {
  const glyphs = await Promise.all([...letters].map(letter => drawLetter(letter, look)));
  const [page, ...others] = pack(
    glyphs.map(({ width, height }) => ({ width: width + 2, height: height + 2 })),
    1024,
  );
  if (others.length) throw new Error(`The bitmap font ${name} does not fit on one page`);
  const pixels = await sharp({
    create: { width: page.width, height: page.height, channels: 4, background: '#00000000' },
  })
    .composite(page.places.map(({ index, x, y }) => ({ input: glyphs[index].data, left: x + 1, top: y + 1 })))
    .png()
    .toBuffer();
  const lineHeight = Math.round(look.size * 1.15 * resolution);
  const chars = page.places.map(({ index, x, y }) => {
    const { code, width, height, left, top, advance } = glyphs[index];
    return `<char id="${code}" x="${x + 1}" y="${y + 1}" width="${width}" height="${height}" xoffset="${left}" yoffset="${top}" xadvance="${Math.round(advance - spacing * resolution)}" page="0" chnl="15"/>`;
  });
  const description = `<?xml version="1.0"?><font><info face="${name}" size="${look.size * resolution}"/><common lineHeight="${lineHeight}" base="${Math.round(lineHeight * 0.8)}" scaleW="${page.width}" scaleH="${page.height}" pages="1"/><pages><page id="0" file="${name}.png"/></pages><chars count="${chars.length}">${chars.join('')}</chars></font>`;
  const picture: Picture = { path: `font/font/${name}.png`, data: pixels };
  return { name, picture, description };
}

/** Lengths of the result are pixels. */
async function drawLetter(letter: string, { size, fill, lines }: Look) {
  const edge = lines.reduce((sum, [, width]) => sum + width, 0) / 2;
  const { path, width } = outline(letter, size);
  const full = { width: Math.ceil(width + 2 * edge + 4), height: Math.ceil(size * 1.15 + 2 * edge) };
  const baseline = edge + size * 0.9;
  let reach = 2 * edge;
  const rings = [...lines].reverse().map(([colour, line]) => {
    const ring = `<path d="${path}" fill="${colour}" stroke="${colour}" stroke-width="${reach}" stroke-linejoin="round"/>`;
    reach -= line;
    return ring;
  });
  const drawing = svg(
    full.width,
    full.height,
    `<g transform="translate(${full.width / 2} ${baseline})">${rings.join('')}<path d="${path}" fill="url(#ink)"/></g>`,
    inkGradient(fill, size),
  );
  const { data, info } = await sharp(await paint(drawing))
    .trim({ threshold: 1 })
    .png()
    .toBuffer({ resolveWithObject: true });
  const start = (full.width - width) / 2;
  return {
    code: letter.codePointAt(0)!,
    data,
    width: info.width,
    height: info.height,
    left: Math.round(-(info.trimOffsetLeft ?? 0) - start * resolution),
    top: Math.round(-(info.trimOffsetTop ?? 0) - edge * resolution),
    advance: width * resolution,
  };
}

/** The same light on all letters, whether high or flat. */
const inkGradient = (fill: string[], size: number) =>
  vertical('ink', ...fill).replace(
    'x1="0" y1="0" x2="0" y2="1"',
    `gradientUnits="userSpaceOnUse" x1="0" y1="${-size * 0.82}" x2="0" y2="${size * 0.06}"`,
  );
