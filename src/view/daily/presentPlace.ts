import { Box } from '#engine/controls/Box';
import type { Node } from '#engine/Node';
import { backOut, sineInOut } from '#engine/tween/ease';
import { tween } from '#engine/tween/Tween';
import type { GeneralFightRef } from '#frame/tables/GeneralRefMgr';
import { celebrate } from '../common/celebrate';
import { AchieveCard } from './AchieveCard';

const [rise, stay, flight] = [260, 900, 320];
const size = 2.6;
const dusk = { colour: '#0b1c33', alpha: 0.6 };

/** Shows a place of the line-up that has just been won, large and in light, and lets it take its seat. Taps pass through. */
export function presentPlace(page: Node, ref: GeneralFightRef, seat: Node) {
  const shade = page.addChild(Object.assign(new Box(), { bgColor: dusk.colour, mouseEnabled: false, alpha: 0 }));
  shade.size(page.width, page.height);
  const card = page.addChild(new AchieveCard());
  card.dataSource = ref;
  card.mouseEnabled = false;
  const [x, y] = [card.width / 2, card.height / 2];
  card.pivot.set(x, y);
  card.scale.set(0);
  card.position.set(page.width / 2, page.height / 2);
  const home = page.toLocal(seat.toGlobal({ x: seat.width / 2, y: seat.height / 2 }));
  tween(shade, { alpha: dusk.alpha }, rise);
  tween(card, { scaleX: size, scaleY: size }, rise, { ease: backOut, done: () => celebrate(card, 'place', x, y) });
  tween(shade, { alpha: 0 }, flight, { delay: rise + stay, done: () => shade.destroy() });
  const land = () => {
    card.destroy();
    celebrate(seat, 'place', seat.width / 2, seat.height / 2);
  };
  const there = { x: home.x, y: home.y, scaleX: 1, scaleY: 1 };
  tween(card, there, flight, { delay: rise + stay, ease: sineInOut, done: land });
}
