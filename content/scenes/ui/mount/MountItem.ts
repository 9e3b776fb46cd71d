import { box, colour, label, mountCard, panel, picture, powerRow, starRow, text } from '../../kit';

const [width, height] = [212, 316];

/** One mount: its level, stars and power, or that it is still missing. */
export default () => {
  const owned = box(width, 110)
    .as('box')
    .put(label('小霸龙', text.count, { size: 24 }).as('lblName'), { left: 18, top: 0 })
    .put(label('Lv.1', text.count, { size: 20 }).as('lblLv'), { right: 18, top: 4 })
    .put(starRow('uiStar', 26), { top: 34 })
    .put(powerRow('lblPower', 24), { bottom: 9 });
  const missing = box(width, 110)
    .as('boxLock')
    .put(label('小霸龙', text.count, { size: 24 }).as('lblName1'), { bottom: 54 })
    .put(label('未获取', text.count, { size: 22, fill: colour.sand }), { bottom: 10 });
  return mountCard(width, height)
    .put(panel('jgg_46_04', width - 24, 40).as('imgFight'), { bottom: 16 })
    .put(owned, { bottom: 12 })
    .put(missing, { bottom: 12 })
    .put(picture('lock', 34, 40).as('imgLock'), { left: 14, top: 14 });
};
