// Kinds of goods to choose from: headed rows of buttons that can be switched on and off.
import { space, text } from '../../theme/tokens';
import { row } from './layout';
import { box, Piece } from './Piece';
import { image, label, panel, picture } from './pieces';

const size = { width: 144, height: 62 };

/** One kind, with its picture where it has one; a chosen one has a tick. */
export const filterButton = (): Piece => {
  const { width, height } = size;
  const words = row([image('', 40).as('imgIcon'), label('白色', text.name, { size: 23 }).as('lblName')], 6);
  const chosen = panel('card-on', width, height).put(picture('seal-green', 32), { right: -10, top: -13 });
  return new Piece('View', width, height)
    .put(panel('card', width, height).as('imgBg'), { left: 0, top: 0 })
    .put(chosen.set({ visible: false }).as('imgSelect'), { left: 0, top: 0 })
    .add(words.set({ centerX: 0, centerY: -3 }));
};

/** So many in a row, under a line that says what they are. */
export function filterRows(width: number, title: string, name: string, [columns, rows]: [number, number]): Piece {
  const gap = columns < 4 ? space.large : space.small;
  const [across, down] = [columns * (size.width + gap) - gap, rows * (size.height + space.small) - space.small];
  const list = new Piece('List', across, down, { repeatX: columns, spaceX: gap, spaceY: space.small });
  return box(width, down + 42)
    .put(label(title, text.heading, { size: 26 }), { left: 4, top: 0 })
    .put(list.add(filterButton()).as(name), { top: 42 });
}
