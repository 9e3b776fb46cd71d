import { box, everywhere, Piece, page } from '../../kit';
import joystick from '../common/Joystick';
import boxTips from './SceneBoxTips';

const layer = (name: string) => box(0, 0, { mouseThrough: true }).loose().as(name);

/** The world, as the main screen and instances show it: the ground, who stands on it, and the sky. */
export default () => {
  const world = new Piece('Panel', 720, 1280, {
    ...everywhere,
    hScrollBarSkin: '',
    vScrollBarSkin: '',
    touchScroll: false,
    wheelScroll: false,
  })
    .as('panel')
    .add(...['bgUI', 'effectBLayer', 'objUI', 'effectLayer', 'cloudLayer', 'topLayer'].map(layer));
  return (
    page()
      .add(world)
      .add(joystick().set({ x: 360, y: 990, visible: false }).as('joystick'))
      // Beside the task: people and their wishes are below. Whoever taps the news means the chest, and not the ground behind it.
      .put(boxTips().set({ mouseEnabled: true, mouseThrough: true }).as('uiBoxTips'), { top: 92, right: 95 })
  );
};
