import { checkBox, image, innerWidth, label, Piece, panel, row, slimDialog, text } from '../../kit';

const width = innerWidth(slimDialog);

/** A multiple that can be chosen from some VIP level on. */
export default () => {
  const about = '开启后进入挑战消耗2次挑战次数，击败怪物后获得2份本次挑战的奖励。(2倍和3倍挑战只能同开启1个)';
  return new Piece('View', width, 180)
    .put(panel('card', width, 174), { left: 0, top: 2 })
    .put(image('ui/function/Vip.png', 70), { left: 18, top: 18 })
    .put(
      row(
        [
          label('2倍挑战', text.heading).as('lblMulti'),
          label('(VIP3开启)', text.caption, { fill: '#b35407' }).as('lblVipLimit'),
        ],
        8,
      ),
      { left: 104, top: 18 },
    )
    .put(label(about, text.caption, { width: 360, size: 19, leading: 5 }).as('lblDesc'), { left: 104, top: 58 })
    .put(checkBox().set({ scaleX: 1.3, scaleY: 1.3 }).as('check'), { right: 40, top: 56 });
};
