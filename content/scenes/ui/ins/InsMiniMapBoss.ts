import { image, label, Piece, text } from '../../kit';

/** A boss on the small map, whether or not he lives. Its middle is his place. */
export default () =>
  new Piece('View', 120, 96, { mouseEnabled: false, anchorX: 0.5, anchorY: 0.42 })
    .put(image('ui/main/insBoss.png', 46), { top: 18 })
    .put(label('熔岩蟹王', text.count, { size: 19, fill: '#ff8a6a' }).as('lblName'), { top: 64 })
    .put(label('已阵亡', text.count, { size: 19 }).as('lblDead'), { top: 0 });
