// The emblems of captains' titles: the further they have sailed, the prouder.
import { colours } from '../../figures/figure/colours';
import { type Drawings, inFolder } from '../drawing';
import { token } from './items';

const wood = '#b9854f';
const emblems = [
  token(wood, colours.sky, '🛶'),
  token(wood, colours.teal, '⛵'),
  token(colours.steel, colours.green, '⚓'),
  token(colours.steel, colours.blue, '🧭'),
  token(colours.steel, colours.purple, '🐬'),
  token(colours.gold, colours.teal, '🐙'),
  token(colours.gold, colours.blue, '🐳'),
  token(colours.gold, colours.purple, '🔱'),
  token(colours.gold, colours.red, '👑'),
];

export const voyageTitles: Drawings = inFolder(
  'ui/voyage',
  Object.fromEntries(
    emblems.map(({ body, defs }, index) => [
      `title-${index + 1}`,
      { width: 160, height: 160, body: `<g transform="scale(2)">${body}</g>`, defs },
    ]),
  ),
);
