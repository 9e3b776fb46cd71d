import {
  box,
  button,
  closeButton,
  colour,
  image,
  itemIcon,
  label,
  Piece,
  panel,
  row,
  screen,
  sign,
  text,
} from '../../kit';

const height = 1180;

/** Where the lanterns hang in the sky. */
const places = [
  [28, 168],
  [204, 128],
  [380, 140],
  [552, 174],
  [28, 392],
  [204, 362],
  [380, 356],
  [552, 396],
];

/** A paper lantern that carries a prize into the night. */
const lantern = () =>
  new Piece('View', 140, 196)
    .put(image('ui/fireworks/lantern.png', 140, 160), { left: 0, top: 0 })
    .put(itemIcon('compass', 76).as('imgIcon').set({ mouseEnabled: false }), { top: 34 })
    .put(label('不迷路罗盘', text.onWood, { size: 20, strokeWidth: 4 }).as('lblItem'), { top: 152 });

/** Fireworks over the harbour: whoever lights one may win what rises in the lanterns. */
export default () => {
  const whole = new Piece('View', screen.width, height);
  whole.put(image('single/activity/yhqd_01.png', screen.width, height), { left: 0, top: 0 });
  whole.put(panel('gold-line', screen.width, 12), { top: 0 });
  places.forEach(([left, top], index) => void whole.put(lantern().as(`goods${index}`), { left, top }));
  whole.put(closeButton(), { right: 12, top: 20 });
  whole.put(sign('Search', '奖励概率', { size: 72 }).as('btnRewardPre'), { left: 16, top: 22 });

  const cost = row([itemIcon('diamond', 42).as('imgCost'), label('60', text.count, { size: 34 }).as('lblCost')]);
  const dock = panel('dock', screen.width, 246)
    .put(label('拿到烟花，回到岛上就能点。满天星会照亮全服！', text.onWood, { size: 23, strokeWidth: 4 }), { top: 22 })
    .put(
      box(500, 30).put(
        label('活动剩余时间:', text.onWood, { size: 21, fill: colour.sand, strokeWidth: 4 }).as('lblActTime'),
      ),
      { top: 58 },
    )
    .put(button('前往充值', { size: 'large', colour: 'blue', width: 280 }).as('btnRecharge'), { left: 40, top: 118 })
    .put(button('', { size: 'large', width: 340 }).as('btnReward'), { right: 40, top: 118 })
    .put(box(340, 74, { mouseEnabled: false }).put(cost), { right: 40, top: 118 });
  return whole.put(dock, { bottom: 0 });
};
