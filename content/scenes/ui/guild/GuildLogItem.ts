import { html, label, Piece, panel, text } from '../../kit';

/** What happened, and when. */
export default () =>
  new Piece('View', 610, 92)
    .put(panel('row-light', 610, 92), { left: 0, top: 0 })
    .put(label('2026/12/24 20:15:00', text.caption, { size: 19 }).as('lblTime'), { left: 18, top: 10 })
    .put(
      html("<font color='#b35407'>罗莎</font> 加入了船团", text.body, 577, { size: 24, fill: '#4d4e4f' }).as(
        'htmlDesc',
      ),
      { left: 18, top: 42 },
    );
