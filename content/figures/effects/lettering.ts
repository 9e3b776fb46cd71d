import { outline } from '../../fonts/typefaces';
import type { Part } from '../figure/Part';

/** How thick the light rim is: it must not fill the gaps between the strokes of Chinese letters. */
const lightRim = (text: string) => (text.length === 1 ? 0.1 : 0.025);

/** Big words with a dark rim and a light one, around their middle. */
export function lettering(text: string, size: number, colours: [top: string, bottom: string], rim = '#6b1a10'): Part {
  const { path, width } = outline(text, size);
  const [across, up] = [width + size * 0.5, size * 1.5];
  const stroke = (colour: string, thick: number) =>
    `<path d="${path}" fill="${colour}" stroke="${colour}" stroke-width="${size * thick}" stroke-linejoin="round"/>`;
  return {
    box: [-across / 2, -up / 2, across, up],
    shapes: `<g transform="translate(0 ${size * 0.36})"><g transform="translate(0 ${size * 0.06})">${stroke(rim, 0.24)}</g>${stroke(rim, 0.24)}${stroke('#fff6df', lightRim(text))}<path d="${path}" fill="url(#ink)"/></g>`,
    defs: `<linearGradient id="ink" gradientUnits="userSpaceOnUse" x1="0" y1="${-size * 0.85}" x2="0" y2="${size * 0.1}"><stop offset="0" stop-color="${colours[0]}"/><stop offset="1" stop-color="${colours[1]}"/></linearGradient>`,
  };
}
