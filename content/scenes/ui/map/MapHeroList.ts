import { box, iconButton, Piece } from '../../kit';
import heroHead from './HeroHeadAnger';

interface Crew {
  columns: number;
  rows: number;
  scale?: number;
}
const [width, height, gap] = [78, 98, 6];

/** The crew's faces. They slide away at a tap on the arrow; a plus says that somebody else could come along. */
export function heroList({ columns, rows, scale = 1 }: Crew): Piece {
  const [wide, high] = [columns * (width + gap) - gap, rows * (height + gap) - gap];
  // There is room for more faces than there are at first: beside them one taps what lies there, such as the small map.
  const props = { repeatX: columns, spaceX: gap, spaceY: gap, scaleX: scale, scaleY: scale, mouseThrough: true };
  const list = new Piece('List', wide, high, props)
    .add(heroHead())
    .as('list')
    .loose()
    .set({ width: wide, height: high });
  const [ownWidth, ownHeight] = [Math.ceil(wide * scale), Math.ceil(high * scale)];
  return new Piece('View', ownWidth + 50, ownHeight, { mouseThrough: true })
    .add(
      box(ownWidth + 4, ownHeight, { mouseThrough: true })
        .as('panel')
        .add(list),
    )
    .put(iconButton('ui/gg/plus-green.png', 40).set({ visible: false, anchorX: 0.5, anchorY: 0.5 }).as('imgAdd'), {
      left: ownWidth,
      top: 30,
    })
    .put(iconButton('ui/gg/arrow-right.png', 26, 36).set({ anchorX: 0.5, anchorY: 0.5, scaleX: -1 }).as('btnOpen'), {
      left: ownWidth + 20,
      top: 80,
    });
}

export default () => heroList({ columns: 3, rows: 3, scale: 0.6 });
