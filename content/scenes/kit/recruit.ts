// The stage on which new heroes are won.
import { screen } from '../../theme/tokens';
import { image } from './pieces';

export const recruitPiece = (name: string, width: number, height: number) =>
  image(`ui/lottery/${name}.png`, width, height);

/** Wall, boards and footlights; whatever plays stands before them. */
export const theatre = () => image('single/bg/stage.jpg', screen.width, screen.height);
