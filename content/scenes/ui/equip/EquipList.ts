import { box, dialog, emptyIsle, innerWidth, Piece, space } from '../../kit';

/** What a hero could wear in a place. */
export default () => {
  const [width, height] = [innerWidth(), 920];
  return dialog({
    title: '装备替换',
    rows: [
      box(width, height)
        .put(new Piece('List', width, height, { vScrollBarSkin: '', repeatX: 1, spaceY: space.small }).as('list'), {
          top: 0,
        })
        .put(emptyIsle('暂无可替换的装备', 'goods').as('lblNone'), { bottom: 20 }),
    ],
  });
};
