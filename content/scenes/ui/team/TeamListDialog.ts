import { box, crewWidth, dialog, nothingYet, Piece, scenery, space } from '../../kit';

const width = 644;

/** All teams, the strongest first. */
export default () =>
  dialog({
    title: '战队列表',
    width: crewWidth + 74,
    rows: [
      scenery('single/team/zd_bg_03.jpg', width, 210, { size: [720, 1280], cut: 400 }),
      box(width, 700)
        .put(
          new Piece('List', width, 700, { repeatX: 1, spaceY: space.hair, vScrollBarSkin: '' })
            .as('list')
            .set({ itemRender: 'ui/team/item/TeamRow' }),
        )
        .put(nothingYet('海上还没有别的战队', width), { top: 300 }),
    ],
  });
