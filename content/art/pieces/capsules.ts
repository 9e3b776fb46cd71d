// The capsule machine: a diver's helmet full of prizes, on a chest with two cranks.
import { machineSize } from '../../eventPlaces';
import { clay, shape } from '../../figures/figure/clay';
import { qualities, quality } from '../../theme/tokens';
import { at, type Drawing, type Drawings, inFolder, repeat, round, vertical } from '../drawing';
import { cloths, coins, fairDefs, lamp, tent, timber } from './fair';
import { lettering } from './lettering';

const { width, height, x, y, radius } = machineSize;

const bolts = (count: number, reach: number, size: number) =>
  repeat(count, index => {
    const angle = ((index + 0.5) * 2 * Math.PI) / count;
    return `<circle cx="${(reach * Math.cos(angle)).toFixed(1)}" cy="${(reach * Math.sin(angle)).toFixed(1)}" r="${size}" fill="#fff3b0" stroke="#8a4d09" stroke-width="2.500"/>`;
  });

/** More capsules than one can count, behind those that are shown. */
const crowd = repeat(46, index => {
  const [left, top] = [-200 + ((index * 67) % 400), 210 - Math.floor(index / 7) * 44 + ((index * 13) % 22)];
  const { light, middle } = quality[qualities[1 + (index % 5)]];
  return `<circle cx="${left}" cy="${top}" r="34" fill="${light}" fill-opacity=".4"/><path d="M${left - 34} ${top}A34 34 0 0 0 ${left + 34} ${top}Q${left} ${top + 12} ${left - 34} ${top}Z" fill="${middle}" fill-opacity=".34"/>`;
});

const machine: Drawing = {
  width,
  height,
  body: `<rect width="${width}" height="${height}" fill="url(#hall)"/>${repeat(12, index => `<path d="M360 360L${360 + 1200 * Math.cos((index * Math.PI) / 6 - 0.1)} ${360 + 1200 * Math.sin((index * Math.PI) / 6 - 0.1)}L${360 + 1200 * Math.cos((index * Math.PI) / 6 + 0.1)} ${360 + 1200 * Math.sin((index * Math.PI) / 6 + 0.1)}Z" fill="#fff" fill-opacity=".07"/>`)}
    <circle cx="${x}" cy="${y}" r="420" fill="url(#lamp-light)" fill-opacity=".7"/>${repeat(2, side => at(side ? 720 : 0, 0, `<path d="M0 0H120Q110 260 44 500Q20 640 34 856H0Z" fill="#b52a4a"/><path d="M0 0H70Q66 260 20 500Q2 640 12 856H0Z" fill="#d8506a"/>`, 1).replace('scale(1)', side ? 'scale(-1 1)' : 'scale(1)'))}
    <rect y="850" width="${width}" height="330" fill="url(#floor)"/><ellipse cx="${x}" cy="884" rx="330" ry="34" fill="#1a0d20" fill-opacity=".4"/>
    ${at(92, 890, coins(180, 56))}${at(650, 892, coins(150, 46))}
    ${clay(8, shape(`M${x - 262} 640H${x + 262}Q${x + 286} 640 ${x + 286} 664V846Q${x + 286} 876 ${x + 256} 876H${x - 256}Q${x - 286} 876 ${x - 286} 846V664Q${x - 286} 640 ${x - 262} 640Z`, '#2f9bb8'))}
    ${timber(x - 296, 850, 592, 36, 12)}<path d="M${x - 276} 690H${x + 276}" stroke="#fff" stroke-opacity=".25" stroke-width="8" stroke-linecap="round"/>
    <g transform="translate(${x} 646)"><rect x="-214" y="-34" width="428" height="58" rx="24" fill="#7a3d06"/><rect x="-210" y="-30" width="420" height="49" rx="21" fill="url(#gold)"/>${repeat(9, index => `<circle cx="${(index - 4) * 46}" cy="-6" r="8" fill="#fff3b0" stroke="#8a4d09" stroke-width="2.500"/>`)}</g>
    <g transform="translate(${x} 782)"><path d="M-84 66V-24A84 84 0 0 1 84 -24V66Z" fill="#7a3d06"/><path d="M-79 62V-24A79 79 0 0 1 79 -24V62Z" fill="url(#gold)"/><path d="M-64 62V-24A64 64 0 0 1 64 -24V62Z" fill="#12304a"/><path d="M-64 62V-24A64 64 0 0 1 64 -24V-8Q0 -40 -64 -8Z" fill="#0a1c30" fill-opacity=".6"/></g>
    <g transform="translate(${x} ${y})"><circle r="${radius + 34}" cy="10" fill="#1a0d20" fill-opacity=".3"/><circle r="${radius + 30}" fill="#7a3d06"/><circle r="${radius + 26}" fill="url(#gold)"/><circle r="${radius + 3}" fill="#7a3d06"/><circle r="${radius}" fill="url(#glass)"/>${bolts(20, radius + 14, 7)}
    <g clip-path="url(#bowl)">${crowd}</g></g>
    ${at(x, 172, tent(cloths.red, 250, 50))}${[-196, 196].map(aside => at(x + aside, 208, lamp(15))).join('')}`,
  defs:
    fairDefs +
    `<clipPath id="bowl"><circle r="${radius}"/></clipPath>` +
    vertical('hall', '#5a3fa8', '#8a5ac8', '#d87aa8') +
    vertical('floor', '#b06a3a', '#7c431b') +
    round('glass', ['#f4feff', '#bfeefa', '#6fc6e6'], 0.35, 0.75),
};

/** Lies over the capsules: the glass of the helmet with its light. */
const glass: Drawing = {
  width: 2 * radius,
  height: 2 * radius,
  body: `<g transform="translate(${radius} ${radius})"><circle r="${radius}" fill="url(#rim)"/><path d="M-${radius * 0.82} -${radius * 0.2}A${radius * 0.84} ${radius * 0.84} 0 0 1 -${radius * 0.1} -${radius * 0.84}Q-${radius * 0.5} -${radius * 0.56} -${radius * 0.82} -${radius * 0.2}Z" fill="#fff" fill-opacity=".55"/><circle cx="${radius * 0.28}" cy="-${radius * 0.74}" r="13" fill="#fff" fill-opacity=".6"/><path d="M${radius * 0.5} ${radius * 0.72}A${radius * 0.88} ${radius * 0.88} 0 0 0 ${radius * 0.84} ${radius * 0.26}" stroke="#fff" stroke-opacity=".5" stroke-width="12" fill="none" stroke-linecap="round"/></g>`,
  defs: round('rim', ['#fff/0', '#fff/0', '#fff/.04', '#2a86b8/.42'], 0.5, 0.5),
};

/** A capsule: clear above, coloured below. The second picture lies over what is in it. */
const ball = (light: string, middle: string, dark: string, front: boolean): Drawing => {
  const cup = `<path d="M3 44A41 41 0 0 0 85 44Q44 60 3 44Z" fill="url(#cup)" stroke="${dark}" stroke-width="3" stroke-linejoin="round"/><path d="M12 58Q20 76 38 80" stroke="#fff" stroke-opacity=".6" stroke-width="5" fill="none" stroke-linecap="round"/><path d="M3 44Q44 60 85 44" stroke="#fff" stroke-opacity=".7" stroke-width="3" fill="none"/>`;
  const clear = `<circle cx="44" cy="44" r="41" fill="url(#clear)" stroke="${dark}" stroke-opacity=".7" stroke-width="3"/>`;
  const shine =
    '<path d="M16 34A30 30 0 0 1 42 13" stroke="#fff" stroke-opacity=".95" stroke-width="7" fill="none" stroke-linecap="round"/>';
  return {
    width: 88,
    height: 88,
    body: front ? cup + shine : clear,
    defs:
      vertical('cup', light, middle, dark) + round('clear', ['#ffffff/.95', `${light}/.9`, `${middle}/.8`], 0.4, 0.75),
  };
};

/** The machine's cranks turn by a quarter. */
const crank = (knob: [string, string]): Drawing => ({
  width: 132,
  height: 132,
  body: `<circle cx="66" cy="70" r="60" fill="#0a1c30" fill-opacity=".4"/><circle cx="66" cy="66" r="60" fill="#7a3d06"/><circle cx="66" cy="65" r="56" fill="url(#gold)"/><circle cx="66" cy="66" r="44" fill="#7a3d06"/><circle cx="66" cy="66" r="41" fill="url(#sea)"/>
    <rect x="12" y="48" width="108" height="36" rx="18" fill="#4a2308"/><rect x="15" y="51" width="102" height="29" rx="14.500" fill="url(#knob)"/><rect x="24" y="55" width="84" height="9" rx="4.500" fill="#fff" fill-opacity=".45"/><circle cx="66" cy="66" r="13" fill="url(#gold)" stroke="#7a3d06" stroke-width="3"/>`,
  defs: vertical('sea', '#5cc0f5', '#1a5fae') + vertical('knob', ...knob),
});

export const capsules: Drawings = inFolder('ui/eggMachine', {
  'crank-one': crank(['#a5e8ff', '#1d7bd2']),
  'crank-ten': crank(['#ffb199', '#d2302f']),
  ...Object.fromEntries(
    qualities.flatMap((name, index) => {
      const { light, middle, dark } = quality[name];
      return [
        [`xyndj_qiu_0${index + 1}`, ball(light, middle, dark, false)],
        [`xyndj_qiu_0${index + 1}_1`, ball(light, middle, dark, true)],
      ];
    }),
  ),
  title: lettering('幸运扭蛋机', { size: 60 }),
});

/** Named by the game. */
export const capsuleMachine = { xyndj_01: machine, xyndj_02: glass };
