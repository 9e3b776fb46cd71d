import type { Part } from '../figures/figure/Part';
import { chance } from '../figures/ground/noise';

/** A cloud over land that nobody has seen yet. Several lie over each other, and their edges melt. */
export function fog(seed: number): Part {
  const puffs = Array.from({ length: 12 }, (_, index) => {
    const angle = index * 2.4 + seed;
    const reach = 12.5 * Math.sqrt((12 - index) * 8);
    const radius = 56 + 32 * chance(index, seed, 3);
    const [x, y] = [Math.cos(angle) * reach, Math.sin(angle) * reach * 0.6];
    return `<circle cx="${x.toFixed(1)}" cy="${y.toFixed(1)}" r="${radius.toFixed(1)}" fill="url(#${index < 8 ? 'puff' : 'light'})"/>`;
  }).join('');
  return {
    soft: true,
    box: [-216, -168, 432, 336],
    shapes: `<g filter="url(#fogBlur)">${puffs}</g>`,
    defs:
      '<filter id="fogBlur" x="-30%" y="-30%" width="160%" height="160%"><feGaussianBlur stdDeviation="4"/></filter>' +
      '<radialGradient id="puff" cx=".42" cy=".3" r=".72"><stop offset="0" stop-color="#fff"/><stop offset=".55" stop-color="#f1f7ff"/><stop offset="1" stop-color="#b9d1eb"/></radialGradient>' +
      '<radialGradient id="light" cy=".4"><stop offset="0" stop-color="#fff"/><stop offset=".5" stop-color="#fff" stop-opacity=".85"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient>',
  };
}
