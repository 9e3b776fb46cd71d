// What stands on a fair: cloth in stripes, posts and counters of wood, pennants and lamps. Festivals, stalls and offers are
// put together from these. Each part stands on (0, 0) of its own group, unless said otherwise.
import { at, type Drawings, even, inFolder, repeat, round, sign, vertical, within } from '../drawing';
import { items } from '../icons/items';
import { loginScreen } from './loginScreen';

/** The two colours of a striped cloth, each from light to dark. */
export interface Cloth {
  name: string;
  one: [light: string, dark: string];
  other: [light: string, dark: string];
  /** The line around it. */
  rim: string;
}

const cream: [string, string] = ['#fffdf2', '#f1d8a8'];

export const cloths = {
  orange: { name: 'orange', one: ['#ffb04a', '#ee6a14'], other: cream, rim: '#8a3c08' },
  pink: { name: 'pink', one: ['#ff9ec6', '#e2487f'], other: cream, rim: '#8a1f4c' },
  blue: { name: 'blue', one: ['#6ac8fa', '#2079cc'], other: cream, rim: '#0f3f73' },
  red: { name: 'red', one: ['#ff8468', '#cf2f32'], other: cream, rim: '#7a1313' },
  green: { name: 'green', one: ['#a6e06a', '#4a9e2c'], other: cream, rim: '#22560f' },
  violet: { name: 'violet', one: ['#cfa0f8', '#7d3fc8'], other: cream, rim: '#42197a' },
} satisfies Record<string, Cloth>;

/** What the parts below paint with; every drawing that uses them needs it once. */
export const fairDefs =
  Object.values(cloths)
    .map(({ name, one }) => vertical(`cloth-${name}`, ...one))
    .join('') +
  vertical('cloth-cream', ...cream) +
  vertical('timber', '#d9985a', '#a2602c', '#7c431b') +
  vertical('plank', '#c98345', '#8a5024') +
  round('lamp-light', ['#fffbe0/.95', '#ffe58a/.5', '#ffd95a/0'], 0.5, 0.5) +
  round('ground-shade', ['#2b1407/.45', '#2b1407/.28', '#2b1407/0'], 0.5, 0.5);

const fill = (cloth: Cloth, index: number) => `url(#cloth-${index % 2 ? 'cream' : cloth.name})`;

export const shade = (width: number, y = 0) =>
  `<ellipse cy="${y}" rx="${width / 2}" ry="${width * 0.09}" fill="url(#ground-shade)"/>`;

/** Hangs from (0, 0) down; its lower edge is wider and ends in bows. */
export function canopy(cloth: Cloth, top: number, bottom: number, height: number, stripes = 7): string {
  const x = (width: number, index: number) => ((index / stripes - 0.5) * width).toFixed(1);
  const bow = (bottom / stripes / 2).toFixed(1);
  const pieces = repeat(stripes, index => {
    const [left, right] = [x(bottom, index), x(bottom, index + 1)];
    return `<path d="M${x(top, index)} 0H${x(top, index + 1)}L${right} ${height}A${bow} ${bow} 0 0 1 ${left} ${height}Z" fill="${fill(cloth, index)}" stroke="${cloth.rim}" stroke-opacity=".55" stroke-width="2" stroke-linejoin="round"/>`;
  });
  const light = `<path d="M${-top / 2} 0H${top / 2}L${top / 2 + (bottom - top) * 0.12} ${height * 0.3}H${-top / 2 - (bottom - top) * 0.12}Z" fill="#fff" fill-opacity=".28"/>`;
  return `${pieces}${light}<rect x="${-top / 2 - 4}" y="-5" width="${top + 8}" height="9" rx="4.500" fill="url(#gold)" stroke="#7a3d06" stroke-width="2"/>`;
}

/** A pointed roof of cloth with a pennant on top; (0, 0) is the middle of its lower edge. */
export function tent(cloth: Cloth, width: number, height: number, stripes = 6): string {
  const x = (index: number) => (index / stripes - 0.5) * width;
  const bow = (width / stripes / 2).toFixed(1);
  const side = (index: number) => `Q${(x(index) * 0.3).toFixed(1)} ${(-height * 0.42).toFixed(1)}`;
  const pieces = repeat(
    stripes,
    index =>
      `<path d="M0 ${-height}${side(index + 1)} ${x(index + 1).toFixed(1)} 0A${bow} ${bow} 0 0 1 ${x(index).toFixed(1)} 0${side(index)} 0 ${-height}Z" fill="${fill(cloth, index)}" stroke="${cloth.rim}" stroke-opacity=".55" stroke-width="2" stroke-linejoin="round"/>`,
  );
  return `${at(0, -height, pennant(cloth))}${pieces}<circle cy="${-height}" r="6" fill="url(#gold)" stroke="#7a3d06" stroke-width="2"/>`;
}

export const pennant = (cloth: Cloth) =>
  `<path d="M0 0V-34" stroke="#7a3d06" stroke-width="5" stroke-linecap="round"/><path d="M2 -34Q18 -40 34 -30Q20 -24 2 -18Z" fill="url(#cloth-${cloth.name})" stroke="${cloth.rim}" stroke-width="2" stroke-linejoin="round"/>`;

/** A parasol; (0, 0) is its foot. */
export function parasol(cloth: Cloth, width: number, height: number): string {
  const rise = width * 0.36;
  const ribs = [-0.5, -0.3, -0.1, 0.1, 0.3, 0.5].map(share => share * width);
  const pieces = ribs
    .slice(1)
    .map((right, index) => {
      const left = ribs[index];
      return `<path d="M0 ${-rise}Q${left * 0.95} ${-rise * 0.85} ${left} 0Q${(left + right) / 2} ${rise * 0.24} ${right} 0Q${right * 0.95} ${-rise * 0.85} 0 ${-rise}Z" fill="${fill(cloth, index)}" stroke="${cloth.rim}" stroke-opacity=".55" stroke-width="2" stroke-linejoin="round"/>`;
    })
    .join('');
  return `<path d="M0 0V${-height}" stroke="#7a3d06" stroke-width="9" stroke-linecap="round"/><path d="M-1 0V${-height}" stroke="#e3a763" stroke-width="4"/>${at(0, -height + rise, `${pieces}<circle cy="${-rise}" r="5" fill="url(#gold)" stroke="#7a3d06" stroke-width="2"/>`)}`;
}

/** A beam or post; (x, y) is its corner. */
export const timber = (x: number, y: number, width: number, height: number, corner = 5) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${corner}" fill="#4a2308"/><rect x="${x + 2}" y="${y + 2}" width="${width - 4}" height="${height - 4}" rx="${corner - 1.5}" fill="url(#timber)"/>`;

/** Boards below a broad top, on which goods stand at y = -height. */
export const counter = (width: number, height: number, boards = 5) =>
  `${shade(width * 1.15)}<rect x="${-width / 2 + 6}" y="${-height + 6}" width="${width - 12}" height="${height - 4}" rx="6" fill="#4a2308"/><rect x="${-width / 2 + 8}" y="${-height + 8}" width="${width - 16}" height="${height - 8}" rx="5" fill="url(#plank)"/>
  ${repeat(boards - 1, index => `<path d="M${((index + 1) / boards - 0.5) * (width - 16)} ${-height + 14}V-2" stroke="#5a2f10" stroke-width="2.500"/>`)}${timber(-width / 2, -height, width, 16, 7)}`;

/** Pennants on a cord from one point to another; the cord sags by `depth`. */
export function bunting([x, y]: [number, number], [endX, endY]: [number, number], depth: number, colours: Cloth[]) {
  const count = Math.max(2, Math.round((endX - x) / 44));
  const place = (share: number) => [x + (endX - x) * share, y + (endY - y) * share + 4 * depth * share * (1 - share)];
  const flags = repeat(count, index => {
    const [left, top] = place((index + 0.14) / count);
    const [right, end] = place((index + 0.86) / count);
    const cloth = colours[index % colours.length];
    return `<path d="M${left.toFixed(1)} ${top.toFixed(1)}L${right.toFixed(1)} ${end.toFixed(1)}L${((left + right) / 2).toFixed(1)} ${((top + end) / 2 + 36).toFixed(1)}Z" fill="url(#cloth-${cloth.name})" stroke="${cloth.rim}" stroke-opacity=".5" stroke-width="2" stroke-linejoin="round"/>`;
  });
  return `<path d="M${x} ${y}Q${(x + endX) / 2} ${(y + endY) / 2 + 2 * depth} ${endX} ${endY}" fill="none" stroke="#6a3a18" stroke-width="3.500"/>${flags}`;
}

/** A row of lamps that are lit, on a cord as above. */
export function lampCord([x, y]: [number, number], [endX, endY]: [number, number], depth: number, count: number) {
  const bulbs = repeat(count, index => {
    const share = (index + 0.5) / count;
    const left = x + (endX - x) * share;
    const top = y + (endY - y) * share + 4 * depth * share * (1 - share);
    return at(Math.round(left), Math.round(top), lamp(9));
  });
  return `<path d="M${x} ${y}Q${(x + endX) / 2} ${(y + endY) / 2 + 2 * depth} ${endX} ${endY}" fill="none" stroke="#4a2308" stroke-width="3"/>${bulbs}`;
}

export const lamp = (size: number) =>
  `<circle r="${size * 3}" fill="url(#lamp-light)"/><circle r="${size}" fill="#fffbe0" stroke="#a55f0b" stroke-width="${size * 0.3}"/>`;

/** A barrel; (0, 0) is the middle of its foot. */
export const barrel = (size = 1) =>
  `<g transform="scale(${size})">${shade(80)}<path d="M-28 -80H28Q42 -40 28 0H-28Q-42 -40 -28 -80Z" fill="url(#timber)" stroke="#4a2308" stroke-width="4" stroke-linejoin="round"/><path d="M-10 -78Q-17 -40 -10 -2M10 -78Q17 -40 10 -2" stroke="#5a2f10" stroke-width="2.500" fill="none"/><path d="M-33 -62H33M-33 -18H33" stroke="#4a2308" stroke-width="11"/><path d="M-32 -62H32M-32 -18H32" stroke="#b9c6db" stroke-width="6"/><ellipse cy="-80" rx="28" ry="7" fill="#e3a763" stroke="#4a2308" stroke-width="3"/></g>`;

/** The Orange Sail with foam at her hull; (x, y) is the picture's corner, 520 wide at full size. */
export const ship = (x: number, y: number, scale: number) =>
  within(loginScreen['ui/login/ship'], x, y, scale) + wake(x, y, scale);

export const wake = (x: number, y: number, scale: number) =>
  within(loginScreen['ui/login/wake'], x - 8 * scale, y + 425 * scale, scale * 1.06);

/** Goods that are drawn, not taken from the emoji, by their name. */
export const thing = (name: string, x: number, y: number, size: number) =>
  within(items['icon/item'][`icon/item/${name}`], x, y, size / 80);

/** Coins in a heap; (0, 0) is the middle of its foot. */
export function coins(width: number, height: number): string {
  const layers = Math.max(2, Math.round(height / 16));
  return repeat(layers, layer => {
    const share = layer / layers;
    const reach = (width / 2) * (1 - share) ** 0.7;
    const count = Math.max(1, Math.round((reach * 2) / 30));
    return repeat(count, index => {
      const x = count === 1 ? 0 : (index / (count - 1) - 0.5) * 2 * (reach - 18);
      const turn = ((index * 37 + layer * 53) % 50) - 25;
      return sign(
        '🪙',
        x - 20,
        -height * share - 40 + (1 - Math.abs(x) / (reach + 1)) * -6,
        40,
        `transform="rotate(${turn} ${x.toFixed(0)} ${(-height * share - 20).toFixed(0)})"`,
      );
    });
  });
}

/** Pieces that the screens of several events share. */
export const fair: Drawings = inFolder('ui/fair', {
  /** A wooden board with a name on it, nailed at both ends. */
  board: {
    width: 96,
    height: 48,
    body: `<rect x="2" y="5" width="92" height="43" rx="13" fill="#2b1407" fill-opacity=".4"/><rect x="1" y="1" width="94" height="43" rx="13" fill="#4a2308"/><rect x="3.500" y="3.500" width="89" height="37" rx="10.500" fill="url(#timber)"/>
      <rect x="7" y="6" width="82" height="8" rx="4" fill="#fff" fill-opacity=".22"/>${[13, 83].map(x => `<circle cx="${x}" cy="22" r="4" fill="url(#gold)" stroke="#7a3d06" stroke-width="1.500"/>`).join('')}`,
    defs: fairDefs,
    slice: even(20),
  },
});
