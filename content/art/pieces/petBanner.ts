import { type Quality, quality } from '../../theme/tokens';
import { at, type Drawing, repeat, round, vertical } from '../drawing';

const paw = (x: number, y: number, scale: number, angle: number) =>
  at(
    x,
    y,
    '<ellipse cx="0" cy="10" rx="17" ry="14"/><ellipse cx="-19" cy="-7" rx="7" ry="9.5" transform="rotate(-24 -19 -7)"/><ellipse cx="-7" cy="-17" rx="7" ry="10"/><ellipse cx="7" cy="-17" rx="7" ry="10"/><ellipse cx="19" cy="-7" rx="7" ry="9.5" transform="rotate(24 19 -7)"/>',
    scale,
    angle,
  );

/** Above the pets of a group: hills in the colour of its quality, over which somebody has run. */
export function petBanner(kind: Quality): Drawing {
  const { light, middle, dark } = quality[kind];
  const rays = repeat(
    12,
    index => `<path d="M318 150L${290 + 56} -420L${290} -420Z" transform="rotate(${index * 30} 318 150)"/>`,
  );
  const track = repeat(9, index => paw(48 + index * 68, 206 - 22 * Math.sin(index * 0.8) - (index % 2) * 26, 0.72, 68));
  return {
    width: 636,
    height: 250,
    body: `<clipPath id="page"><rect x="6" y="6" width="624" height="236" rx="20"/></clipPath>
      <rect y="4" width="636" height="246" rx="26" fill="#2b1407" fill-opacity=".35"/><rect width="636" height="246" rx="26" fill="${dark}"/><rect x="3" y="3" width="630" height="240" rx="23" fill="url(#gold)"/>
      <g clip-path="url(#page)"><rect width="636" height="250" fill="url(#air)"/><g fill="#fff" fill-opacity=".2">${rays}</g><circle cx="318" cy="150" r="170" fill="url(#halo)"/>
      <ellipse cx="120" cy="236" rx="260" ry="92" fill="${middle}" fill-opacity=".75"/><ellipse cx="540" cy="240" rx="260" ry="104" fill="${middle}"/><ellipse cx="300" cy="286" rx="420" ry="112" fill="url(#hill)"/>
      <g fill="#fff" fill-opacity=".42">${track}</g></g>`,
    defs:
      vertical('air', light, '#ffffff') +
      vertical('hill', middle, dark) +
      round('halo', ['#ffffff/.9', '#ffffff/0'], 0.5, 0.5),
  };
}
