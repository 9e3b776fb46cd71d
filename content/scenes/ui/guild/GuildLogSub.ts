import { crewWidth, image, Piece, panel, scenery, space } from '../../kit';

const deskHeight = 226;

/** The third page: the log, kept by lamplight. */
export default () => {
  const desk = scenery('single/guild/log.jpg', crewWidth, deskHeight, { size: [720, 300], cut: 18 });
  const list = new Piece('List', 610, 664, { repeatX: 1, spaceY: space.small, vScrollBarSkin: '' })
    .as('list')
    .set({ itemRender: 'ui/guild/GuildLogItem' });
  return new Piece('View', crewWidth, 926)
    .put(panel('parchment', crewWidth, 708).put(list, { top: 22 }), { top: deskHeight - 8 })
    .put(desk, { top: 0 })
    .put(image('ui/effect/glow.png', 170).set({ alpha: 0.35, mouseEnabled: false }), { left: 30, top: 0 });
};
