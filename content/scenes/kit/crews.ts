// Guilds and teams: their flags, and windows that show a place one wants to be in.
import { colour, screen, text } from '../../theme/tokens';
import { box, Piece } from './Piece';
import { closeButton, iconButton, image, label, panel, picture, wordUnder } from './pieces';
import { emptyIsle, rewards } from './shared';
import { board, plaque, tabBar, tabPage } from './window';

/** Of all pages in windows of guilds, whose code places some parts by it. */
export const crewWidth = 642;
/** Of the dialogs over them, with and without a list. */
export const [wideDialog, slimDialog] = [crewWidth + 44, crewWidth + 4];

/** A guild's flag with its badge, 120 x 140 at full height. */
export const guildIcon = (height = 140): Piece => {
  const scale = height / 140;
  return new Piece('View', Math.round(120 * scale), height, { width: 120, height: 140, scaleX: scale, scaleY: scale })
    .of('view/guild/GuildIcon')
    .add(image('ui/guild/flag-orange.png', 120, 140).as('imgBaseMap').set({ x: 0, y: 0 }))
    .add(image('ui/guild/badge-anchor.png', 76).as('imgBadge').set({ x: 22, y: 28 }));
};

export interface Scenery {
  /** The picture's own size; it is drawn as wide as the place it has. */
  size: [width: number, height: number];
  /** How much of it is cut off above, in the size in which it is drawn. */
  cut?: number;
}

/** A view into a place, in a golden frame. */
export function scenery(path: string, width: number, height: number, { size, cut = 0 }: Scenery): Piece {
  const view = box(width - 8, height - 8, { clips: true });
  view.add(image(path, width, Math.round((size[1] * width) / size[0])).set({ x: -4, y: -4 - cut }));
  return box(width, height)
    .put(view)
    .put(picture('frame', width, height).set({ mouseEnabled: false }));
}

/** Tabs above, and below them a page that brings its own ground. */
export function crewWindow(title: string, tabs: string[], height: number): Piece {
  const width = crewWidth + 44;
  return board(width, height)
    .put(box(crewWidth, height - 140, { mouseThrough: true }).as('boxView'), { top: 118 })
    .put(tabBar(tabs, 590), { top: 50 })
    .put(plaque(title), { top: -38 })
    .put(closeButton(), { right: -8, top: -14 });
}

/** A pencil: what stands beside it can be changed. */
export const pencil = (size = 52) =>
  iconButton('ui/main/sign.png', size).put(image('ui/function/Edit.png', size * 0.62).set({ mouseEnabled: false }));

/** Says what to do where a list has no rows, below a picture; code shows it. It needs 230 above it. */
export const nothingYet = (words: string, width: number, shown: 'friends' | 'talk' | 'goods' = 'friends') =>
  emptyIsle(words, shown, { width, align: 'center', size: 25, leading: 8 }).as('lblNone').set({ visible: false });

/** A fact on parchment: its name, and its value in the field of that name. */
export const fact = (name: string, value: string, field: string, width: number): Piece =>
  panel('well', width, 58)
    .put(label(name, text.body, { fill: colour.inkSoft }), { left: 18, top: 15 })
    .put(label(value, text.heading, { size: 26 }).as(field), { right: 18, top: 11 });

/** A page of a full-screen window with a view into a place below the head; on its body lies all else. */
export function placePage(path: string, height: number, natural: number, cut = 0): { whole: Piece; body: Piece } {
  const { whole, body } = tabPage();
  const view = box(screen.width, height - 92, { clips: true, mouseThrough: true });
  body.put(view.add(image(path, screen.width, natural).set({ x: 0, y: -cut })), { left: 0, top: 92 });
  body.put(panel('gold-line', screen.width, 12), { left: 0, top: height - 6 });
  return { whole, body };
}

/** A round golden sign with its name below. */
export const roundSign = (icon: string, name: string, field: string, size = 88): Piece =>
  wordUnder(
    iconButton('ui/main/sign.png', size).put(
      image(`ui/function/${icon}.png`, Math.round(size * 0.68)).set({ mouseEnabled: false }),
    ),
    label(name, text.onWood, { size: 21 }),
  ).as(field);

/** A headed card: a place on a board, and what it brings. Code gives it another head, and its height. */
export const rewardCard = (): Piece => {
  const width = 598;
  const ground = image('single/worldBoss/sjboss_07_01.png', width, 210).as('img');
  return new Piece('View', width, 210)
    .add(ground.set({ left: 0, right: 0, top: 0, bottom: 0 }))
    .put(image('ui/gg/medal-1.png', 54, 61).as('imgRank'), { left: 20, top: 4 })
    .put(label('第1名', text.onWood, { fill: '#ffffff', size: 27 }).as('lblRank'), { top: 12 })
    .put(rewards(5, 0.78).as('list'), { left: 26, top: 72 });
};

/** What is left of a beast's life: code gives `panelHp` its share of `imgMaxHp`, and says it in words. */
export const lifeBar = (length: number, words: string): Piece =>
  box(length + 10, 40)
    .put(picture('bar-red', length + 10, 40))
    .put(panel('jgg_01', length, 28).as('imgMaxHp'), { left: 5, top: 6 })
    .put(
      box(length, 28, { clips: true })
        .as('panelHp')
        .put(picture('bar-red-fill', length, 28), { left: 0, top: 0 }),
      { left: 5, top: 6 },
    )
    .put(label('100%', text.count).as(words), { top: 6 });
