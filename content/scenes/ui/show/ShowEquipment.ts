import {
  button,
  cell,
  colour,
  heroPage,
  label,
  type Piece,
  picture,
  type Quality,
  redDot,
  rowWidth,
  spread,
  text,
  values,
} from '../../kit';

interface Worn {
  area: string;
  item?: string;
  quality?: Quality;
  /** Something better lies in the bag. */
  better?: boolean;
  locked?: boolean;
}

const worn: Worn[] = [
  { area: '武器', item: 'weapon-5', quality: 'orange', locked: true },
  { area: '副手', item: 'gun-4', quality: 'purple', better: true },
  { area: '头盔', item: 'hat-6', quality: 'red', locked: true },
  { area: '衣服', item: 'coat-5', quality: 'orange' },
  { area: '手套', better: true },
  { area: '鞋子', item: 'boots-4', quality: 'purple' },
  { area: '戒指', item: 'ring', quality: 'blue', better: true },
  { area: '项链' },
];

/** One place for a piece: what is worn, or the name of what is missing. */
function place({ area, item, quality, better, locked }: Worn): Piece {
  const whole = cell({ item, quality, size: 140 });
  if (!item) {
    whole.put(label(area, text.name, { fill: colour.inkSoft }), better ? { bottom: 18 } : {});
    if (better) whole.put(picture('plus', 54), { top: 30 });
  }
  if (locked) whole.put(picture('lock', 28, 33), { left: 8, top: 6 });
  return better ? whole.put(redDot(), { right: -6, top: -6 }) : whole;
}

/** What a hero wears. */
export default () =>
  heroPage(
    2,
    [
      values([
        ['attack', '攻击', '1285', ''],
        ['hp', '生命', '8640', ''],
      ]),
      spread(worn.slice(0, 4).map(place), rowWidth),
      spread(worn.slice(4).map(place), rowWidth),
      spread(
        [label('LV.36', text.heading), button('一键穿戴', { size: 'large', width: 300, calls: true }).as('btnDress')],
        rowWidth,
      ),
    ],
    14,
  );
