import { box, image, label, Piece, panel, picture, stamp, text } from '../../kit';
import { pointSize } from '../../kit/travel';

const { width, height } = pointSize;

/** A place to travel to: how it looks, how strong one should be, and whether one is there already. */
export default () => {
  const view = box(150, 116, { clips: true, bgColor: '#2391cf' }).put(image('', 170).as('imgMap'));
  const lock = box(width, height, { mouseEnabled: false }).put(picture('lock', 54), { right: 22 }).as('imgLock');
  const here = stamp('你在这里', 'stamp-green').as('imgCur');
  return new Piece('View', width, height)
    .put(panel('card', width, height))
    .put(view, { left: 12 })
    .put(label('橘帆港', text.heading).as('lblName'), { left: 178, top: 24 })
    .put(label('战0', text.body).as('lblFight'), { left: 178, top: 78 })
    .put(here, { right: 22 })
    .put(lock);
};
