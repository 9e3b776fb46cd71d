import { barText, box, dialog, innerWidth, label, Piece, progress, scenery, space, text, wideDialog } from '../../kit';

const width = innerWidth(wideDialog);

/** Everybody brings something, and the team grows. */
export default () =>
  dialog({
    title: '战队捐献',
    width: wideDialog,
    rows: [
      scenery('single/team/supper.jpg', width, 236, { size: [720, 280] }),
      box(width, 46)
        .put(label('浪里白条 Lv.8', text.heading, { size: 26 }).as('lblName'), { left: 6, top: 4 })
        .put(progress(300, 'gold', 0.55, barText('550/1000').as('lblPrg')).as('prg'), { right: 0, top: 8 }),
      new Piece('List', width, 4 * 136 - 20, { repeatX: 1, spaceY: space.hair, vScrollBarSkin: '' })
        .as('list')
        .set({ itemRender: 'ui/team/item/TeamBuildItem' }),
    ],
  });
