// Heroes as cards: quality by colour, then face, stars and power.
import { colour, type Quality, qualities, text } from '../../theme/tokens';
import { column } from './layout';
import type { Piece } from './Piece';
import { image, label, panel, picture, power, redDot, stars } from './pieces';

export const heroCardSize = { width: 164, height: 218 };

/** 1 strength, 2 agility, 3 wits. */
export type HeroType = 1 | 2 | 3;

const ranks = { green: 'C', blue: 'B', purple: 'A', orange: 'S', red: 'SS' };
export type Rank = keyof typeof ranks;

export interface HeroCardOptions {
  quality: Quality;
  type: HeroType;
  level?: number;
  stars?: number;
  power?: string;
  /** Something to do, or a level that can be had at once. */
  mark?: 'dot' | 'up';
  /** How to get him, while the player has not. */
  won?: string;
}

const frame = (quality: Quality) => {
  const { width, height } = heroCardSize;
  return panel('', width, height).set({ skin: `ui/itemBox/jsk_0${qualities.indexOf(quality) + 1}.png` });
};

export const heroTypeIcon = (type: HeroType, size = 38) => image(`ui/gg/gg_05_0${type}.png`, size);

/** How rare a hero is, in letters of his colour. */
export function rarity(quality: Rank, height = 48): Piece {
  const letters = ranks[quality].length;
  const path = `ui/general/js_05_0${qualities.indexOf(quality) - 1}.png`;
  return image(path, Math.round((height * (0.62 * letters + 0.4)) / 1.3), height);
}

/** A hero as lists show him. */
export function heroCard(name: string, options: HeroCardOptions): Piece {
  const { width } = heroCardSize;
  const { quality, type, level, won, mark } = options;
  const whole = frame(quality);
  // As wide as the frame is inside, so that a weapon ends at the frame.
  const figure = image(`icon/generalCard/${name}.png`, 144, 178);
  whole.put(figure, { top: 11 });
  if (won) {
    figure.set({ look: 'gray', alpha: 0.9 });
    whole.put(picture('card-foot', width - 20, 66), { bottom: 14 });
    whole.put(column([label('未获取', text.count), label(won, text.caption, { fill: colour.sand, size: 19 })], 0), {
      bottom: 20,
    });
    return whole.put(heroTypeIcon(type).set({ look: 'gray' }), { left: 4, top: 4 });
  }
  whole.put(picture('card-foot', width - 20, 66), { bottom: 14 });
  whole.put(label(`LV.${level}`, text.count, { size: 20 }), { left: 14, bottom: 75 });
  whole.put(stars(options.stars ?? 1, 24), { bottom: 47 });
  whole.put(power(options.power ?? '', 24), { bottom: 15 });
  whole.put(heroTypeIcon(type), { left: 4, top: 4 });
  if (mark === 'dot') whole.put(redDot(), { right: -4, top: -4 });
  if (mark === 'up') whole.put(picture('up', 30, 34), { right: 8, top: 10 });
  return whole;
}
