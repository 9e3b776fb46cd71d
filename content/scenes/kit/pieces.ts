// The pieces that screens are made of.
import {
  type ButtonColour,
  type ButtonSize,
  buttonColour,
  buttonSize,
  cellSize,
  colour,
  type Quality,
  qualities,
  space,
  type TextLook,
  text,
} from '../../theme/tokens';
import { row } from './layout';
import { box, Piece, type Props } from './Piece';

// ---- pictures

/** A picture at the given size, by its path. */
export const image = (path: string, width: number, height = width) => new Piece('Image', width, height, { skin: path });

/** A common piece of windows and buttons, from `ui/gg/`. */
export const picture = (name: string, width: number, height = width) => image(`ui/gg/${name}.png`, width, height);

/** A surface that stretches, from `ui/jgg/`. */
export const panel = (name: string, width: number, height: number) => image(`ui/jgg/${name}.png`, width, height);

export const itemIcon = (name: string, size: number) => image(`icon/item/${name}.png`, size);

// ---- words

export interface TextChange extends Partial<TextLook> {
  /** Lines end here; without it there is one line. */
  width?: number;
  align?: 'left' | 'center' | 'right';
  leading?: number;
}

const widthOf = (words: string, size: number) =>
  [...words].reduce((width, letter) => width + (letter > '\u2e7f' ? size : size * 0.56), 0);

const textProps = ({ font, size, fill, stroke, strokeWidth, align, leading }: TextLook & TextChange): Props => ({
  font,
  fontSize: size,
  color: fill,
  ...(stroke && { strokeColor: stroke, stroke: strokeWidth }),
  ...(align && { align }),
  ...(leading !== undefined && { leading }),
});

/** One line, or with a `width` as many lines as it takes. */
export function label(words: string, look: TextLook, change: TextChange = {}): Piece {
  const all = { ...look, ...change };
  const length = widthOf(words, all.size);
  const lines = change.width ? Math.max(1, Math.ceil(length / change.width)) : 1;
  const height = Math.round(all.size * 1.3 * lines);
  const piece = new Piece('Label', change.width ?? Math.ceil(length), height, { text: words, ...textProps(all) });
  piece.loose();
  return change.width ? piece.set({ width: change.width, wordWrap: true }) : piece;
}

/** Text with markup: colours, links, pictures. */
export function html(markup: string, look: TextLook, width: number, change: TextChange = {}): Piece {
  const props = { innerHTML: markup, ...textProps({ ...look, ...change }) };
  return new Piece('HtmlText', width, Math.round(look.size * 1.45), props).loose().set({ width });
}

// ---- buttons

export interface ButtonOptions {
  colour?: ButtonColour;
  size?: ButtonSize;
  width?: number;
  /** A picture before the words. */
  icon?: string;
  /** Something waits behind it: a red dot on its corner. */
  calls?: boolean;
}

export function button(
  words: string,
  { colour: tint = 'gold', size = 'medium', width, icon, calls }: ButtonOptions = {},
): Piece {
  const { height, text: fontSize, minimum } = buttonSize[size];
  const needed = widthOf(words, fontSize) + (icon ? fontSize * 1.4 : 0) + height;
  const whole = new Piece('Button', width ?? Math.round(Math.max(minimum, needed)), height, {
    skin: `ui/gg/button-${tint}-${size}.png`,
    label: words,
    labelSize: fontSize,
    labelColors: '#ffffff',
    labelStroke: 5,
    labelStrokeColor: buttonColour[tint].rim,
    labelPadding: '0,0,0,9', // the face stands on a lip
    ...(icon && { icon }),
  });
  return calls ? whole.put(redDot(), { right: -4, top: -6 }) : whole;
}

/** A picture to tap, without words. */
export const iconButton = (path: string, width: number, height = width) =>
  new Piece('Button', width, height, { skin: path });

/** A card that can be tapped gives way a little under the finger. Not for the cells of lists, which are moved. */
export const pressable = (card: Piece) => card.script('view/common/ClickEffectScript', { param: 0.95 });

/** A word under a button, to be tapped like it: texts by themselves take no taps. */
export const wordUnder = (button: Piece, word: Piece) =>
  button.put(box(button.width, word.height).put(word), { bottom: -word.height });

export const closeButton = () => iconButton('ui/gg/close.png', space.touch).as('btnClose');
export const backButton = () => iconButton('ui/gg/back.png', 72).as('btnBack');

/** At both sides of what is one of many: leads to the one before and to the next. */
export const sideArrow = (side: 'left' | 'right') =>
  picture('arrow-right', 44, 60).set(side === 'left' ? { scaleX: -1, anchorX: 1 } : {});

export const checkBox = (selected = false) => new Piece('CheckBox', 44, 44, { skin: 'ui/gg/check.png', selected });

/** With its caption, which takes taps as well. */
export const checkLine = (words: string) =>
  checkBox()
    .set({ label: words, labelFont: text.body.font, labelSize: text.body.size, labelColors: text.body.fill })
    .loose();

export interface FieldOptions {
  prompt?: string;
  maxChars?: number;
  password?: boolean;
  multiline?: boolean;
  restrict?: string;
  align?: 'left' | 'center';
  text?: string;
  height?: number;
  /** How much of its end the text leaves free, such as for a count. */
  spare?: number;
}

/** A field to write in; the view gets the text itself under the given name. */
export function field(name: string, width: number, { height = 52, spare = 0, ...options }: FieldOptions = {}): Piece {
  const look = { ...textProps(text.body), promptColor: colour.inkSoft };
  // The first of several lines keeps away from the edge.
  const room = options.multiline ? height - 28 : height;
  const [side, above] = [16, (height - room) / 2];
  const frame = `${side},${above},${side + spare},${above}`;
  const input = new Piece('TextInput', width - 2 * side - spare, room, { ...look, ...options, frame }).as(name);
  return box(width, height)
    .put(picture('field', width, height))
    .put(input, { left: side });
}

// ---- bars and marks

export type BarColour = 'gold' | 'green' | 'blue' | 'red' | 'purple';

/** How far something is; `words` lie on it. */
export function progress(width: number, tint: BarColour = 'green', value = 0, words?: Piece): Piece {
  const whole = new Piece('ProgressBar', width, 30, { skin: `ui/gg/bar-${tint}.png`, value });
  return words ? whole.put(words, { top: 4 }) : whole;
}

export const barText = (words: string) => label(words, text.count, { size: 20, strokeWidth: 4 });

/** Something waits there: the plain one inside windows, the one with an exclamation mark on the main screen's signs. */
export const redDot = (look: 'dot' | 'dot-call' = 'dot') => picture(look, look === 'dot' ? 28 : 32);

/** How many are unread, at most 99. Code finds the number by its name. */
export const badge = (count: string): Piece =>
  picture('badge', count.length > 1 ? 46 : 36, 34).put(
    label(count, text.count, { size: 21, strokeWidth: 3, stroke: '#7a1313' }).named('lblCount'),
    { top: 4 },
  );

export const stars = (total: number, size = 30) =>
  new Piece('StarClip', total * size, size, { skin: 'ui/gg/star.png', value: '1'.repeat(total) });

export function tag(words: string, look: 'tag' | 'tag-new' | 'tag-hot' | 'tag-blue' = 'tag'): Piece {
  return picture(look, 74, 34).put(label(words, text.count, { size: 20, strokeWidth: 4, stroke: '#7a1313' }), {
    left: 8,
    top: 2,
  });
}

export const stamp = (words: string, look: 'stamp' | 'stamp-green' = 'stamp') =>
  picture(look, 140, 54)
    .put(label(words, text.heading, { fill: look === 'stamp' ? '#b5361f' : colour.good }))
    .set({ angle: -8 });

/** Stars whose number code sets: above five it writes it beside one. */
export function starRow(name: string, size = 30): Piece {
  const whole = stars(1, size)
    .as(name)
    .set({ width: undefined })
    .put(label('', text.count, { size: size * 0.7 }).named('lblStar'));
  whole.exact = false;
  return whole;
}

// ---- goods

export interface CellOptions {
  item?: string;
  quality?: Quality;
  count?: string;
  size?: number;
}

/** The frame in which goods and faces lie. */
export const qualityFrame = (quality: Quality, size: number = cellSize) =>
  image(`ui/itemBox/djk_0${qualities.indexOf(quality) + 1}.png`, size);

/** A goods cell as a picture; screens that show real goods use the game's own cell. */
export function cell({ item, quality = 'white', count, size = cellSize }: CellOptions = {}): Piece {
  const scale = size / cellSize;
  if (!item) return image('ui/itemBox/cell-empty.png', size);
  const whole = qualityFrame(quality, size);
  whole.put(itemIcon(item, Math.round(76 * scale)), { top: 13 * scale });
  if (count)
    whole.put(label(count, text.count, { size: Math.max(16, Math.round(22 * scale)) }), {
      right: 10 * scale,
      bottom: 5 * scale,
    });
  return whole;
}

/** What something costs. */
export const price = (currency: string, amount: string) =>
  row([itemIcon(currency, 34).as('imgCost'), label(amount, text.name).as('lblCost')], space.hair);

/** A currency on top of the screen, with a plus that leads to where it is had. A view of its own. */
export const purse = (currency: string, amount: string, width = 160) =>
  new Piece('View', width, 42)
    .put(picture('pill', width, 42))
    .put(itemIcon(currency, 46).as('imgItem'), { left: -12, top: -3 })
    .put(label(amount, text.count, { size: 23 }).as('lblCount'))
    .put(iconButton('ui/gg/plus-green.png', 36).as('btnAdd'), { right: 2, top: 2 });

export function ribbon(words: string, width: number, look: 'ribbon' | 'ribbon-blue' | 'ribbon-grey' = 'ribbon') {
  const most = width * 0.105;
  const size = Math.min(most, (width * 0.53) / widthOf(words, 1)); // between its folds
  return picture(look, width, Math.round((width * 150) / 620)).put(
    label(words, text.title, { size: Math.round(size), stroke: '#7a1313', strokeWidth: 9 }),
    { top: Math.round(width * 0.034 + (most - size) / 2) },
  );
}

// ---- figures

/** A figure of bones whose feet stand in the middle of the lower edge. */
export function figure(url: string, width: number, height: number, scale = 1): Piece {
  const standing = new Piece('Skeleton', 0, 0, { url, scaleX: scale, scaleY: scale });
  return box(width, height).add(standing.loose().set({ x: width / 2, y: height }));
}

/** How strong somebody is. */
export const power = (amount: string, size = 32): Piece =>
  powerOf(label(amount, text.count, { size, fill: colour.gold }));
const powerOf = (amount: Piece) => row([picture('attribute-power', Math.round(0.86 * amount.height)), amount], 2);

/** The same with a number that code sets. */
export const powerRow = (name: string, size = 32): Piece =>
  powerOf(label('0', text.count, { size, fill: colour.gold }).as(name));

/** A player's face and frame, as the game fills them in. */
export const playerHead = (size = 128): Piece =>
  new Piece('View', size, size, { width: 128, height: 128, scaleX: size / 128, scaleY: size / 128 }).of(
    'view/common/PlayerHead',
  );
