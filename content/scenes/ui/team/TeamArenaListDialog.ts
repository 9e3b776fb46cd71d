import { dialog, innerWidth, label, Piece, row, scenery, space, tabBar, text, wideDialog, withIsle } from '../../kit';

const width = innerWidth(wideDialog);

/** Who met whom, round by round. */
export default () =>
  dialog({
    title: '对阵表',
    width: wideDialog,
    tabs: tabBar(['64强', '16强', '决赛'], 590),
    rows: [
      scenery('single/team/zd_bg_04.jpg', width, 150, { size: [720, 1280], cut: 330 }).put(
        row(
          [label('我的小组:', text.onWood), label('小组3', text.onWood, { fill: '#ffd23f', size: 30 }).as('lblMy')],
          8,
        ),
      ),
      withIsle(
        new Piece('List', width, 660, { repeatX: 1, spaceY: space.small, vScrollBarSkin: '' })
          .as('list')
          .set({ itemRender: 'ui/team/item/TeamArenaItem2' }),
        '这一轮还没有开打，先去热热身',
      ),
    ],
  });
