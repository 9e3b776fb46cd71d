import { box, colour, html, label, Piece, text } from '../../../../kit';

/** A level of a pet's skill. */
export default () =>
  new Piece('View', 302, 120)
    .put(label('学舌 LV.1', text.name).as('lbName'), { left: 12, top: 12 })
    .put(label('4阶解锁', text.caption, { fill: colour.bad }).as('lbStar'), { right: 12, top: 16 })
    .put(box(274, 60).put(html('', text.body, 274, { leading: 10 }).as('html'), { left: 0, top: 0 }), {
      left: 12,
      top: 52,
    });
