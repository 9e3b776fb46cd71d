import { Piece } from '../../kit';
import tips from '../main/widgets/MainGuildBossTips';

/** Over the guild's hall: somebody is being hunted, and the way there. */
export default () =>
  new Piece('View', 440, 340, { mouseThrough: true }).put(tips().as('bossTips').set({ visible: false }), {
    left: 300,
    top: 210,
  });
