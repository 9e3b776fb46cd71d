import {
  box,
  button,
  colour,
  image,
  itemIcon,
  label,
  Piece,
  panel,
  picture,
  poster,
  posterWidth,
  rewards,
  row,
  text,
} from '../../kit';
import tab from './item/LimitTimeGiftButtonItem';

/** A gift that waits for a short while only. */
export default () => {
  const whole = poster({ height: 900, picture: image('single/offers/urgent.jpg', posterWidth - 20, 432) });
  const worth = picture('burst', 150)
    .set({ skin: 'ui/effect/burst.png' })
    .put(label('超值', text.name, { size: 24, fill: colour.bad }), { top: 40 })
    .put(label('300%', text.heading, { size: 33, fill: colour.bad }).as('lbFl'), { top: 66 });
  const tabs = new Piece('List', 650, 82, { repeatY: 1, spaceX: 10, hScrollBarSkin: '', centerX: 0 })
    .as('listBtn')
    .add(tab());
  const arrow = (side: 'left' | 'right', name: string) =>
    picture(`arrow-${side}`, 30, 41).set({ mouseEnabled: false }).as(name);
  const price = row([itemIcon('diamond', 42).as('imgCost'), label('680', text.count, { size: 34 }).as('lbCost')], 4);
  const buy = button('', { size: 'large', width: 360 })
    .as('btnPur')
    .put(box(360, 70, { mouseEnabled: false }).put(price).as('boxCost'), { top: 0 })
    .put(box(360, 70, { mouseEnabled: false }).put(label('¥30购买', text.count, { size: 34 }).as('lbPur')), { top: 0 });
  return whole
    .put(
      picture('pill', 420, 48).put(label('限时礼包倒计时:01:29:30', text.count, { size: 23 }).as('lbTime'), { top: 9 }),
      {
        top: 26,
      },
    )
    .put(worth, { left: 22, top: 70 })
    .put(tabs, { top: 430 })
    .put(arrow('left', 'imgLeft'), { left: 0, top: 458 })
    .put(arrow('right', 'imgRight'), { right: 0, top: 458 })
    .put(box(620, 40).put(label('升到20级，一口气补满', text.heading).as('lbCount')), { top: 536 })
    .put(panel('well', 640, 146).put(rewards(4, 0.96).as('listReward').set({ centerX: 0 }), { top: 8 }), { top: 588 })
    .put(buy, { bottom: 44 });
};
