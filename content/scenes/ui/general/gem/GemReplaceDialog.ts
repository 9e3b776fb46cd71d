import { box, colour, dialog, innerWidth, label, Piece, space, text } from '../../../kit';
import gemReplaceItem from './item/GemReplaceItem';

/** What fits into a hero's slot. */
export default () => {
  const row = gemReplaceItem();
  const height = Math.round(5.5 * (row.height + space.small));
  return dialog({
    title: '宝石替换',
    rows: [
      box(innerWidth(), height)
        .put(
          new Piece('List', row.width, height, { vScrollBarSkin: '', repeatX: 1, spaceY: space.small })
            .as('list')
            .add(row),
        )
        .put(label('没有可镶嵌的宝石', text.heading, { fill: colour.inkSoft }).as('lblNone')),
    ],
  });
};
