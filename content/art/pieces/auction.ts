// The auction house: a stage with its pulpit, a cushion under the lamp, and those who bid.
import { clay, shape } from '../../figures/figure/clay';
import { at, type Drawing, type Drawings, inFolder, repeat, round, sign, vertical } from '../drawing';
import { fairDefs, lampCord, timber } from './fair';

const [width, height] = [720, 640];

const drape = (flip: boolean) =>
  `<g transform="${flip ? `translate(${width} 0) scale(-1 1)` : ''}"><path d="M0 0H176Q168 180 84 320Q54 372 60 470L0 480Z" fill="#a3223a"/><path d="M0 0H128Q122 160 56 300Q34 360 40 470L0 476Z" fill="#d0405a"/><path d="M0 0H66Q64 160 20 290Q6 350 12 466L0 470Z" fill="#a3223a"/><path d="M50 312Q72 322 92 314" stroke="#ffce45" stroke-width="13" stroke-linecap="round" fill="none"/></g>`;

/** The hall, seen from the benches. The pulpit stands at the left, the cushion at (420, 430). */
const hall: Drawing = {
  width,
  height,
  body: `<rect width="${width}" height="${height}" fill="url(#wall)"/>${repeat(10, index => `<rect x="${index * 72 + 4}" y="0" width="64" height="430" rx="6" fill="#fff" fill-opacity="${index % 2 ? 0.03 : 0.07}"/>`)}
    <path d="M420 -60L190 560H650Z" fill="url(#ray)"/>${drape(false)}${drape(true)}
    <path d="M0 0H720V52Q660 100 600 60T480 60T360 60T240 60T120 60T0 52Z" fill="#b52a4a"/><path d="M0 52Q60 100 120 60T240 60T360 60T480 60T600 60T720 52" fill="none" stroke="#7a3d06" stroke-width="13"/><path d="M0 52Q60 100 120 60T240 60T360 60T480 60T600 60T720 52" fill="none" stroke="#ffce45" stroke-width="8"/>
    <rect y="430" width="${width}" height="220" fill="url(#floor)"/>${repeat(13, index => `<path d="M${360 + (index - 6) * 66} 430L${360 + (index - 6) * 130} 640" stroke="#4a2308" stroke-opacity=".55" stroke-width="3"/>`)}<path d="M300 440H540L640 640H200Z" fill="#c23a4e"/><path d="M312 440H528L618 640H222Z" fill="#d8566a"/>
    <ellipse cx="420" cy="512" rx="150" ry="34" fill="#2b0a14" fill-opacity=".4"/>${clay(4, shape('M320 462H520L536 508Q420 534 304 508Z', '#c98345') + shape('M312 452Q420 430 528 452V470Q420 490 312 470Z', '#ffc83d'))}
    ${clay(4, shape('M336 440Q326 408 360 416Q420 400 480 416Q514 408 504 440Q516 462 486 458Q420 470 354 458Q324 462 336 440Z', '#7a5ae0'))}${[340, 500].map(x => `<circle cx="${x}" cy="456" r="9" fill="#ffce45" stroke="#7a3d06" stroke-width="3"/>`).join('')}${lampCord([170, 112], [560, 112], 26, 8)}`,
  defs:
    fairDefs +
    vertical('wall', '#5a3a8a', '#8a4f9a', '#c0788a') +
    vertical('ray', '#fff3c8/.75', '#ffe9a8/.08') +
    vertical('floor', '#a9683a', '#6d3a16'),
};

/** Stands before the auctioneer; the hammer lies on it. */
const pulpit: Drawing = {
  width: 200,
  height: 170,
  body: `<ellipse cx="100" cy="158" rx="96" ry="11" fill="#1a0d20" fill-opacity=".4"/>${timber(22, 34, 156, 126, 10)}<rect x="38" y="52" width="124" height="92" rx="8" fill="#5a2f10" fill-opacity=".45"/>${timber(4, 16, 192, 28, 10)}
    ${at(100, 98, '<circle r="34" fill="#7a3d06"/><circle r="31" fill="url(#gold)"/><circle r="23" fill="url(#sea)"/>')}${sign('⚓', 82, 80, 36)}
    <g transform="translate(128 14) rotate(-14)"><rect x="-4" y="-6" width="58" height="11" rx="5" fill="#d9985a" stroke="#4a2308" stroke-width="2.500"/><rect x="-30" y="-22" width="34" height="42" rx="9" fill="url(#timber)" stroke="#4a2308" stroke-width="3"/><path d="M-30 -8H4M-30 8H4" stroke="#ffce45" stroke-width="5"/></g>`,
  defs: fairDefs + vertical('sea', '#5cc0f5', '#1a5fae'),
};

/** What is up for sale now is in this light. */
const spotlight: Drawing = {
  width: 260,
  height: 260,
  body: '<circle cx="130" cy="130" r="130" fill="url(#light)"/>',
  defs: round('light', ['#fffbe0/1', '#ffe79a/.6', '#ffd95a/0'], 0.5, 0.5),
};

export const auction: Drawings = inFolder('ui/auction', { pulpit, spotlight });
export const auctionHall = hall;
