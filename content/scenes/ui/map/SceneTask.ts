import { box, colour, image, itemIcon, label, Piece, picture, text } from '../../kit';

/** What somebody asks for, over his head. Its pointer's tip is the lower edge's middle. */
export default () => {
  const count = label('5', text.count, { size: 25, strokeWidth: 3, fill: colour.goodOnDark }).as('lblCount');
  const wish = box(116, 134)
    .put(image('ui/map/need-enough.png', 116, 134).as('imgGreen'), { top: 0 })
    .put(image('ui/map/need-more.png', 116, 134).as('imgRed'), { top: 0 })
    .put(box(72, 72, { mouseThrough: true }).put(itemIcon('herb', 66).as('imgItem')), { top: 9 })
    .put(count, { top: 76 })
    .put(picture('tick', 40).as('imgTick'), { right: -8, top: -8 });
  return new Piece('View', 116, 134).add(wish.as('img'));
};
