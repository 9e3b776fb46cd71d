// A talent on its tree.
import { text } from '../../theme/tokens';
import { box, Piece } from './Piece';
import { image, label, picture } from './pieces';

const talentNodeWidth = 150;

/** The picture's middle is the node's place on the branch; the arrow above it bobs while it can be lit. */
export function talentNode(skin: string, size: number, top: number): Piece {
  const light = image('ui/effect/glow.png', size * 1.9)
    .as('imgLight')
    .set({ blendMode: 'add', mouseEnabled: false });
  const plate = picture('pill', 130, 34).put(label('生命+100', text.count, { size: 21, strokeWidth: 4 }).as('lbNum'), {
    top: 5,
  });
  const body = box(talentNodeWidth, size + top + 36)
    .as('box')
    .put(image(skin, size).as('imgItem'), { top })
    .put(plate, { top: top + size - 4 });
  const leaves = image('ui/talent/tuft.png', 158).set({ mouseEnabled: false });
  return new Piece('View', talentNodeWidth, body.height)
    .put(leaves, { top: top + size / 2 - 79 })
    .put(light, { top: top - size * 0.45 })
    .put(body)
    .put(picture('arrow-down', 52, 38).as('imgAtr'), { top: 0 });
}
