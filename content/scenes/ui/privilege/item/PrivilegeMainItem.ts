import { box, button, html, image, label, Piece, panel, row, stamp, text } from '../../../kit';

/** A privilege card: what it allows, how long, for how much. */
export default () =>
  new Piece('View', 680, 200)
    .put(panel('card-on', 680, 200))
    .put(image('ui/privilege/tqk_04_01.png', 360, 92).as('imgTitle'), { left: 12, top: 8 })
    .put(
      new Piece('Panel', 424, 82, { vScrollBarSkin: '' })
        .as('panel')
        .add(html('云霄塔可以自动战斗', text.body, 420, { size: 24, fill: '#5d3204' }).as('content')),
      { left: 26, top: 110 },
    )
    .put(
      box(200, 34).put(
        row([label('特权天数:', text.caption, { size: 20 }).as('lbTitle'), label('30天', text.name).as('lbDay')], 4),
      ),
      { right: 12, top: 58 },
    )
    .put(button('¥30', { width: 180 }).as('btnPur'), { right: 20, top: 102 })
    .put(stamp('生效中', 'stamp-green').as('imgPur'), { right: 38, top: 108 });
