import { image, Piece, picture } from '../../kit';

/** It appears under the finger; its middle is its place. */
export default () =>
  new Piece('View', 180, 180, { anchorX: 0.5, anchorY: 0.5, mouseEnabled: false, alpha: 0.8 })
    .put(image('ui/main/joystick.png', 180))
    .put(picture('down', 30, 34).set({ anchorX: 0.5, anchorY: 3.2, x: 90, y: 90, visible: false }).as('dir'))
    .put(image('ui/main/joystick-knob.png', 80).as('axis'));
