import { image, label, Piece, picture, text } from '../../../kit';

/** One group, and the boats of the teams in it. */
export default () =>
  new Piece('View', 598, 210)
    .put(image('ui/team/lanes.png', 598, 210))
    .put(picture('band-blue', 170, 48).put(label('小组1', text.count, { size: 23 }).as('lblName'), { top: 5 }), {
      left: 12,
      top: 8,
    })
    .put(
      new Piece('List', 574, 138, { repeatX: 2, spaceX: 6, spaceY: 6 })
        .as('list')
        .set({ itemRender: 'ui/team/item/TeamArenaItem1' }),
      {
        left: 12,
        top: 62,
      },
    );
