import {
  box,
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

/** Who has seen the fire and would like to sit down. */
export default () => {
  const shore = scenery('single/team/campfire.jpg', width, 230, { size: [720, 620], cut: 286 });
  shore.put(figure('spine/npc/maihua.sk', 120, 160, 0.95), { left: 96, top: 30 });
  shore.put(figure('spine/npc/tiejiang.sk', 120, 160, 0.95), { left: 390, top: 30 });
  const list = new Piece('List', width, 4 * 122, { repeatX: 1, spaceY: space.hair, vScrollBarSkin: '' });
  return dialog({
    title: '申请列表',
    width: wideDialog,
    rows: [
      shore,
      box(width, 4 * 122)
        .put(list.as('list').set({ itemRender: 'ui/team/item/TeamApplyItem' }))
        .put(nothingYet('暂时没有人来，先把火烧旺', width), { top: 270 }),
    ],
    buttons: [
      box(width, 50).put(checkLine('允许直接加入').set({ labelColors: colour.cream }).as('check'), {
        left: 170,
        top: 2,
      }),
    ],
  });
};
