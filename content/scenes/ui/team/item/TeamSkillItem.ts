import { colour, image, innerWidth, label, Piece, panel, picture, row, text, wideDialog } from '../../../kit';

const width = innerWidth(wideDialog);

/** Something that the team can do, or will learn. */
export default () =>
  new Piece('View', width, 104)
    .put(panel('card', width, 98), { left: 0, top: 2 })
    .put(image('ui/main/sign.png', 80), { left: 14, top: 11 })
    .put(image('ui/function/Skill.png', 50).as('imgIcon'), { left: 29, top: 26 })
    .put(
      row(
        [
          label('同舟共济', text.name, { size: 25, fill: '#f05400' }).as('lblName'),
          label('(10级解锁)', text.caption, { size: 19, fill: colour.bad }).as('lblLv'),
        ],
        8,
      ),
      { left: 110, top: 14 },
    )
    .put(label('队友受伤时，全队防御提升5%。', text.body, { size: 20 }).as('lblDesc'), { left: 110, top: 54 })
    .put(picture('lock', 36, 42).as('imgLock').set({ visible: false }), { right: 24 });
