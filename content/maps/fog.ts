import type { Part } from '../world/figure/Part';
import { chance } from '../world/ground/noise';

/** A cloud over land that nobody has seen yet. */
export function fog(seed: number): Part {
  const puffs = Array.from({ length: 11 }, (_, index) => {
    const angle = index * 2.4;
    const reach = 16 * Math.sqrt(index * 8);
    const radius = 62 + 34 * chance(index, seed, 3);
    return `<circle cx="${(Math.cos(angle) * reach).toFixed(1)}" cy="${(Math.sin(angle) * reach * 0.6).toFixed(1)}" r="${radius.toFixed(1)}"/>`;
  }).join('');
  return {
    soft: true,
    box: [-216, -168, 432, 336],
    shapes: `<g filter="url(#fogBlur)"><g fill="#a9c4e4" transform="translate(0 18)" opacity=".9">${puffs}</g><g fill="#f3f8ff">${puffs}</g></g>`,
    defs: '<filter id="fogBlur" x="-30%" y="-30%" width="160%" height="160%"><feGaussianBlur stdDeviation="9"/></filter>',
  };
}
