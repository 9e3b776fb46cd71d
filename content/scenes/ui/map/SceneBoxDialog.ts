import { box, button, dialog, iconButton, image, innerWidth, label, Piece, row, text, turningRays } from '../../kit';
import { goodsSize } from '../../kit/goods';

const columns = 4;

/** A chest, what may be in it, and how many the captain may still open today. */
export default () => {
  const lid = new Piece('Skeleton', 0, 0, { url: 'spine/map/baoxiang.sk', scaleX: 1.9, scaleY: 1.9 }).as('uiAni');
  const chest = box(innerWidth(), 250, { clips: true })
    .add(turningRays(640).set({ centerX: 0, y: 140 }))
    .put(image('ui/effect/glow.png', 420).set({ mouseEnabled: false }))
    .add(lid.loose().set({ x: innerWidth() / 2, y: 234 }));
  const list = new Piece('List', columns * goodsSize.width, goodsSize.height, {
    repeatX: columns,
    spaceY: -22,
    vScrollBarSkin: '',
  }).as('list');
  const left = row([label('今天还能打开', text.body, { size: 24 }), label('5/5', text.name).as('lblCount')], 8);
  const twice = box(270, 96)
    .put(button('双倍打开', { colour: 'blue', size: 'large', width: 250 }).as('btnGet2'), { left: 0, bottom: 0 })
    .put(iconButton('ui/function/MonthCard.png', 60).as('imgAD'), { right: 0, top: -8 })
    .as('boxTwice');
  return dialog({
    title: '发现宝箱',
    titleWidth: 300,
    rows: [chest, list, left],
    gap: 14,
    buttons: [twice, button('打开', { size: 'large', width: 250 }).as('btnGet1')],
  });
};
