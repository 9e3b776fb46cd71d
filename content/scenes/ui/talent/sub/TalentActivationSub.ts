import { box, button, colour, image, label, Piece, panel, row, screen, stamp, text } from '../../../kit';

const [width, height] = [400, 236];

/** What a talent gives and costs, in a bubble beside it. A tap anywhere closes it. */
export default () => {
  const cost = row([image('icon/item/clover.png', 40).as('imgItem'), label('0', text.name).as('lbNumCount')], 4);
  const pay = box(width, 76)
    .as('boxActivation')
    .put(cost.as('boxItem'), { left: 34, top: 18 })
    .put(button('激活', { width: 170 }).as('btnAc'), { right: 26, top: 2 });
  const bubble = panel('bubble', width, height)
    .as('img')
    .put(label('天赋', text.heading).as('lbName'), { top: 18 })
    .put(label('', text.body, { width: width - 60, align: 'center', fill: colour.inkSoft }).as('lbCount'), { top: 66 })
    .put(pay, { left: 0, bottom: 20 })
    .put(stamp('已激活', 'stamp-green').as('imgActivation'), { bottom: 26 })
    .add(
      image('ui/talent/tail.png', 40, 24)
        .as('imgTail')
        .set({ anchorX: 0.5, x: 110, y: height - 6 }),
    );
  return new Piece('View', screen.width, screen.height).add(bubble.set({ x: 160, y: 400 }));
};
