import { crewWidth, Piece, panel, scenery, space } from '../../kit';

const harbourHeight = 262;

/** The fourth page: who else lies in the harbour. */
export default () => {
  const harbour = scenery('single/guild/anchorage.jpg', crewWidth, harbourHeight, { size: [720, 360], cut: 34 });
  const list = new Piece('List', 610, 628, { repeatX: 1, spaceY: space.hair, vScrollBarSkin: '' });
  return new Piece('View', crewWidth, 926)
    .put(
      panel('parchment', crewWidth, 672).put(list.as('listGuild').set({ itemRender: 'ui/guild/GuildListItem' }), {
        top: 22,
      }),
      {
        top: harbourHeight - 8,
      },
    )
    .put(harbour, { top: 0 });
};
