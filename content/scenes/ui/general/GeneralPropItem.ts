import { colour, innerWidth, label, Piece, panel, text } from '../../kit';

/** Two attributes side by side. */
export default () => {
  const width = innerWidth();
  const half = width / 2;
  const words = (name: string, left: number) =>
    label('暴击', text.body, { fill: colour.inkSoft, size: 24 }).as(name).set({ x: left, y: 10 });
  const value = (name: string, right: number) => label('0', text.name, { size: 26 }).as(name).set({ right, y: 9 });
  return new Piece('View', width, 52)
    .put(panel('well', width, 52).as('imgBg'))
    .add(words('lblName1', 18), value('lblValue1', half + 24), words('lblName2', half + 18), value('lblValue2', 24));
};
