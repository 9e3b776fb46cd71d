import { colour, image, label, Piece, panel, text } from '../../kit';

/** What somebody says, over his head: one line, and a second one. The tail's tip is the lower edge's middle. */
export default () => {
  const words = (name: string, top: number) =>
    label('', text.name, { size: 25, fill: colour.ink }).as(name).set({ x: 24, y: top });
  return new Piece('View', 420, 134, { mouseEnabled: false }).add(
    panel('bubble', 420, 108).as('imgBg').set({ x: 0, y: 0 }),
    image('ui/gg/bubble-tail.png', 40, 30).as('imgTail').set({ x: 190, y: 102 }),
    words('lblFirst', 20),
    words('lblSecond', 54),
  );
};
