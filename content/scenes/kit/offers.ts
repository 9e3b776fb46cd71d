// What the screens of events and offers have in common, beside the pieces of all windows.
import { colour, screen, text } from '../../theme/tokens';
import { planks } from './fullScreen';
import { alongTop } from './layout';
import { box, Piece } from './Piece';
import { backButton, closeButton, image, label, panel, picture } from './pieces';
import { atTop } from './tabFrame';
import { sheet, stretched, tabPage } from './window';

/** A board to write a name on. */
export const fairBoard = (width: number, height = 48) => image('ui/fair/board.png', width, height);

/** The size of the pictures in `single/offers/`. */
const banner = { width: screen.width, height: 420 };

export interface BannerOptions {
  /** The share of its height that is cut off above. */
  top?: number;
  /** The field of the view that holds the picture, where code sets it. */
  part?: string;
}

/** One of them in a golden frame. */
export function bannerView(name: string, width: number, height: number, { top = 0, part }: BannerOptions = {}): Piece {
  const inner = width - 10;
  const full = Math.round((inner * banner.height) / banner.width);
  const picked = image(`single/offers/${name}.jpg`, inner, full).set({ x: 0, y: -Math.round(full * top) });
  const view = box(inner, height - 10, { clips: true }).add(part ? picked.as(part) : picked);
  return box(width, height)
    .put(view)
    .put(picture('frame', width, height).set({ mouseEnabled: false }));
}

export interface OfferPage {
  /** A picture of `single/offers/`. */
  scene: string;
  /** The function whose sign lies on the parchment. */
  sign: string;
  /** Where the parchment begins. */
  edge?: number;
  /** Room that stays free below the parchment. */
  foot?: number;
}

/** A page about an offer: its picture from edge to edge, and parchment below, which is higher on tall screens. */
export function offerPage({ scene, sign, edge = 440, foot = 16 }: OfferPage): { whole: Piece; body: Piece } {
  const { whole, body } = tabPage();
  const height = Math.min(banner.height, edge - 74);
  const view = box(banner.width, height, { clips: true });
  body.put(view.add(image(`single/offers/${scene}.jpg`, banner.width, banner.height)), { left: 0, top: 90 });
  if (height === banner.height) body.put(panel('gold-line', banner.width, 12), { left: 0, top: 84 + height });
  body.add(stretched(sheet(704, 700, sign), edge, foot));
  return { whole, body };
}

/** What the player has reached so far, on a board over the edge of the parchment. */
export const offerBoard = (name: string, words: string, width = 420) =>
  fairBoard(width, 56).put(label(words, text.onWood, { size: 25 }).as(name), { top: 10 });

/** Until when, in the corner of the picture. */
export const offerTime = (name = 'lbTime', words = '剩余12日 08:30:00', width = 330) =>
  picture('pill', width, 42).put(label(words, text.count, { size: 21 }).as(name), { top: 7 });

/** What is a tab's page elsewhere, as a window of its own: on planks, with a way back above it. */
export function ownWindow(page: (ground: Piece) => Piece, title: string): Piece {
  return page(planks().set({ ...alongTop, bottom: 0 }))
    .add(panel('header', screen.width, 92).set(alongTop))
    .put(atTop(backButton()), { left: 12, top: 5 })
    .put(atTop(label(title, text.title, { stroke: colour.outline }).as('lblTitle')), { left: 98, top: 18 });
}

export interface PosterOptions {
  height: number;
  /** Fills the poster's upper part. */
  picture: Piece;
}

export const posterWidth = 700;

/** A dialog like a poster: a picture from edge to edge, parchment below, a golden frame around both. */
export const poster = ({ height, picture: shown }: PosterOptions): Piece =>
  new Piece('View', posterWidth, height)
    .put(panel('shadow', posterWidth + 52, height + 52).set({ mouseEnabled: false, hollow: true }), { top: -20 })
    .put(panel('parchment', posterWidth - 12, height - 12))
    .put(shown, { top: 10 })
    .put(picture('frame', posterWidth, height).set({ mouseEnabled: false }))
    .put(closeButton(), { right: -4, top: -8 });
