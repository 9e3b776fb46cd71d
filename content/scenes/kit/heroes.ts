// Heroes as cards: quality by colour, then face, stars and power.
import { qualities } from '../../theme/tokens';
import type { Piece } from './Piece';
import { image } from './pieces';

export const heroCardSize = { width: 164, height: 218 };

/** 1 strength, 2 agility, 3 wits. */
export type HeroType = 1 | 2 | 3;

const ranks = { green: 'C', blue: 'B', purple: 'A', orange: 'S', red: 'SS' };
export type Rank = keyof typeof ranks;

export const heroTypeIcon = (type: HeroType, size = 38) => image(`ui/gg/gg_05_0${type}.png`, size);

/** How rare a hero is, in letters of his colour. */
export function rarity(quality: Rank, height = 48): Piece {
  const letters = ranks[quality].length;
  const path = `ui/general/js_05_0${qualities.indexOf(quality) - 1}.png`;
  return image(path, Math.round((height * (0.62 * letters + 0.4)) / 1.3), height);
}
