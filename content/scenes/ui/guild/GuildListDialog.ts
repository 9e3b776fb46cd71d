import {
  box,
  button,
  crewWidth,
  dialog,
  innerWidth,
  label,
  nothingYet,
  Piece,
  panel,
  picture,
  scenery,
  space,
  text,
} from '../../kit';

const width = innerWidth(crewWidth + 56);

/** For whoever sails alone: the guilds in the harbour, and a way to one of his own. */
export default () => {
  const call = panel('smoke', width - 8, 48).put(
    label('挑一面旗，跟上去；也可以自己升一面。', text.onWood, { size: 23, strokeWidth: 4 }),
    { top: 8 },
  );
  const harbour = scenery('single/guild/anchorage.jpg', width, 294, { size: [720, 360], cut: 6 }).put(call, {
    bottom: 4,
  });
  const list = new Piece('List', width, 540, { repeatX: 1, spaceY: space.hair, vScrollBarSkin: '' });
  const rows = box(width, 540)
    .put(list.as('listGuild').set({ itemRender: 'ui/guild/GuildListItem' }))
    .put(nothingYet('港口里还没有船团，你来升第一面旗吧', width), { top: 300 })
    .put(picture('arrow-down', 44, 32).as('imgArrow').set({ mouseEnabled: false }), { bottom: -6 });
  return dialog({
    title: '加入船团',
    width: crewWidth + 56,
    rows: [harbour, rows],
    buttons: [
      button('创建船团', { colour: 'blue', width: 230 }).as('btnFound'),
      button('随便上一艘', { width: 250 }).as('btnRandom'),
    ],
  });
};
