import { box, button, dialog, heroCardSize, innerWidth, label, Piece, scenery, space, text } from '../../kit';

/** Who goes: the team's places above, the crew below. Tower and arena use it. */
export default () => {
  const width = innerWidth(700);
  const place = new Piece('View', 124, 170).of('view/tower/item/TowerLineupItem');
  const team = new Piece('List', 4 * 150 - 26, 346, { repeatX: 4, spaceX: 26, spaceY: 6 }).as('listBattle').add(place);
  // They stand on grass, as they do on the islands.
  const ground = scenery('single/bg/meadow.jpg', width, 372, { size: [720, 700], cut: 230 }).put(team, { top: 12 });
  const facts = box(width, 40)
    .put(label('已上阵:5/5', text.heading).as('lbIsBattle'), { left: 12, top: 4 })
    .put(label('总战力:12.8万', text.heading, { fill: '#b35407' }).as('lblPower'), { right: 12, top: 4 });
  const hero = new Piece('View', heroCardSize.width, heroCardSize.height).of('view/tower/item/TowerLineupPlayerItem');
  const scale = 0.86;
  const crew = new Piece('List', width / scale, 430 / scale, { repeatX: 4, spaceX: 10, spaceY: 8, vScrollBarSkin: '' })
    .set({ scaleX: scale, scaleY: scale })
    .as('listPlayer')
    .add(hero);
  const room = box(width, 430).put(crew, { left: 4, top: 0 });
  return dialog({
    title: '调整阵容',
    width: 700,
    rows: [ground, facts, room],
    gap: space.small,
    buttons: [
      button('一键上阵', { size: 'large', colour: 'blue', width: 280 }).as('btnOkeBattle'),
      button('挑战', { size: 'large', width: 280 }).as('btnBat'),
    ],
  });
};
