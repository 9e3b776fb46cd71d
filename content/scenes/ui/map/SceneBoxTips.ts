import { box, image, itemIcon, label, Piece, panel, row, text } from '../../kit';

/** First the news of a chest, then where it is: the arrow turns round the sign. */
export default () => {
  const news = panel('smoke', 300, 64)
    .put(row([itemIcon('chest-wood', 50), label('附近有宝箱', text.count, { size: 28 })], 8))
    .as('img1');
  const way = box(150, 150)
    .put(image('ui/main/sign.png', 84))
    .put(itemIcon('chest-wood', 54))
    .add(image('ui/ins/way-loot.png', 54, 40).set({ x: 75, y: 75, pivotX: 27, pivotY: 78, angle: 64 }).as('imgDir'))
    .as('img2');
  return new Piece('View', 300, 150, { mouseEnabled: false, visible: false }).put(news).put(way);
};
