// The stage on which new heroes are won.
import { screen, text } from '../../theme/tokens';
import { box, type Piece } from './Piece';
import { barText, figure, image, label, picture, progress } from './pieces';

export interface Candidate {
  name: string;
  quality: 'blue' | 'purple' | 'orange' | 'red';
  /** Of a hero whom the player has. */
  level?: number;
  debris: string;
  share: [held: number, needed: number];
}

const bars = { blue: 'blue', purple: 'purple', orange: 'gold', red: 'red' } as const;

export const recruitPiece = (name: string, width: number, height: number) =>
  image(`ui/lottery/${name}.png`, width, height);

/** Wall, boards and footlights; whatever plays stands before them. */
export const theatre = () => image('single/bg/stage.jpg', screen.width, screen.height);

/** What hangs before the stage. */
export const curtains = (): Piece =>
  box(screen.width, 1000, { mouseThrough: true })
    .put(recruitPiece('drape', 150, 940).as('imgLeft'), { left: -50, top: 60 })
    .put(recruitPiece('drape', 150, 940).set({ scaleX: -1, anchorX: 1 }).as('imgRight'), { left: 620, top: 60 })
    .put(recruitPiece('valance', 720, 190).as('imgCurtain'), { left: 0, top: 0 });

/** A hero of the deal on his card, with what a draw of him gives. */
export function candidate({ name, quality, level = 0, debris, share: [held, needed] }: Candidate, shaded = false) {
  const whole = recruitPiece(`card-${quality}`, 222, 404);
  whole.put(figure(`spine/hero/${name}.sk`, 200, 260, 1.2).named('imgRole'), { top: 28 });
  // The numbers leave while the lamp wanders.
  if (shaded) return whole.put(recruitPiece('shade', 222, 404), { left: 0, top: 0 });
  const isNew = picture('tag-new', 78, 40).put(label('新', text.count, { size: 26 }), { left: 18, top: 2 });
  if (level) whole.put(label(`LV.${level}`, text.count), { left: 36, top: 20 });
  else whole.put(isNew, { left: -8, top: 18 });
  return whole
    .put(progress(150, bars[quality], held / needed, barText(`${held}/${needed}`)), { left: 52, top: 336 })
    .put(picture('star', 34, 36), { left: 20, top: 332 })
    .put(recruitPiece(`shard-${quality}`, 58, 72).named('imgSmallCard'), { right: 14, top: 232 })
    .put(label(debris, text.count, { size: 26 }), { right: 14, top: 280 });
}
