import { box, colour, image, label, picture, screen, tabPage, text } from '../../../kit';
import silver from './item/MonthlyCardSub1';
import gold from './item/MonthlyCardSub2';

const light = { size: 22, strokeWidth: 4 };

/** Two cards that last a month, one under the moon, one under the sun; both may run at once. */
export default () => {
  const { whole, body } = tabPage();
  body.add(image('ui/stall/stock.png', 720, 260).set({ centerX: 0, bottom: 0, mouseEnabled: false }));
  body.put(image('single/offers/night-and-day.jpg', screen.width, 420), { left: 0, top: 90 });
  const words = picture('band', 640, 62).put(label('可累计购买,且2种月卡可同时生效', text.onWood, { size: 25 }), {
    top: 8,
  });
  body.put(box(screen.width, 70).put(words).as('boxTop').set({ anchorX: 0.5, anchorY: 0.5 }), { left: 360, top: 428 });
  body.put(silver().as('uiCard1'), { left: 18, top: 474 });
  body.put(gold().as('uiCard2'), { left: 376, top: 474 });
  body.put(label('每日奖励通过邮件发放', text.onWood, { ...light, fill: colour.sand }), { top: 1122 });
  return whole;
};
