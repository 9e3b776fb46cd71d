import {
  box,
  button,
  checkLine,
  colour,
  dialog,
  figure,
  innerWidth,
  nothingYet,
  Piece,
  scenery,
  space,
  wideDialog,
} from '../../kit';

const width = innerWidth(wideDialog);

/** Who waits on the beach and wants to come aboard. */
export default () => {
  const beach = scenery('single/guild/market.jpg', width, 196, { size: [720, 500], cut: 130 });
  for (const [index, name] of ['wantong', 'laobanniang', 'yufu', 'xuezhe'].entries())
    beach.put(figure(`spine/npc/${name}.sk`, 120, 160, 0.94), { left: 76 + index * 112, top: 20 });
  const list = new Piece('List', width, 4 * 122 + 20, { repeatX: 1, spaceY: space.hair, vScrollBarSkin: '' });
  return dialog({
    title: '审批列表',
    width: wideDialog,
    rows: [
      beach,
      box(width, 4 * 122 + 20)
        .put(list.as('list').set({ itemRender: 'ui/guild/GuildApplyItem' }))
        .put(nothingYet('还没有人来敲门，去世界频道喊一声吧', width), { top: 280 }),
    ],
    buttons: [
      box(width, 66)
        .put(checkLine('允许直接加入').set({ labelColors: colour.cream }).as('check'), { left: 20, top: 10 })
        .put(button('全部拒绝', { colour: 'blue', width: 210 }).as('btnRefuse'), { right: 0, top: 0 }),
    ],
  });
};
