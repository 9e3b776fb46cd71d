import { box, colour, everywhere, image, page } from '../../kit';
import guideFocus from './GuideFocus';
import guideHand from './GuideHand';

const eye = 240;
/** Enough for a target in any corner of any screen. */
const far = 3000;

/** The dark around a clear eye, whose middle is the origin. */
function night() {
  const half = eye / 2;
  const side = (x: number, y: number, width: number, height: number) =>
    box(width, height, { x, y, bgColor: colour.dim });
  return box(0, 0, { mouseEnabled: false }).add(
    image('ui/guide/eye.png', eye).as('imgCenter').set({ x: -half, y: -half }),
    side(-far, -far, 2 * far, far - half),
    side(-far, half, 2 * far, far - half),
    side(-far, -half, far - half, eye),
    side(half, -half, far - half, eye),
  );
}

/** A step of the tutorial over the screen: its target is lit, and takes taps. */
export default () =>
  page().add(
    box(0, 0, everywhere).as('boxBg'),
    night().as('boxEye'),
    box(0, 0, { ...everywhere, mouseThrough: true }).as('boxRect'),
    box(0, 0, { mouseEnabled: false }).as('boxBlink').add(guideFocus().as('uiFocus'), guideHand().as('uiHand')),
  );
