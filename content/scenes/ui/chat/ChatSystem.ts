import { colour, emptyIsle, Piece, screen } from '../../kit';
import { chatWidth } from './item/ChatItem';

/** What has been said, the newest at the foot. */
export const messages = (top: number, spaceY: number) =>
  new Piece('List', chatWidth, 0, { repeatX: 1, vScrollBarSkin: '', spaceY, left: 4, top, bottom: 12 })
    .loose()
    .set({ width: chatWidth })
    .as('listChat');

/** Stands where nothing has been said yet. */
export const silence = () =>
  emptyIsle('海面很安静，说句话吧', 'talk', { fill: colour.cream, size: 25 })
    .as('lblNone')
    .set({ centerX: 0, top: 440 });

/** A page that fills the sea between the channels and the edge. */
export const talkPage = () => {
  const whole = new Piece('View', chatWidth + 8, screen.height - 400);
  whole.exact = false;
  return whole;
};

export default () => talkPage().add(messages(14, 2)).add(silence());
