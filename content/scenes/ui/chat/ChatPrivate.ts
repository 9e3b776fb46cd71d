import { colour, emptyIsle, Piece, panel } from '../../kit';
import { messages, talkPage } from './ChatSystem';
import { chatWidth } from './item/ChatItem';

const height = 128;

/** Above the messages are those with whom one talks. */
export default () =>
  talkPage()
    .add(messages(height + 14, 0))
    .add(
      panel('smoke', chatWidth - 4, height)
        .set({ left: 6, top: 8 })
        .as('imgPartners'),
    )
    .add(
      new Piece('List', chatWidth - 24, height, { repeatY: 1, hScrollBarSkin: '', spaceX: 4 })
        .as('listPrivate')
        .set({ left: 16, top: 8 }),
    )
    .add(
      emptyIsle('还没有和谁说过话。点一点船长们的头像，就能私聊', 'talk', { fill: colour.cream, size: 24 })
        .as('lblNone')
        .set({ centerX: 0, top: 440 }),
    );
