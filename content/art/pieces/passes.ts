// The passes: for each a view of what it is about, with the pass itself at the right, 720 by 420.
import { clay, shape } from '../../figures/figure/clay';
import { at, type Drawing, repeat, round, sign, vertical, within } from '../drawing';
import { arenaStands } from './arena';
import { barrel, fairDefs, lampCord, ship } from './fair';
import { festivalGrounds } from './festivalGrounds';
import { cloud } from './fleet';
import { lettering } from './lettering';
import { stage } from './recruit';
import { towerSky } from './tower';

const [width, height] = [720, 420];

/** A bound book with golden corners and a sign; (0, 0) is its middle. */
const book = (light: string, dark: string, emblem: string) =>
  `<ellipse cx="6" cy="158" rx="128" ry="20" fill="#1a0d20" fill-opacity=".4"/>${clay(4, shape('M-104 -138H96Q116 -138 116 -118V118Q116 138 96 138H-104Z', dark) + shape('M-96 114H110V132Q106 138 96 138H-96Z', '#fff0cf') + shape('M-104 -138H96Q116 -138 116 -118V104Q116 118 96 118H-96Q-104 118 -104 128Z', light))}
  ${clay(
    2,
    ['M70 -138H96Q116 -138 116 -118V-92Z', 'M70 118H96Q116 118 116 104V74Z', 'M-104 -138H-84V118H-104Z']
      .map(path => shape(path, '#ffc83d'))
      .join(''),
  )}<circle cx="12" cy="-16" r="74" fill="#7a3d06"/><circle cx="12" cy="-17" r="71" fill="url(#gold)"/><circle cx="12" cy="-16" r="58" fill="url(#seal)"/>${sign(emblem, -34, -62, 92)}
  ${at(12, 78, '<path d="M-58 -12H58L48 4L58 20H-58L-48 4Z" fill="#e0403c" stroke="#7a1313" stroke-width="3" stroke-linejoin="round"/><path d="M-30 4L-22 -8L-14 2L0 -12L14 2L22 -8L30 4V13H-30Z" fill="url(#gold)" stroke="#7a3d06" stroke-width="2"/>')}`;

interface Pass {
  name: string;
  colours: [light: string, dark: string];
  emblem: string;
  ground: string;
  defs?: string;
}

const day = vertical('sky', '#3fa5ea', '#8fd8f8', '#e2f8ff') + vertical('water', '#2fb2dd', '#6fe0da');

const pass = ({ name, colours, emblem, ground, defs = '' }: Pass): Drawing => ({
  width,
  height,
  body: `${ground}<rect width="440" height="${height}" fill="url(#calm)"/><circle cx="560" cy="190" r="230" fill="url(#lamp-light)"/>${at(566, 200, book(...colours, emblem), 0.98, 7)}${within(lettering(name, { size: name.length > 4 ? 62 : 70 }), 12, 8)}`,
  defs:
    fairDefs +
    defs +
    round('seal', ['#fff8e0', '#f2cf90'], 0.4, 0.7) +
    '<linearGradient id="calm"><stop offset="0" stop-color="#12233a" stop-opacity=".3"/><stop offset="1" stop-color="#12233a" stop-opacity="0"/></linearGradient>',
});

const sea = `<rect width="${width}" height="${height}" fill="url(#sky)"/><rect y="250" width="${width}" height="180" fill="url(#water)"/>`;

const levels = `${sea}${cloud(-40, 120, 0.6)}${ship(100, 60, 0.62)}`;

const tasks = `<rect width="${width}" height="${height}" fill="#f3d7a0"/>${repeat(7, index => `<path d="M${index * 120 - 20} 0V420M0 ${index * 70 + 10}H720" stroke="#c99a55" stroke-opacity=".4" stroke-width="2.500"/>`)}
  <path d="M60 300Q40 200 140 190Q220 150 300 210Q380 230 350 310Q260 390 140 370Q70 360 60 300Z" fill="#a8d88a" stroke="#6a9e4a" stroke-width="5"/><path d="M380 90Q440 40 540 70Q640 60 660 130Q600 190 500 170Q400 170 380 90Z" fill="#a8d88a" stroke="#6a9e4a" stroke-width="5"/>
  <path d="M110 330Q200 260 280 300T420 220T520 120" stroke="#e0403c" stroke-width="9" stroke-dasharray="4 20" stroke-linecap="round" fill="none"/>${sign('🌴', 160, 196, 70)}${sign('⛰️', 230, 220, 74)}${sign('🧭', 20, 300, 96)}`;

const recruits = `${within(stage, 0, -560)}${lampCord([-10, 130], [730, 130], 40, 12)}${at(70, 360, barrel(1.1))}${sign('🍋', 40, 212, 60)}`;

/** The festivals' passes lie on their own ground. */
export const festivalPasses: Record<string, Drawing> = Object.fromEntries(
  (
    [
      ['beach', { name: '海滩通行证', colours: ['#ff9f4a', '#b8480c'], emblem: '🐚', ground: '' }],
      ['flowers', { name: '花岛通行证', colours: ['#ff8fbc', '#a82a62'], emblem: '🌺', ground: '' }],
      ['surf', { name: '冲浪通行证', colours: ['#4ab4f0', '#175a9c'], emblem: '🌊', ground: '' }],
    ] satisfies [string, Pass][]
  ).map(([name, each]) => [`${name}-pass`, pass({ ...each, ground: within(festivalGrounds[name], 0, -150) })]),
);

export const passes: Record<string, Drawing> = Object.fromEntries(
  (
    [
      { name: '等级战令', colours: ['#4a9bea', '#1d4f98'], emblem: '💪', ground: levels, defs: day },
      { name: '任务战令', colours: ['#5fbf5a', '#25702c'], emblem: '🗺️', ground: tasks },
      { name: '招募战令', colours: ['#d8506a', '#7a1838'], emblem: '📯', ground: recruits },
      { name: '高塔战令', colours: ['#9a6af0', '#47208f'], emblem: '🏯', ground: within(towerSky, 0, -860) },
      { name: '竞技战令', colours: ['#f28a3a', '#9c3a0c'], emblem: '⚔️', ground: within(arenaStands, 0, -200) },
    ] satisfies Pass[]
  ).map((each, index) => [`zl_01_0${index + 1}`, pass(each)]),
);
