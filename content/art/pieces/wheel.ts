// The wheel of fortune: a ship's helm of timber and lamps, on the deck in the evening.
import { wheelSize } from '../../eventPlaces';
import { at, type Drawing, type Drawings, inFolder, repeat, round, sign, vertical, within } from '../drawing';
import { barrel, bunting, cloths, coins, fairDefs, lamp, timber } from './fair';
import { cloud } from './fleet';
import { lettering } from './lettering';

const { width, height, x, y, slots } = wheelSize;

const turned = (count: number, draw: (index: number) => string, shift = 0) =>
  repeat(count, index => `<g transform="rotate(${((index + shift) * 360) / count})">${draw(index)}</g>`);

const inner = 238;
const half = Math.PI / slots;
const wedge = `M0 0L${(-inner * Math.sin(half)).toFixed(1)} ${(-inner * Math.cos(half)).toFixed(1)}A${inner} ${inner} 0 0 1 ${(inner * Math.sin(half)).toFixed(1)} ${(-inner * Math.cos(half)).toFixed(1)}Z`;
const fields = ['#fff2cc', '#ff9f68', '#fff2cc', '#62c4f2'];

/** Seen from the front; (0, 0) is its hub. */
const helm = `<circle r="304" cy="14" fill="#1a0d20" fill-opacity=".22"/>
  ${turned(slots, () => '<rect x="-13" y="-334" width="26" height="84" rx="12" fill="#4a2308"/><rect x="-10" y="-331" width="20" height="80" rx="10" fill="url(#timber)"/><rect x="-13" y="-336" width="26" height="32" rx="13" fill="url(#gold)" stroke="#7a3d06" stroke-width="3"/>', 0.5)}
  <circle r="292" fill="#4a2308"/><circle r="288" fill="url(#rim)"/>${turned(24, () => '<path d="M0 -286V-240" stroke="#5a2f10" stroke-width="3.500"/>', 0.5)}
  <circle r="282" fill="none" stroke="#f0bd78" stroke-opacity=".5" stroke-width="4"/><circle r="${inner + 9}" fill="#7a3d06"/><circle r="${inner + 6}" fill="url(#gold)"/><circle r="${inner}" fill="#7a3d06"/>
  ${turned(slots, index => `<path d="${wedge}" fill="${fields[index % 4]}"/>`)}<circle r="${inner}" fill="url(#dish)"/>${turned(slots, () => `<path d="M0 0V${-inner}" stroke="#7a3d06" stroke-width="7"/><path d="M0 0V${-inner}" stroke="#ffce45" stroke-width="3.500"/>`, 0.5)}
  ${turned(24, () => at(0, -266, lamp(9)))}`;

/** The deck with the wheel on its stand. The name stands above; the lowest 290 are covered. */
const deck: Drawing = {
  width,
  height,
  body: `<rect width="${width}" height="${height}" fill="url(#sky)"/><circle cx="360" cy="470" r="420" fill="url(#halo)"/>${cloud(-70, 190, 0.6)}${cloud(530, 150, 0.55)}
    <rect y="560" width="${width}" height="170" fill="url(#sea)"/>${repeat(14, index => `<rect x="${(index * 173) % 700}" y="${576 + ((index * 31) % 110)}" width="${30 + ((index * 7) % 30)}" height="4" rx="2" fill="#fff3c0" fill-opacity=".6"/>`)}
    ${repeat(9, index => timber(14 + index * 82, 664, 20, 92, 8))}${timber(-10, 648, 740, 26, 8)}<rect y="744" width="${width}" height="440" fill="#7c431b"/>${repeat(13, index => `<path d="M${360 + (index - 6) * 70} 744L${360 + (index - 6) * 130} 1180" stroke="#4a2308" stroke-width="4"/>`)}<rect y="744" width="${width}" height="440" fill="url(#floor)"/><rect y="740" width="${width}" height="8" fill="#4a2308"/>
    ${bunting([-10, 118], [730, 118], 34, [cloths.red, cloths.orange, cloths.blue, cloths.green])}
    ${timber(300, 700, 34, 150, 9)}${timber(386, 700, 34, 150, 9)}${at(70, 846, barrel(1.25))}${at(648, 850, coins(170, 62))}${sign('💎', 612, 752, 64)}${at(x, y, helm)}
    ${within(lettering('幸运大转盘', { size: 78 }), 138, -4)}`,
  defs:
    fairDefs +
    vertical('sky', '#2a63c8', '#6f9cf0', '#c8b4f0', '#ffc8b0', '#ffb478') +
    vertical('sea', '#f5a87c', '#4f94d0', '#2a70b0') +
    vertical('floor', '#d08a4c/.9', '#a8652e/.7', '#7c431b/.6') +
    vertical('rim', '#e0a05c', '#b26c34', '#8a4f22') +
    round('dish', ['#fff/.25', '#fff/0', '#5a2a10/.28'], 0.5, 0.5) +
    round('halo', ['#fff6d8/.95', '#ffe0b0/.5', '#ffd0b0/0'], 0.5, 0.5),
};

/** It turns about its middle and points at a field. */
const hand: Drawing = {
  width: 150,
  height: 300,
  body: `<g transform="translate(75 150)"><path d="M0 -140L26 -74H14V0H-14V-74H-26Z" transform="translate(0 6)" fill="#2b1407" fill-opacity=".4"/><path d="M0 -140L26 -74H14V0H-14V-74H-26Z" fill="url(#red)" stroke="#7a1313" stroke-width="5" stroke-linejoin="round"/><path d="M0 -126L16 -82H6V0H0Z" fill="#fff" fill-opacity=".3"/>
    <circle r="60" cy="4" fill="#2b1407" fill-opacity=".35"/><circle r="58" fill="#7a3d06"/><circle r="55" fill="url(#gold)"/><circle r="44" fill="#7a3d06"/><circle r="41" fill="url(#sea)"/></g>${sign('⚓', 46, 120, 58)}`,
  defs: vertical('red', '#ff8468', '#e0342f', '#b01f2c') + vertical('sea', '#5cc0f5', '#1a5fae'),
};

/** Marks the fields with the great prizes. */
const great: Drawing = {
  width: 58,
  height: 40,
  body: `<path d="M4 6Q29 -2 54 6V28Q29 20 4 28Z" fill="url(#cloth)" stroke="#7a1313" stroke-width="3"/>${at(29, 22, '<path fill="#fff" stroke="#7a1313" stroke-width="3" paint-order="stroke" letters="大奖" size="19"/>')}`,
  defs: vertical('cloth', '#ff8468', '#cf2f32'),
};

export const wheel: Drawings = inFolder('ui/luckyTurn', { hand, great });
export const wheelDeck = deck;
