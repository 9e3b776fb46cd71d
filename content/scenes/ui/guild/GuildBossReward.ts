import { dialog, innerWidth, Piece, scenery, wideDialog } from '../../kit';

const width = innerWidth(wideDialog);

/** What each beast has swallowed. */
export default () =>
  dialog({
    title: '掉落预览',
    width: wideDialog,
    rows: [
      scenery('single/guild/hoard.jpg', width, 210, { size: [720, 260] }),
      new Piece('List', width, 660, { repeatX: 1, repeatY: 5, vScrollBarSkin: '' })
        .as('list')
        .set({ itemRender: 'ui/guild/GuildBossRewardItem' }),
    ],
  });
