import { box, image, label, Piece, panel, picture, stamp, text } from '../../kit';
import { pointSize } from '../../kit/travel';

const { width, height } = pointSize;
const [wide, high] = [width - 20, 216];

/** A place to travel to: how it looks, how strong one should be, and whether one is there already. */
export default () => {
  const view = box(wide - 8, high - 8, { clips: true, bgColor: '#2391cf' }).put(image('', wide + 20).as('imgMap'));
  const map = box(wide, high)
    .put(view)
    .put(picture('frame', wide, high).set({ mouseEnabled: false }));
  const lock = box(wide, high, { mouseEnabled: false })
    .put(panel('smoke', wide - 10, high - 10))
    .put(picture('lock', 72, 84))
    .as('imgLock');
  return new Piece('View', width, height)
    .put(panel('card', width, height))
    .put(map, { top: 10 })
    .put(stamp('你在这里', 'stamp-green').as('imgCur'), { top: 150 })
    .put(lock, { top: 10 })
    .put(label('橘帆港', text.heading, { size: 30 }).as('lblName'), { left: 18, top: 240 })
    .put(label('战0', text.name, { fill: '#b35407' }).as('lblFight'), { right: 18, top: 244 });
};
