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
        .put(emptyIsle('没有别的了，去铁匠铺打一件吧', 'goods').as('lblNone'), { bottom: 20 }),
    ],
  });
};
