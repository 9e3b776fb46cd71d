import {
  box,
  colour,
  goodsCell,
  innerWidth,
  label,
  Piece,
  panel,
  picture,
  playerHead,
  stamp,
  text,
} from '../../../kit';

/** Something to be reached, who was the first, and what all get for it. */
export default () => {
  const width = innerWidth();
  const veil = box(width, 116, { mouseEnabled: false, visible: false }).put(
    panel('well', width, 116).set({ alpha: 0.4 }),
  );
  return new Piece('View', width, 116)
    .put(panel('row-light', width, 116))
    .put(veil.as('imgMask'), { left: 0, top: 0 })
    .put(playerHead(84).as('uiHead'), { left: 16, top: 16 })
    .put(picture('lock', 46, 54).as('imgLock'), { left: 36, top: 30 })
    .put(label('首位登上第10层', text.name).as('lblDesc'), { left: 118, top: 22 })
    .put(label('海风船长', text.body, { fill: '#b35407' }).as('lblName'), { left: 118, top: 62 })
    .put(label('虚位以待', text.body, { fill: colour.inkSoft }).as('lblVirtual'), { left: 118, top: 62 })
    .put(goodsCell(0.72).as('goods'), { right: 10, top: 10 })
    .put(stamp('已领取', 'stamp-green').as('imgReward').set({ mouseEnabled: false }), { right: 70, top: 34 });
};
