import { box, colour, iconButton, image, label, Piece, page, picture, powerRow, screen, text } from '../../kit';

const [width, height] = [screen.width, 980];

/** Where the badges of each suit hang: beside what they stand for on the figure that wears it. */
const anchors: Readonly<Record<number, readonly (readonly [x: number, y: number])[]>> = {
  1: [
    [530, 190],
    [584, 520],
    [524, 760],
    [40, 640],
    [24, 470],
    [88, 262],
  ],
  2: [
    [520, 210],
    [584, 560],
    [530, 780],
    [48, 690],
    [24, 420],
    [96, 230],
  ],
  3: [
    [500, 200],
    [584, 500],
    [540, 750],
    [56, 720],
    [24, 500],
    [84, 250],
  ],
  4: [
    [540, 180],
    [588, 450],
    [530, 770],
    [48, 720],
    [20, 560],
    [76, 290],
  ],
};

const badge = { width: 104, height: 112 };
/** Badges grow from there. */
const middleOf = ([x, y]: readonly [number, number]) => ({ x: x + badge.width / 2, y: y + badge.height / 2 });

/** A suit on the figure that wears it, and its parts around it. */
export default () => {
  const points = box(width, height, { mouseThrough: true }).as('boxPoint');
  for (const [type, places] of Object.entries(anchors))
    for (const [index, place] of places.entries())
      points.add(box(1, 1, middleOf(place)).named(`point${type}_${index + 1}`));
  const stage = box(width, height, { mouseThrough: true })
    .put(image('', 540, 594).as('img'), { top: 306 })
    .put(points, { top: 0 });
  for (const [index, place] of anchors[1].entries()) {
    const point = new Piece('View', badge.width, badge.height, { ...middleOf(place), anchorX: 0.5, anchorY: 0.5 });
    stage.add(point.of('view/suit/SuitPoint').as(`point${index + 1}`));
  }
  return page()
    .add(image('', width, 1600).as('imgBg').set({ centerX: 0, top: 0 }))
    .add(stage.set({ centerX: 0, top: 92 }))
    .put(picture('band', 320, 56).put(label('船长礼服', text.onWood, { size: 28 }).as('lblName'), { top: 5 }), {
      top: 108,
    })
    .put(picture('pill', 250, 56).put(powerRow('lblPower')), { bottom: 24 })
    .put(iconButton('ui/function/Suit.png', 72).as('imgOverview'), { right: 24, bottom: 34 })
    .put(label('总览', text.count, { fill: colour.cream }), { right: 38, bottom: 12 });
};
