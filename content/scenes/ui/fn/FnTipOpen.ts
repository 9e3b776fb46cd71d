import { image, label, Piece, ribbon, text } from '../../kit';

const middle = { anchorX: 0.5, anchorY: 0.5, centerX: 0, centerY: 36 };

/** A new function, before it flies to its place on the main screen. */
export default () =>
  new Piece('View', 560, 420)
    // The screen behind it stays bright.
    .add(
      image('ui/effect/dusk.png', 860).set({ ...middle, mouseEnabled: false }),
      image('ui/effect/rays.png', 420).set(middle),
      new Piece('View', 100, 104, { scaleX: 1.7, scaleY: 1.7 }).of('view/fn/FnCell').as('fn').set(middle),
      image('ui/effect/burst.png', 300)
        .as('img1')
        .set({ ...middle, mouseEnabled: false }),
    )
    .put(ribbon('新功能开启', 440), { top: -30 })
    .put(label('点击空白处关闭', text.caption, { fill: '#ffe9c4' }), { bottom: -40 });
