import { box, closeButton, iconButton, image, label, Piece, panel, picture, screen, text } from '../../kit';

const height = 1180;

/** The swimming market: from stall to stall, in the order in which they stand. */
export default () => {
  const whole = new Piece('View', screen.width, height);
  whole.put(image('single/market/day.jpg', screen.width, height).as('img'), { left: 0, top: 0 });
  whole.put(panel('gold-line', screen.width, 12), { top: 0 });
  const stalls = new Piece('Panel', 590, 740, { vScrollBarSkin: '' }).as('panelItem').add(box(590, 740).as('box'));
  whole.put(stalls, { left: 65, top: 340 });
  const arrow = (side: 'left' | 'right') => iconButton(`ui/gg/arrow-${side}.png`, 48, 66);
  whole.put(arrow('left').as('btnLeft'), { left: 8, top: 640 }).put(arrow('right').as('btnRight'), {
    right: 8,
    top: 640,
  });
  whole.put(closeButton(), { right: 12, top: 20 });
  const dot = new Piece('Box', 26, 24).put(picture('gg_46_01', 22).named('img'));
  const foot = panel('dock', screen.width, 84)
    .put(new Piece('List', 120, 24, { repeatY: 1, spaceX: 8 }).as('list').add(dot), { left: 36, top: 36 })
    .put(picture('pill', 330, 44).put(label('剩余时间:2天06:30:08', text.count).as('lblTime'), { top: 8 }), {
      right: 30,
      top: 26,
    });
  return whole.put(foot, { bottom: 0 });
};
