import { box, button, field, label, Piece, panel, row, space, text } from '../../kit';

const fields = ['tiX', 'tiY', 'tiW', 'tiH'];

/** A figure with the box in which it can be hit. */
export default () => {
  const whole = new Piece('View', 680, 420).put(panel('card', 680, 412));
  const stage = box(0, 0)
    .loose()
    .set({ x: 200, y: 330 })
    .add(box(0, 0).loose().as('boxSk'), box(10, 10, { bgColor: '#e8404a', alpha: 0.35 }).as('boxSize'));
  whole.add(stage.as('box'));
  whole.put(label('10001', text.heading).as('lblId'), { right: 24, top: 18 });
  fields.forEach((name, index) => {
    whole.put(field(name, 130), { right: 24, top: 66 + index * 60 });
  });
  const small = (words: string, name: string) => button(words, { size: 'small', colour: 'blue' }).as(name);
  return whole.put(row([small('填入', 'btnInput'), small('导出', 'btnExport')], space.small), {
    right: 24,
    bottom: 24,
  });
};
