// The ship Orange Sail, seen from the side: 240 by 228.
import { repeat, vertical } from '../drawing';

const sail = (x: number, y: number, width: number, height: number, cloth: string) => {
  const belly = width * 0.13;
  const seam = (part: number) => `M${x + width * part} ${y + 4}q${belly} ${height / 2 - 4} 0 ${height - 8}`;
  return `<path d="M${x} ${y}q${width / 2} 8 ${width} 0q${belly} ${height / 2} 0 ${height}q${-width / 2} -11 ${-width} 0q${belly} ${-height / 2} 0 ${-height}Z" fill="url(#${cloth})" stroke="#a1480c" stroke-opacity=".5"/>
    <path d="${seam(0.27)}${seam(0.52)}${seam(0.77)}" stroke="#b8500c" stroke-opacity=".3" stroke-width="2" fill="none"/>
    <rect x="${x - 5}" y="${y - 4}" width="${width + 10}" height="6" rx="3" fill="#7a4620"/>`;
};

const emblem = `<g transform="translate(150 109)"><circle r="20" fill="#fff6df"/><circle r="16" fill="#ff9a26"/>
  ${repeat(6, index => `<path d="M0 0V-15" stroke="#fff6df" stroke-width="2.5" transform="rotate(${index * 60})"/>`)}<circle r="3.5" fill="#fff6df"/></g>`;

const rigging = `<path d="M72 32V176M142 12V180M196 46V170" stroke="url(#mast)" stroke-width="7" stroke-linecap="round"/>
  <path d="M142 14L72 36L10 146M142 14L196 48L236 138M72 36L42 150M196 48L206 150" stroke="#5a3418" stroke-opacity=".65" stroke-width="1.2" fill="none"/>
  <path d="M200 148L234 96L200 62Z" fill="url(#cream)"/><path d="M12 144L36 140L42 88Z" fill="url(#cream)"/>`;

const flags = `<rect x="130" y="18" width="24" height="11" rx="3" fill="#8a5326"/><rect x="128" y="16" width="28" height="4" rx="2" fill="#c98a4b"/>
  <path d="M142 4q16 -9 32 0q-8 6 0 13q-16 -8 -32 0Z" fill="#2f8fe0"/><path d="M72 26q12 -7 24 0q-6 5 0 11q-12 -6 -24 0Z" fill="#ffe14a"/>
  <path d="M196 42q10 -6 20 0q-5 4 0 9q-10 -5 -20 0Z" fill="#ffe14a"/>`;

const hull = `<path d="M46 140Q122 156 206 138" stroke="#8a5326" stroke-width="5" fill="none"/>
  ${[60, 80, 100, 120, 140, 160, 180].map(x => `<path d="M${x} 142V162" stroke="#8a5326" stroke-width="3.5"/>`).join('')}
  <path d="M6 138L46 144V150Q62 160 122 160Q182 160 206 148V136L238 130Q234 196 198 214H60Q16 204 6 138Z" fill="url(#hull)"/>
  <path d="M17 172Q100 200 228 172M27 188Q110 212 219 189" stroke="#4c2610" stroke-opacity=".4" stroke-width="2" fill="none"/>
  <path d="M6 138L46 144V150Q62 160 122 160Q182 160 206 148V136L238 130L237 142L209 149V158Q182 172 122 172Q62 172 44 160V156L8 150Z" fill="url(#gold)"/>
  ${[66, 100, 134, 168].map(x => `<rect x="${x - 9}" y="183" width="18" height="15" rx="4" fill="#ffce45"/><rect x="${x - 6.5}" y="185.5" width="13" height="10" rx="2" fill="#2d1408"/>`).join('')}
  <rect x="212" y="152" width="12" height="13" rx="3" fill="#fff2a0" stroke="#7a3d06" stroke-width="2"/><circle cx="232" cy="122" r="6" fill="#fff2a0" stroke="#7a3d06" stroke-width="2"/>
  <path d="M6 138Q-2 132 2 124Q12 126 16 138Z" fill="url(#gold)"/>`;

export const shipShapes =
  rigging +
  sail(40, 50, 62, 40, 'cream') +
  sail(34, 98, 74, 50, 'orange') +
  sail(108, 32, 70, 44, 'orange') +
  sail(100, 82, 88, 64, 'orange') +
  emblem +
  flags +
  hull;

export const shipDefs =
  vertical('hull', '#cf8442', '#a2602a', '#6a3312') +
  vertical('cream', '#fffdf2', '#f2d6a0') +
  vertical('orange', '#ffbf4d', '#ff8f1f', '#e8690f') +
  vertical('mast', '#a86a34', '#6a3a18');
