// Pages on which somebody grows: the figure in the upper half, his numbers on the parchment below.
import { colour, type Quality, screen, space, text } from '../../theme/tokens';
import { type DockTab, fullScreen, planks } from './fullScreen';
import { type HeroType, heroTypeIcon, type Rank, rarity } from './heroes';
import { column, grid, row } from './layout';
import { box, Piece } from './Piece';
import { button, figure, image, label, panel, picture, powerPill, qualityFrame, sideArrow } from './pieces';

/** Of all rows on the parchment. */
export const rowWidth = 644;

export interface BackdropOptions {
  /** `single/bg/<ground>.jpg`, as high as given. */
  ground: string;
  height?: number;
  name: string;
  type?: HeroType;
  rank?: Rank;
}

/** The picture behind a figure, a soft light, and the name above. */
export function backdrop({ ground, height = 700, name, type, rank }: BackdropOptions): Piece {
  const title = label(name, text.title, { stroke: colour.outline, size: 42 }).as('lblName');
  const words = [...(type ? [heroTypeIcon(type, 44)] : []), title, ...(rank ? [rarity(rank)] : [])];
  return box(screen.width, height)
    .put(image(`single/bg/${ground}.jpg`, screen.width, height), { left: 0, top: 0 })
    .put(row(words, space.medium), { top: 88 })
    .put(image('ui/effect/glow.png', 480).set({ alpha: 0.38, blendMode: 'add' }), { top: 170 });
}

/** What figures stand on. */
export const podium = () => image('single/bg/podium.png', 380, 138);

export interface GrowthPageOptions {
  /** The backdrop, and who stands before it. */
  stage: Piece;
  /** Where the stage ends. */
  edge?: number;
  power: string;
  /** Tabs on the upper edge of the parchment. */
  bar?: Piece;
  rows: Piece[];
  gap?: number;
  /** At the foot of the screen. */
  tabs?: DockTab[];
  chosen?: number;
}

export function growthPage({ stage, edge = 618, power, bar, rows, gap = 18, ...dock }: GrowthPageOptions) {
  const top = edge + (bar ? 110 : 16);
  const height = screen.height - top - (dock.tabs ? 134 : 20);
  const ground = box(screen.width, screen.height)
    .put(stage, { top: 0 })
    .put(planks(screen.height - edge), { bottom: 0 })
    .put(panel('gold-line', screen.width, 12), { top: edge - 6 })
    .put(panel('parchment', 696, height).put(column(rows, gap)), { top });
  if (bar) ground.put(bar, { top: top - 67 });
  ground.put(powerPill(power), { top: edge - 28 });
  return fullScreen({ ground, open: true, ...dock });
}

const speciality = (words: string) =>
  panel('smoke', 122, 38).put(label(words, text.count, { size: 20, strokeWidth: 3 }));

const heroTabs: DockTab[] = [
  { icon: 'Level', name: '升级', calls: true },
  { icon: 'Star', name: '升星', calls: true },
  { icon: 'Equip', name: '装备', calls: true },
  { icon: 'Skill', name: '技能' },
  { icon: 'Gem', name: '宝石' },
];

/** A hero's window: all its tabs have him above the parchment. */
export function heroPage(chosen: number, rows: Piece[], gap?: number): Piece {
  const act = (words: string) => button(words, { size: 'small', colour: 'blue', width: 116 });
  const isInLineUp = picture('tag-new', 104, 38).put(label('已上阵', text.count), { left: 14, top: 4 });
  const stage = backdrop({ ground: 'harbour', name: '贝鲁船长', type: 1, rank: 'red' })
    .put(row([speciality('冲锋在前'), speciality('鼓舞士气'), speciality('越战越勇')]), { top: 146 })
    .put(podium(), { top: 486 })
    .put(figure('spine/hero/beilu.sk', 300, 360, 1.75).as('boxHero'), { top: 190 })
    .put(sideArrow('left').as('btnLeft'), { left: 24, top: 344 })
    .put(sideArrow('right').as('btnRight'), { right: 24, top: 344 })
    .put(isInLineUp, { left: 0, top: 214 })
    .put(act('属性').as('btnProp'), { left: 24, top: 544 })
    .put(act('更换').as('btnReplace'), { right: 24, top: 482 })
    .put(act('下阵').as('btnDown'), { right: 24, top: 544 });
  return growthPage({ stage, power: '3.68万', rows, gap, tabs: heroTabs, chosen });
}

/** A value, and what it will gain. */
function value(icon: string, name: string, now: string, gain: string): Piece {
  const whole = panel('well', (rowWidth - space.small) / 2, 58);
  whole.put(row([picture(`attribute-${icon}`, 38), label(name, text.body, { fill: colour.inkSoft })]), { left: 10 });
  whole.put(label(now, text.heading), { left: 112 });
  return gain
    ? whole.put(row([picture('up', 20, 22), label(gain, text.name, { fill: colour.good })], 2), { right: 14 })
    : whole;
}

export const values = (pairs: Parameters<typeof value>[]) =>
  grid(
    pairs.map(pair => value(...pair)),
    2,
  );

/** A cell of `PetShowAtrItem`, of which two stand side by side. */
export const attributeRow = { width: (rowWidth - space.small) / 2, height: 58 };

/** What somebody's attributes are and will be: its cells are `PetShowAtrItem`. */
export const attributeRows = (rows: number): Piece =>
  new Piece('List', rowWidth, rows * (attributeRow.height + space.small) - space.small, {
    repeatX: 2,
    spaceX: space.small,
    spaceY: space.small,
    vScrollBarSkin: '',
  });

/** What growth has brought and will bring; `mark` is the level or the star that brings it. */
export function milestone(mark: Piece, words: string, state: 'reached' | 'next' | 'locked'): Piece {
  const whole = panel(state === 'reached' ? 'row-own' : state === 'next' ? 'row-light' : 'row-dark', rowWidth, 58);
  const soft = state === 'locked' ? { fill: colour.inkSoft } : {};
  whole.put(state === 'locked' ? mark.set({ alpha: 0.65 }) : mark, { left: 14 });
  whole.put(label(words, text.body, soft), { left: 100 });
  return state === 'reached'
    ? whole.put(picture('tick', 38), { right: 12 })
    : whole.put(picture('lock', 28, 33), { right: 18 });
}

/** What a step costs: the thing, and how much of it is there. Long numbers stand below their cell. */
export function cost(icon: string, quality: Quality, held: string, needed: string): Piece {
  const long = held.length + needed.length > 5;
  const size = long ? 84 : 108;
  const whole = qualityFrame(quality, size).put(image(icon, Math.round(size * 0.72)), { top: size * 0.1 });
  const look = long ? text.name : text.count;
  const count = row(
    [
      label(held, look, { size: 22, fill: long ? colour.good : colour.goodOnDark }),
      label(`/${needed}`, look, { size: 22 }),
    ],
    0,
  );
  if (!long) return whole.put(count, { bottom: 5 });
  return box(136, 112).put(whole, { top: 0 }).put(count, { top: 84 });
}
