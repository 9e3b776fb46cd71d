// Pieces that many screens share. `src/view/common/README.md` shows what fills each of them.
import { colour, space, text } from '../../theme/tokens';
import { goodsCell, goodsSize } from './goods';
import { row } from './layout';
import { box, Piece } from './Piece';
import { barText, button, image, label, panel, picture, progress, stamp, type TextChange } from './pieces';

/** How long something still lasts, on a dark pill. */
export const timePill = (name = 'lblTime', width = 250): Piece =>
  picture('pill', width, 44)
    .put(image('ui/ins/clock.png', 34), { left: 8, top: 5 })
    .put(label('00:00:00', text.count).as(name), { left: 52, top: 8 });

/** Held and needed amount of one thing. */
export function goodsCost(): Piece {
  const icon = box(46, 46)
    .put(image('', 46).named('imgCostBg'))
    .put(image('', 30).set({ anchorX: 0.5, anchorY: 0.5, centerX: 0, centerY: 0 }).named('imgCost'));
  const words = (name: string) => label('0', text.name).named(name);
  const line = row([icon.named('costbox'), row([words('lblLeft'), words('lblRight')], 0)]);
  return new Piece('View', 160, 46).put(line.named('hbox'), { left: 0, top: 0 });
}

/** Room for the costs of a step, side by side. */
export const costs = (): Piece => new Piece('HBox', 340, 46, { space: space.large, align: 'middle' }).loose();

export type Isle = 'mail' | 'friends' | 'talk' | 'goods' | 'cup' | 'bids';

/** Of the picture above the word, with the gap between them. */
const isleHeight = 226;

/** In the middle of a list that is empty: a picture and a friendly word. Code hides or shows both by the word's name. */
export function emptyIsle(words: string, shown: Isle, change: TextChange = {}): Piece {
  const picture = image(`ui/nothing/${shown}.png`, 300, 210).set({ centerX: 0, y: -isleHeight, mouseEnabled: false });
  return label(words, text.heading, { fill: colour.inkSoft, ...change }).add(picture);
}

/** The same for a list alone: it shows by itself while nothing is in the list. */
export function withIsle(list: Piece, words: string, shown: Isle = 'cup'): Piece {
  const isle = emptyIsle(words, shown, { size: 25 }).script('view/common/EmptyListScript').set({ visible: false });
  const free = list.height - isleHeight - isle.height;
  return box(list.width, list.height)
    .put(isle, { top: isleHeight + Math.round(free * 0.4) })
    .put(list, { left: 0, top: 0 });
}

/** Light behind something to be proud of; it turns slowly, and is placed by its middle. */
export const turningRays = (size: number): Piece =>
  image('ui/effect/rays.png', size)
    .set({ anchorX: 0.5, anchorY: 0.5, mouseEnabled: false })
    .script('view/common/TweenEffectScript', { effectType: 'rotation', duration: 24_000, param: 360 });

/** How many can still be bought. */
export const limitText = (): Piece => label('本日限购:5/5', text.caption, { size: 20, fill: colour.good });

/** In place of a button: nothing is left, or all has been taken. */
export const soldOut = () => stamp('已售罄');
export const claimed = () => stamp('已领取', 'stamp-green');

/** Goes there, or claims. */
export const taskButton = (width = 146): Piece => button('前往', { colour: 'blue', width });

/** What something costs, on the button that buys it. */
export const priceButton = (width = 168): Piece => button('免费', { size: 'small', width });

/** Goods cells without names, side by side; more than there is room for can be scrolled to. */
export function rewards(columns: number, scale = 0.6): Piece {
  const each = Math.round(goodsSize.width * scale);
  // Lists go by the size that cells have before they are scaled.
  const props = { repeatY: 1, spaceX: each - goodsSize.width, hScrollBarSkin: '' };
  return new Piece('List', columns * each, Math.round(goodsSize.height * 0.84 * scale), props).add(goodsCell(scale));
}

/** Values and what they will become, `columns` side by side. */
export function attributes(width: number, rows: number, columns = 2): Piece {
  const each = Math.floor((width - space.small * (columns - 1)) / columns);
  const cell = new Piece('View', each, 58)
    .put(panel('well', each, 58))
    .put(image('ui/gg/attribute-attack.png', 38).as('imgIcon'), { left: 10, top: 9 })
    .put(label('攻击', text.body, { fill: colour.inkSoft }).as('lblName'), { left: 54, top: 15 })
    .put(label('1285', text.name).as('lblValue'), { left: 106, top: 12 })
    .put(picture('up', 20, 22).as('imgNext'), { right: 92, top: 17 })
    .put(label('1331', text.name, { fill: colour.good }).as('lblNext'), { right: 14, top: 12 });
  const gap = space.small;
  return new Piece('List', width, rows * (58 + gap) - gap, { repeatX: columns, spaceX: gap, spaceY: gap }).add(cell);
}

/** A list whose pages come as one scrolls, and one's own row, which stays in sight below it. */
export function pagedList(width: number, height: number, cell: Piece, own?: Piece): Piece {
  const whole = box(width, height);
  const room = height - (own ? own.height + space.small : 0);
  whole.put(
    new Piece('List', width, room, { repeatX: 1, spaceY: space.small, vScrollBarSkin: '' }).as('list').add(cell),
    {
      top: 0,
    },
  );
  return own ? whole.put(own, { bottom: 0 }) : whole;
}

/** A board at the screen's left or right edge, with the handle that folds it away. */
export function foldPanel(content: Piece, side: 'left' | 'right' = 'left'): Piece {
  const [width, height] = [content.width + 2 * space.medium, content.height + 2 * space.medium];
  const arrow = picture('arrow-right', 22, 30).set({ anchorX: 0.5, anchorY: 0.5, x: 20, y: 32 });
  const handle = box(40, 64)
    .put(panel('smoke', 40, 64))
    .add(arrow.set({ angle: side === 'left' ? 180 : 0 }).as('imgArrow'));
  return box(width, height)
    .as('boxFold')
    .put(panel('smoke', width, height).put(content).as('imgDetail'), { top: 0 })
    .put(handle.as('boxArrow'), side === 'left' ? { left: width, top: 12 } : { left: -40, top: 12 });
}

/** How far something is, with its numbers on the bar. */
export const countBar = (width: number): Piece => progress(width, 'green', 0, barText('0/0').as('lblProg')).as('prog');

/** Which servers share something: the first names, and all of them by a tap. */
export function joinServer(isOnPicture = false): Piece {
  const name = new Piece('Box', 220, 36).put(label('', text.caption).named('lbl'), { left: 0, top: 6 });
  const names = panel('parchment', 270, 230)
    .set({ visible: false })
    .put(new Piece('List', 220, 190, { repeatX: 1, vScrollBarSkin: '' }).named('list').add(name));
  const strip = box(420, 36);
  if (isOnPicture) strip.put(picture('field', 420, 40));
  return strip
    .put(
      row([
        label('', text.caption).named('lblServer'),
        label('详情', text.caption, { fill: colour.good }).named('lblDetail'),
      ]),
    )
    .put(names.named('boxServer'), { top: 40 })
    .named('joinServer')
    .as('joinServer');
}
