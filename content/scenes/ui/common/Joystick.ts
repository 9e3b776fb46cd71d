import { image, Piece } from '../../kit';

/** It appears under the finger; its middle is its place. The arrow turns round it. */
export default () =>
  new Piece('View', 180, 180, { anchorX: 0.5, anchorY: 0.5, mouseEnabled: false, alpha: 0.75 })
    .put(image('ui/main/joystick.png', 180))
    .add(
      image('ui/main/joystick-way.png', 48, 24)
        .set({ x: 90, y: 90, pivotX: 24, pivotY: 112, visible: false })
        .as('dir'),
    )
    .put(image('ui/main/joystick-knob.png', 80).as('axis'));
