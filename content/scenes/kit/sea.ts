import { screen } from '../../theme/tokens';
import { Piece } from './Piece';
import { figure, image } from './pieces';

/** Parts that reach from side to side, however wide the screen is. */
export const across = (piece: Piece, beyond = 0) => piece.set({ left: -beyond, right: -beyond });

/** A row of waves: the picture repeats, so it can go on for ever. */
export const waves = (name: string, height: number, top: number, speed: number, swell: number) =>
  across(image(`ui/login/waves-${name}.png`, screen.width, height), 240)
    .set({ y: top, tiled: true })
    .script('view/login/DriftScript', { speed, step: 240, swell });

const cloud = (width: number, middle: number, top: number, speed: number) =>
  image('ui/login/cloud.png', width, Math.round(width * 0.53))
    .set({ centerX: middle, y: top })
    .script('view/login/DriftScript', { speed });

/** A figure with its feet at a place, counted from the screen's middle. */
const creature = (name: string, middle: number, top: number, scale = 1) =>
  figure(`spine/scene/${name}.sk`, 0, 0, scale).set({ centerX: middle, y: top });

/** The ship at sea. It stands in the middle of higher screens, all as one picture; `behind` the ship may be somebody else. */
export function sea(...behind: Piece[]): Piece {
  const whole = across(new Piece('Box', screen.width, screen.height)).set({ centerY: 0, mouseEnabled: false });
  return whole.add(
    cloud(330, -335, 400, 5),
    cloud(300, 330, 420, 7),
    cloud(240, 590, 250, 4),
    cloud(210, -325, 60, 9),
    cloud(310, -680, 330, 6),
    cloud(250, 820, 90, 8),
    cloud(340, 960, 400, 5),
    cloud(260, -900, 120, 7),
    cloud(230, 335, 40, 8),
    creature('gulls', 210, 330, 0.8),
    waves('far', 200, 730, 14, 2),
    creature('whale', -288, 778),
    creature('dolphin', 640, 800),
    ...behind,
    creature('ship', 0, 826).as('imgShip'),
    waves('middle', 240, 796, -22, 4),
    waves('near', 420, 872, 32, 5),
  );
}
