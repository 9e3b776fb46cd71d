import { box, crewWidth, dialog, innerWidth, nothingYet, Piece, scenery, space } from '../../kit';

const width = innerWidth(crewWidth + 60);

/** Battles of the past, the newest first. */
export default () =>
  dialog({
    title: '战报',
    width: crewWidth + 60,
    rows: [
      scenery('single/varazizazu/archipelago.jpg', width, 220, { size: [720, 1280], cut: 236 }),
      box(width, 660)
        .put(
          new Piece('List', width, 660, { repeatX: 1, spaceY: space.small, vScrollBarSkin: '' })
            .as('list')
            .set({ itemRender: 'view/pvp/item/VarazizazuRecord' }),
        )
        .put(nothingYet('还没有打过，挑个阵营上船吧', width), { top: 270 }),
    ],
  });
