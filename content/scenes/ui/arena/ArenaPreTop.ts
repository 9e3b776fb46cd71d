import { box, colour, image, label, Piece, panel, picture, text } from '../../kit';

const length = 196;

/** Of one side: who, how strong, how much life is left. */
const side = (end: 'L' | 'R'): Piece => {
  const isOwn = end === 'L';
  const at = (value: number) => (isOwn ? { left: value } : { right: value });
  const bar = box(length, 22, { clips: true })
    .as(`imgHpMax${end}`)
    .put(panel('jgg_01', length, 22), { left: 0, top: 0 });
  const fill = picture(isOwn ? 'bar-green-fill' : 'bar-red-fill', length, 22);
  bar.put(fill.as(`imgHp${end}`), { left: 0, top: 0 });
  const whole = new Piece('Box', 212, 104)
    .put(label('海风船长', text.onWood, { size: 20 }).as(`lblName${end}`), { ...at(8), top: 0 })
    .put(label('12.8万', text.count, { size: 19, fill: colour.gold }).as(`lblPower${end}`), { ...at(8), top: 28 })
    .put(bar, { left: 8, top: 58 });
  if (!isOwn) whole.put(image('ui/gg/bar-red-fill.png', 6, 22).as('imgHpR2'), { left: 8, top: 58 });
  return whole.put(label('100%', text.count, { size: 19 }).as(`lblHp${end}`), { top: 57 });
};

/** The two who meet, and the time that is left. */
export default () =>
  new Piece('View', 540, 110, { mouseThrough: true })
    .put(side('L'), { left: 0, top: 0 })
    .put(panel('smoke', 104, 46), { left: 216, top: 30 })
    .put(label('01:30', text.count, { size: 24, fill: '#ffe27a' }).as('lblTime'), { top: 38 })
    .put(side('R'), { right: 0, top: 0 });
