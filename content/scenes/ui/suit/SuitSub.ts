import { box, colour, iconButton, image, label, Piece, page, picture, powerRow, screen, text } from '../../kit';

const [width, height] = [screen.width, 980];

/** Where the badges of each suit hang: beside what they stand for on the figure that wears it. */
const anchors: Readonly<Record<number, readonly (readonly [x: number, y: number])[]>> = {
  1: [
    [518, 96],
    [580, 436],
    [536, 704],
    [30, 566],
    [26, 400],
    [92, 190],
  ],
  2: [
    [530, 130],
    [584, 470],
    [526, 716],
    [34, 610],
    [24, 330],
    [96, 158],
  ],
  3: [
    [516, 60],
    [586, 420],
    [540, 700],
    [40, 640],
    [22, 400],
    [84, 180],
  ],
  4: [
    [506, 66],
    [584, 360],
    [540, 700],
    [52, 650],
    [20, 470],
    [70, 230],
  ],
};

/** A suit on the figure that wears it, and its parts around it. */
export default () => {
  const points = box(width, height, { mouseThrough: true }).as('boxPoint');
  for (const [type, places] of Object.entries(anchors))
    for (const [index, [x, y]] of places.entries()) points.add(box(1, 1, { x, y }).named(`point${type}_${index + 1}`));
  const stage = box(width, height, { mouseThrough: true })
    .put(image('', 600, 660).as('img'), { top: 190 })
    .put(points, { top: 0 });
  for (const [index, [left, top]] of anchors[1].entries())
    stage.put(new Piece('View', 104, 112).of('view/suit/SuitPoint').as(`point${index + 1}`), { left, top });
  return page()
    .add(image('', width, 1600).as('imgBg').set({ centerX: 0, top: 0 }))
    .add(stage.set({ centerX: 0, top: 92 }))
    .put(picture('band', 320, 56).put(label('船长礼服', text.onWood, { size: 28 }).as('lblName'), { top: 5 }), {
      top: 108,
    })
    .put(picture('pill', 250, 56).put(powerRow('lblPower')), { bottom: 24 })
    .put(iconButton('ui/function/GemBookStage.png', 72).as('imgOverview'), { right: 24, bottom: 34 })
    .put(label('总览', text.count, { fill: colour.cream }), { right: 38, bottom: 12 });
};
