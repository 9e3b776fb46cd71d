import { crewWidth, figure, Piece, panel, scenery, space } from '../../kit';

const deckHeight = 250;

/** Some of the crew, come together for a picture. */
function crew(): Piece {
  const whole = scenery('single/guild/hall.jpg', crewWidth, deckHeight, { size: [720, 500], cut: 150 });
  const heroes = ['xiaojin', 'luosha', 'beilu', 'xingzhi', 'tiemao'];
  heroes.forEach((name, index) => {
    const away = Math.abs(index - 2);
    whole.put(figure(`spine/hero/${name}.sk`, 130, 200, 1.12 - away * 0.07), {
      left: 26 + index * 115,
      top: 34 - away * 6,
    });
  });
  return whole;
}

/** The second page: who belongs to the guild. */
export default () => {
  const list = new Piece('List', 610, 640, { repeatX: 1, spaceY: space.hair, vScrollBarSkin: '' })
    .as('list')
    .set({ itemRender: 'ui/guild/GuildMemberItem' });
  return new Piece('View', crewWidth, 926)
    .put(panel('parchment', crewWidth, 684).put(list, { top: 22 }), { top: deckHeight - 8 })
    .put(crew(), { top: 0 });
};
