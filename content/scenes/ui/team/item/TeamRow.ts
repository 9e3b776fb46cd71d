import { button, colour, image, label, Piece, panel, row, text } from '../../../kit';

/** A team among others. Where one only looks, both buttons are hidden. */
export default () =>
  new Piece('View', 644, 116)
    .put(panel('card', 644, 110), { left: 0, top: 2 })
    .put(label('1', text.big, { size: 34 }).set({ width: 60, align: 'center' }).as('lblIdx'), { left: 8, top: 34 })
    .put(image('ui/team/icon-wolf.png', 74, 96).as('imgIcon'), { left: 74, top: 8 })
    .put(label('浪里白条', text.name, { size: 26 }).as('lblName'), { left: 164, top: 16 })
    .put(
      row(
        [
          label('队长', text.caption, { size: 20 }),
          label('海风船长', text.caption, { size: 20, fill: colour.ink }).as('lblLeader'),
          label('3/5', text.name, { size: 22, fill: colour.good }).as('lblNum'),
        ],
        8,
      ),
      { left: 164, top: 52 },
    )
    .put(label('需要队长同意', text.caption, { size: 19 }).as('lblAuto'), { left: 164, top: 82 })
    .put(button('加入', { size: 'small', width: 120 }).as('btnJoin'), { right: 20, top: 32 })
    .put(button('取消', { size: 'small', colour: 'blue', width: 120 }).set({ visible: false }).as('btnCancel'), {
      right: 20,
      top: 32,
    });
