import { colour, label, Piece, panel, picture, text } from '../../../kit';

/** An attribute now and at the next level. */
export default () => {
  const value = (name: string, count: string, fill: string, left: number, whole: Piece) =>
    whole
      .put(label('攻击', text.body, { fill: colour.inkSoft }).as(name), { left, top: 13 })
      .put(label('+120', text.name, { fill }).as(count), { left: left + 56, top: 10 });
  const whole = new Piece('View', 340, 50).put(panel('well', 340, 50));
  value('lbName', 'lbCount', colour.ink, 14, whole);
  whole.put(picture('arrow-right', 18, 26), { left: 162, top: 12 });
  return value('lbName1', 'lbCount1', colour.good, 190, whole);
};
