import { box, image, Piece, page, recruitPiece, screen } from '../../kit';

/** The last draw once more: the lamp wanders over the three cards. */
export default () => {
  const card = new Piece('View', 222, 404).of('view/lottery/item/LotteryPlayerItem');
  const list = new Piece('List', 702, 404, { repeatX: 3, spaceX: 18 }).as('listCard').add(card);
  return page()
    .put(
      box(screen.width, 1000)
        .put(list, { left: 9, top: 470 })
        .put(recruitPiece('lamp', 318, 760).as('imgLamp'), { left: -35, top: 112 }),
      { top: 0 },
    )
    .add(
      image('ui/lottery/shard-purple.png', 200, 248)
        .set({ anchorX: 0.5, anchorY: 0.5, centerX: 0, y: 640 })
        .as('imgDebris'),
    );
};
