// Every colour, size and distance of the game's look, in design pixels. Change one here and all windows follow.

export const screen = { width: 720, height: 1280 };

export { resolution } from './resolution';

export const colour = {
  /** Text on parchment, and its second rank. */
  ink: '#5a2e0e',
  inkSoft: '#94663a',
  /** The line round light text. */
  outline: '#4a2308',
  /** Text on wood, sea and buttons, and its second rank. */
  cream: '#fff6dc',
  sand: '#ffd98a',
  /** Numbers to be proud of. */
  gold: '#ffd23f',
  /** Enough, gained, up; too little, lost, down. */
  good: '#2c8a1c',
  bad: '#d3271b',
  goodOnDark: '#9cf25a',
  badOnDark: '#ff9c86',
  /** The veil over the screen behind a dialog: 0.66 strong, 0.8 and more behind festive windows. */
  dim: '#0b1c33',
};

/** Display: short, playful words and numbers. Reading: sentences, which must be easy on the eye. */
export const font = { display: 'BenmoJianzi', reading: 'Reading' };

export interface TextLook {
  font: string;
  size: number;
  fill: string;
  stroke?: string;
  strokeWidth?: number;
}

export const text = {
  title: { font: font.display, size: 38, fill: colour.cream, stroke: '#123f70', strokeWidth: 7 },
  heading: { font: font.display, size: 28, fill: colour.ink },
  name: { font: font.display, size: 25, fill: colour.ink },
  body: { font: font.reading, size: 21, fill: colour.ink },
  caption: { font: font.reading, size: 19, fill: colour.inkSoft },
  onWood: { font: font.display, size: 26, fill: colour.cream, stroke: colour.outline, strokeWidth: 5 },
  count: { font: font.display, size: 22, fill: '#ffffff', stroke: '#2a1208', strokeWidth: 5 },
  big: { font: font.display, size: 46, fill: colour.gold, stroke: colour.outline, strokeWidth: 8 },
} satisfies Record<string, TextLook>;

/** Distances step by 4; a finger needs 64 x 64, whatever the picture's size. */
export const space = { hair: 4, small: 8, medium: 12, large: 20, huge: 32, touch: 64 };

export const cellSize = 108;

export const buttonSize = {
  large: { height: 84, text: 38, minimum: 240 },
  medium: { height: 66, text: 30, minimum: 150 },
  small: { height: 52, text: 25, minimum: 108 },
};
export type ButtonSize = keyof typeof buttonSize;

/** Gold: what we hope for; blue: the other choice; red: what cannot be undone; grey: cannot now. */
export const buttonColour = {
  gold: { light: '#fff0a0', middle: '#ffc935', dark: '#f2951a', rim: '#8f4706' },
  blue: { light: '#a5e8ff', middle: '#3fb2f4', dark: '#1d7bd2', rim: '#0f4178' },
  red: { light: '#ffb199', middle: '#f65f49', dark: '#d2302f', rim: '#7a1313' },
  grey: { light: '#eee8dc', middle: '#bdb4a6', dark: '#948a7c', rim: '#5f574c' },
};
export type ButtonColour = keyof typeof buttonColour;

/** The seven qualities of goods, lowest first; `ink` is the colour of a name on parchment, `glow` on dark ground. */
export const quality = {
  white: { light: '#ffffff', middle: '#c3cad6', dark: '#78828f', ink: '#6b6f78', glow: '#ffffff' },
  green: { light: '#c9f79a', middle: '#66c53a', dark: '#2f7f1f', ink: '#2f8a1d', glow: '#9cf25a' },
  blue: { light: '#a9e2ff', middle: '#3e9df0', dark: '#1b5aa8', ink: '#1b6fc4', glow: '#7fd0ff' },
  purple: { light: '#e6c2ff', middle: '#a45cf0', dark: '#6127ad', ink: '#8434d1', glow: '#d7a3ff' },
  orange: { light: '#ffe49a', middle: '#ff9a26', dark: '#b35407', ink: '#cf6404', glow: '#ffb74a' },
  red: { light: '#ffbfae', middle: '#f2463c', dark: '#9c1420', ink: '#cf2026', glow: '#ff8a78' },
  rainbow: { light: '#fff3b8', middle: '#f07bd0', dark: '#5b3fb8', ink: '#c22d92', glow: '#ffb0ea' },
};
export type Quality = keyof typeof quality;
export const qualities = Object.keys(quality) as Quality[];
