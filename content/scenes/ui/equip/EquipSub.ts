import { box, button, heroSubPage, heroValues, Piece, rowWidth, space } from '../../kit';

/** What a hero wears. */
export default () => {
  const places = { repeatX: 4, repeatY: 2, spaceX: (rowWidth - 4 * 132) / 3, spaceY: space.small };
  return heroSubPage({
    head: heroValues(),
    list: new Piece('List', rowWidth, 272, places).as('list'),
    foot: box(rowWidth, 66)
      .put(button('切换装备', { colour: 'blue', width: 200 }).as('btnSwitch'), { left: 0 })
      .put(button('一键穿戴', { width: 280 }).as('btnDress')),
  });
};
