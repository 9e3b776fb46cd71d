import { button, colour, html, image, itemIcon, label, Piece, panel, row, text } from '../../kit';

/** Something one can learn, for as long as the guild's level allows. */
export default () =>
  new Piece('View', 610, 150)
    .put(panel('card', 610, 144), { left: 0, top: 2 })
    .put(image('ui/main/sign.png', 112), { left: 12, top: 16 })
    .put(image('ui/function/Level.png', 70).as('imgSkill'), { left: 33, top: 37 })
    .put(
      row(
        [
          label('硬甲板', text.name, { size: 26 }).as('lblName'),
          label('5/40', text.name, { size: 22, fill: '#b35407' }).as('lblLevel'),
        ],
        14,
      ),
      { left: 138, top: 14 },
    )
    .put(
      html("生命+500<br><font color='#2a8e1c'>下级+600</font>", text.body, 250, {
        size: 24,
        fill: '#4d4e4f',
        leading: 6,
      }).as('htmlDesc'),
      { left: 138, top: 54 },
    )
    .put(row([itemIcon('token-guild', 32).as('imgCost'), label('120', text.name, { size: 24 }).as('lblCost')], 4), {
      left: 466,
      top: 20,
    })
    .put(label('', text.caption, { fill: colour.bad, size: 19, width: 190, align: 'center' }).as('lblLock'), {
      right: 12,
      top: 24,
    })
    .put(button('升级', { width: 150 }).as('btnUpgrade'), { right: 24, top: 62 });
