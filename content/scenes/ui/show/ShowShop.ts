import type { Piece } from '../../kit';
import {
  button,
  type CellOptions,
  cell,
  column,
  dialog,
  innerWidth,
  itemIcon,
  label,
  panel,
  quality,
  row,
  space,
  spread,
  stamp,
  tag,
  text,
} from '../../kit';

interface Offer {
  goods: CellOptions;
  name: string;
  limit: string;
  action: Piece;
  off?: string;
  spent?: boolean;
}

const buy = (currency: string, amount: string) => button(amount, { icon: `icon/item/${currency}.png`, width: 176 });

const offers: Offer[] = [
  {
    goods: { item: 'map', quality: 'purple', count: '20' },
    name: '航海手册',
    limit: '今日可买 3/5',
    action: buy('gold', '1.2万'),
    off: '8折',
  },
  { goods: { item: 'key', quality: 'blue' }, name: '旧船舱钥匙', limit: '今日可买 1/1', action: buy('diamond', '60') },
  {
    goods: { item: 'trident', quality: 'red' },
    name: '潮汐三叉戟',
    limit: '本周可买 1/1',
    action: buy('diamond', '4800'),
    off: '5折',
  },
  {
    goods: { item: 'horn', quality: 'orange', count: '2' },
    name: '集合号角',
    limit: '本周可买 2/2',
    action: buy('gold', '30万'),
  },
  {
    goods: { item: 'coconut', quality: 'green', count: '10' },
    name: '椰子',
    limit: '今日可买 0/3',
    action: stamp('已售罄'),
    spent: true,
  },
  {
    goods: { item: 'compass', quality: 'orange' },
    name: '不迷路罗盘',
    limit: '本周可买 1/1',
    action: buy('diamond', '320'),
  },
];

/** Cards of one width, each with what it costs in its button. */
function card({ goods, name, limit, action, off, spent }: Offer): Piece {
  const whole = panel(spent ? 'card-disabled' : 'card', innerWidth(), 128);
  whole.put(cell({ ...goods, size: 100 }), { left: 14, top: 12 });
  const words = [
    label(name, text.heading, { fill: quality[goods.quality ?? 'white'].ink }),
    label(limit, text.caption),
  ];
  whole.put(column(words, space.hair, 'left'), { left: 132 });
  if (off) whole.put(tag(off), { left: -4, top: 4 });
  return whole.put(action, { right: 18 + (176 - action.width) / 2 });
}

export default () => {
  const time = row([itemIcon('hourglass', 30), label('05:42:18 后刷新', text.body)], space.hair);
  return dialog({
    title: '杂货船',
    tabs: ['每日', '公会', '竞技', '限时'],
    gap: 10,
    rows: [spread([time, button('刷新', { size: 'small', colour: 'blue' })], innerWidth()), ...offers.map(card)],
  });
};
