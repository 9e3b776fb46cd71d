// The bridles of mounts, one for each grade: the further, the prouder. `ui/mount/rein-<grade>`
import { clay, disc, line, mirrored, shape } from '../../figures/figure/clay';
import { colours, darker, lighter } from '../../figures/figure/colours';
import { at, type Drawing, type Drawings, inFolder, sign } from '../drawing';

const looks: readonly [leather: string, metal: string, jewel: string][] = [
  ['#c9a35e', '#a8703c', ''],
  ['#b06a36', colours.steel, '🐚'],
  ['#5da03a', colours.steel, '🍀'],
  ['#e0679a', colours.steel, '🌸'],
  ['#1f9c94', '#e09a5c', '🔔'],
  ['#3580d8', colours.steel, '💧'],
  ['#6a4fc8', colours.steel, '🌙'],
  ['#e0602c', colours.gold, '☀️'],
  ['#a02438', colours.gold, '🔱'],
  ['#27366e', colours.gold, '👑'],
];

const rein = ([leather, metal, jewel]: (typeof looks)[number]): Drawing => ({
  width: 220,
  height: 220,
  body: at(
    110,
    96,
    `<ellipse cx="0" cy="110" rx="74" ry="10" fill="#3a2010" fill-opacity=".25"/>` +
      clay(4, line('M-44 34Q-84 108 0 104Q84 108 44 34', darker(leather, 0.3), 13)) +
      clay(4, line('M-50 -44Q0 -92 50 -44', leather, 17)) +
      clay(4, mirrored(line('M50 -44Q52 -8 44 28', leather, 16))) +
      clay(4, line('M-48 8Q0 40 48 8', lighter(leather, 0.15), 15)) +
      clay(4, line('M-51 -34Q0 -8 51 -34', lighter(leather, 0.25), 17)) +
      line('M-44 -31Q0 -9 44 -31M-40 14Q0 40 40 14', lighter(leather, 0.6), 2, 'stroke-dasharray="7 6"') +
      clay(2, mirrored(disc(46, 32, 17, metal) + disc(51, -40, 9, metal))) +
      mirrored(disc(46, 32, 8, darker(leather, 0.6))) +
      clay(2, shape('M-15 -16L0 -30L15 -16L0 -2Z', metal)),
  ).concat(jewel && sign(jewel, 81, 42, 58)),
});

export const reins: Drawings = inFolder(
  'ui/mount',
  Object.fromEntries(looks.map((look, index) => [`rein-${index + 1}`, rein(look)])),
);
