// What can be put into a message, and what can't.
import { EChatFaceType } from '#frame/enums/shared';
import { table } from '../table';

/** New ones come last: messages that are kept name them by their place. */
const faces = [
  ...['smile', 'laugh', 'wink', 'love', 'cool', 'kiss', 'tongue', 'think', 'shy', 'cry', 'angry', 'fear', 'sleep'],
  ...['sweat', 'party', 'salute', 'thumb', 'clap', 'strong', 'heart', 'broken', 'rose', 'fire', 'skull', 'parrot'],
  ...['ship', 'gold'],
];

table(
  'ChatFaceRef',
  faces.map((name, index) => ({
    refId: `#${index + 1}#`,
    type: EChatFaceType.Image,
    faceIcon: `${name}.png`,
    text: name,
  })),
  { key: [] },
);

const blocked = [
  ...[
    '外挂',
    '私服',
    '代练',
    '代充',
    '买号',
    '卖号',
    '刷钻石',
    '加微信',
    '加QQ',
    '返利',
    '赌博',
    '博彩',
    '刷单',
    '贷款',
  ],
  ...['混蛋', '王八蛋', '滚蛋', '去死', '白痴', '智障', '废物', 'fuck', 'shit', 'idiot'],
];

/** Nobody shall read them by looking into the game's files. */
const hidden = (word: string) => `w${btoa(String.fromCharCode(...new TextEncoder().encode(word)))}`;

table(
  'ShieldWordRef',
  blocked.map(word => ({ refId: hidden(word) })),
  { key: [] },
);
