// The night of the fireworks over the harbour, and the paper lanterns that carry what can be won.
import { at, type Drawing, type Drawings, inFolder, repeat, round, sign, vertical, within } from '../drawing';
import { barrel, fairDefs, lampCord, ship, timber } from './fair';
import { lettering } from './lettering';

const [width, height] = [720, 1180];

/** Sparks that fly apart; (0, 0) is where it burst. */
export const burst = (radius: number, colours: string[], rays = 28) =>
  `<circle r="${radius * 1.1}" fill="${colours[0]}" fill-opacity=".13"/>${repeat(3, ring =>
    repeat(rays, index => {
      const angle = ((index + (ring % 2) / 2) * 2 * Math.PI) / rays;
      const [from, to] = [radius * (0.24 + ring * 0.2), radius * (0.5 + ring * 0.25)];
      const point = (reach: number, sink = 0) =>
        `${(reach * Math.cos(angle)).toFixed(1)} ${(reach * Math.sin(angle) + sink).toFixed(1)}`;
      const colour = colours[ring % colours.length];
      return `<path d="M${point(from)}L${point(to, ring * 4)}" stroke="${colour}" stroke-opacity="${0.55 + ring * 0.2}" stroke-width="${3 + ring}" stroke-linecap="round"/><circle cx="${point(to, ring * 4).split(' ')[0]}" cy="${point(to, ring * 4).split(' ')[1]}" r="${3.5 + ring * 1.3}" fill="#fffbe0"/>`;
    }),
  )}<circle r="${radius * 0.16}" fill="#fffbe0"/>`;

/** Houses on the shore with lit windows. */
const houses = repeat(9, index => {
  const [x, tall, wide] = [index * 84 - 20, 50 + ((index * 37) % 56), 74];
  return `<path d="M${x} 740V${740 - tall}L${x + wide / 2} ${712 - tall}L${x + wide} ${740 - tall}V740Z" fill="${index % 2 ? '#2b3f86' : '#24357a'}"/>${repeat(3, window => `<rect x="${x + 12 + window * 19}" y="${752 - tall + (window % 2) * 14}" width="12" height="15" rx="3" fill="#ffd968"/>`)}`;
});

const night: Drawing = {
  width,
  height,
  body: `<rect width="${width}" height="${height}" fill="url(#sky)"/>${repeat(70, index => `<circle cx="${(index * 197) % width}" cy="${(index * 89) % 660}" r="${1 + (index % 3) * 0.8}" fill="#fff" fill-opacity="${0.35 + (index % 4) * 0.15}"/>`)}
    ${at(150, 250, burst(150, ['#ffd23f', '#ff8a4a', '#ffe9a0']))}${at(560, 210, burst(176, ['#ff7fb0', '#ff5a7a', '#ffd0e4'], 32))}${at(360, 420, burst(200, ['#6ad0fa', '#59a8ff', '#e0f8ff'], 34))}${at(90, 530, burst(92, ['#a6ec5c', '#66c53a'], 20))}${at(646, 500, burst(104, ['#d7a3ff', '#a45cf0'], 20))}
    ${houses}<rect y="738" width="${width}" height="442" fill="url(#sea)"/>${repeat(26, index => `<rect x="${(index * 173) % 700}" y="${752 + ((index * 31) % 150)}" width="${24 + ((index * 7) % 44)}" height="5" rx="2.500" fill="${['#ffd968', '#ff9ec6', '#8fdcff'][index % 3]}" fill-opacity=".55"/>`)}
    ${ship(24, 690, 0.36)}
    ${timber(250, 846, 440, 34, 9)}${repeat(6, index => `<path d="M${290 + index * 72} 846V880" stroke="#4a2308" stroke-width="3"/>`)}<path d="M230 878Q300 862 380 878T540 878T700 876Q716 900 660 906H270Q226 902 230 878Z" fill="#bfe6ff" fill-opacity=".55"/>
    ${[330, 410, 490].map((x, index) => at(x, 850, `<rect x="-21" y="-72" width="42" height="74" rx="9" fill="#4a2308"/><rect x="-18" y="-69" width="36" height="68" rx="7" fill="url(#cloth-${['red', 'blue', 'green'][index]})"/><path d="M-18 -48H18M-18 -22H18" stroke="#ffce45" stroke-width="6"/><ellipse cy="-70" rx="18" ry="5" fill="#2b1407"/>`)).join('')}${sign('🧨', 540, 776, 76)}${at(640, 848, barrel(0.9))}
    ${lampCord([-10, 706], [730, 706], 30, 15)}${within(lettering('烟花庆典', { size: 80 }), 170, 6)}`,
  defs: fairDefs + vertical('sky', '#0f1f5c', '#2a3f9c', '#5a55c0', '#b06ab8') + vertical('sea', '#3a4fa8', '#1a2c70'),
};

/** It rises with a prize inside. */
const lantern: Drawing = {
  width: 140,
  height: 160,
  body: `<circle cx="70" cy="78" r="70" fill="url(#lamp-light)" fill-opacity=".75"/><path d="M28 20Q70 -2 112 20L104 122Q70 136 36 122Z" fill="#b35407"/><path d="M31 22Q70 2 109 22L101 120Q70 133 39 120Z" fill="url(#paper)"/><path d="M51 12L56 127M89 12L84 127" stroke="#e2831a" stroke-opacity=".55" stroke-width="3"/>
    <path d="M38 116Q70 130 102 116L100 126Q70 139 40 126Z" fill="#7a3d06"/><path d="M62 132Q70 152 78 132Q70 138 62 132Z" fill="#fff3a0"/>`,
  defs: fairDefs + round('paper', ['#fffbe6', '#ffe08a', '#ffab3f'], 0.62, 0.75),
};

export const fireworks: Drawings = inFolder('ui/fireworks', { lantern });
export const fireworksNight = night;
