import { colour, label, Piece, panel, row, text } from '../../kit';

/** Lies in the dialog for giving many at once: what the thing is, and how many are still welcome today. */
export default () =>
  new Piece('View', 470, 118)
    .put(panel('well', 470, 118))
    .put(label('船员吃了才能升级，大家也一样。', text.body, { width: 430, leading: 6 }).as('lblDesc'), {
      left: 20,
      top: 14,
    })
    .put(row([label('今日还可捐献', text.caption), label('5', text.name, { fill: colour.good }).as('lblLimit')], 6), {
      left: 20,
      top: 80,
    });
