import { heroCardSize, label, Piece, picture, space, text } from '../../kit';

/** The heroes whom a treasure makes stronger. */
export default () => {
  const { width, height } = heroCardSize;
  const whole = new Piece('View', 696, 532);
  whole.exact = false;
  const card = new Piece('View', width, height)
    .put(new Piece('View', width, height).of('view/general/GeneralItem').as('uiGeneral'))
    .put(
      picture('tag-new', 86, 32)
        .as('imgBattle')
        .put(label('已上阵', text.count, { size: 20 }), { left: 12, top: 3 }),
      {
        left: -4,
        top: 44,
      },
    );
  const cards = { vScrollBarSkin: '', repeatX: 4, spaceX: space.small, spaceY: space.small };
  const list = new Piece('List', 4 * width + 3 * space.small, 2 * height, cards).as('list').add(card);
  return whole.add(list.set({ centerX: 0, top: 24, bottom: 24 }));
};
