import {
  box,
  button,
  colour,
  goodsCell,
  goodsSize,
  image,
  label,
  Piece,
  panel,
  picture,
  screen,
  stretched,
  tabPage,
  text,
} from '../../../kit';
import row from './item/ZhanLingItem';

const light = { size: 23, fill: colour.cream, strokeWidth: 4 };
const scale = 0.62;

/** What the senior pass brings in all, on a plate that is as wide as its goods. */
function treasures(): Piece {
  const each = Math.round(goodsSize.width * scale);
  const list = new Piece('List', 654, goodsSize.height, {
    repeatY: 1,
    hScrollBarSkin: '',
    scaleX: scale,
    scaleY: scale,
  })
    .as('listTotalReward')
    .add(goodsCell());
  const whole = box(700, 120);
  whole.exact = false;
  return whole
    .add(
      panel('plate', 4 * each + 178, 120)
        .as('img')
        .set({ centerX: 0, y: 0 }),
    )
    .add(list.set({ anchorX: 0.5, centerX: 0, y: 6 }))
    .add(label('', text.caption, { size: 19, fill: colour.sand }).as('lblDesc').set({ centerX: 0, y: 90 }));
}

/** A pass: its picture, what its senior line holds, and the levels with both lines. */
export default (ground?: Piece) => {
  const { whole, body } = tabPage(ground);
  body.put(image('single/activity/zl_01_01.png', screen.width, 420).as('imgTopBg'), { left: 0, top: 90 });
  body.put(image('', 240, 120).as('imgTop').set({ mouseEnabled: false }), { left: 420, top: 100 });
  body.put(picture('pill', 320, 42).put(label('剩余12日 08:30:00', text.count).as('lbTime'), { top: 7 }), {
    left: 24,
    top: 212,
  });
  body.put(button('¥30解锁', { width: 240 }).as('btnUnlockSenior'), { left: 24, top: 274 });
  body.put(treasures(), { left: 10, top: 382 });

  const heads = panel('header', screen.width, 64)
    .put(label('普通奖励', text.onWood, light), { left: 72, top: 12 })
    .put(label('进度', text.onWood, light), { left: 249, top: 12 })
    .put(label('高级宝藏', text.onWood, { ...light, fill: colour.gold }), { left: 462, top: 12 });
  body.add(stretched(panel('parchment', 704, 500), 548, 106));
  const list = new Piece('List', 672, 480, { repeatX: 1, spaceY: 0, vScrollBarSkin: '' }).as('listReward').add(row());
  body.add(stretched(list, 572, 122));
  body.put(heads, { left: 0, top: 506 });
  body.put(label('解锁后，之前的高级宝藏也能领', text.onWood, { ...light, size: 20, fill: colour.sand }), {
    left: 28,
    bottom: 40,
  });
  body.put(button('一键领取', { size: 'large', width: 300 }).as('btnOkeReward'), { right: 20, bottom: 12 });
  return whole;
};
