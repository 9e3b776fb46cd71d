import { box, label, Piece, panel, picture, text } from '../../../../kit';

const [width, height] = [156, 218];

/** A pet on a card. */
export default () => {
  const frame = panel('', width, height).set({ skin: 'ui/itemBox/jsk_03.png' });
  return new Piece('View', width, height)
    .put(frame.as('imgBg'))
    .add(
      box(0, 0)
        .loose()
        .as('box')
        .set({ x: width / 2, y: 164, scaleX: 1.75, scaleY: 1.75 }),
    )
    .put(picture('card-foot', width - 18, 52), { bottom: 13 })
    .put(label('彩羽鹦鹉', text.count).as('lbName'), { bottom: 20 })
    .put(picture('lock', 34, 40).as('imgMsk'), { right: 12, top: 14 })
    .put(
      picture('tag-new', 104, 38)
        .put(label('可登记', text.count, { size: 20 }).as('lbMark'), { left: 16, top: 5 })
        .as('lbIsjh'),
      {
        left: 0,
        top: 8,
      },
    );
};
