import { colour, dialog, innerWidth, label, Piece, space, text } from '../../kit';

/** What a hero could wear in a place. */
export default () =>
  dialog({
    title: '装备替换',
    rows: [
      new Piece('List', innerWidth(), 4 * 214, { vScrollBarSkin: '', repeatX: 1, spaceY: space.small })
        .as('list')
        .put(label('暂无可替换的装备', text.heading, { fill: colour.inkSoft }).as('lblNone')),
    ],
  });
