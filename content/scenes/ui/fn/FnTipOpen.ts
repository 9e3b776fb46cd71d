import { image, label, Piece, ribbon, text } from '../../kit';

/** A new function, before it flies to its place on the main screen. */
export default () =>
  new Piece('View', 560, 420)
    .put(image('ui/effect/rays.png', 420), { top: 60 })
    .put(ribbon('新功能开启', 440), { top: 0 })
    .put(
      new Piece('View', 100, 104, { scaleX: 1.7, scaleY: 1.7, anchorX: 0.5, anchorY: 0.5 })
        .of('view/fn/FnCell')
        .as('fn'),
    )
    .put(image('ui/effect/burst.png', 300).as('img1').set({ anchorX: 0.5, anchorY: 0.5, mouseEnabled: false }))
    .put(label('点击空白处关闭', text.caption, { fill: '#ffe9c4' }), { bottom: 0 });
