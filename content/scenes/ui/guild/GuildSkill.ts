import { crewWidth, itemIcon, label, Piece, panel, picture, row, scenery, space, text } from '../../kit';

const roomHeight = 286;

/** The second page: what the guild's clever heads can teach, for what one has done. */
export default () => {
  const fact = (...parts: Piece[]) => picture('pill', 290, 50).put(row(parts, 6));
  const count = (words: string) => label(words, text.count, { size: 24 });
  const facts = [
    fact(count('船团贡献:'), itemIcon('token-guild', 34).as('imgContribute'), count('3280').as('lblContribute')),
    fact(count('船团等级:'), count('12').as('lblGuildLv')),
  ];
  const room = scenery('single/guild/workshop.jpg', crewWidth, roomHeight, { size: [720, 320] }).put(row(facts, 20), {
    left: 22,
    top: 226,
  });
  const list = new Piece('List', 610, 612, { repeatX: 1, spaceY: space.hair, vScrollBarSkin: '' })
    .as('list')
    .set({ itemRender: 'ui/guild/GuildSkillItem' });
  return new Piece('View', crewWidth, 926)
    .put(panel('parchment', crewWidth, 648).put(list, { top: 22 }), { top: roomHeight - 8 })
    .put(room, { top: 0 });
};
