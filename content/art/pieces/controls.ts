// Bars, fields, boxes to tick. A bar's filling is named after its track: "-fill".
import { box, type Drawing, type Drawings, horizontal, inFolder, vertical } from '../drawing';

const track = (height: number): Drawing => {
  const corner = height / 2;
  return {
    width: 80,
    height,
    body: `<rect width="80" height="${height}" rx="${corner}" fill="#8a5320"/><rect x="2" y="2" width="76" height="${height - 4}" rx="${corner - 2}" fill="url(#night)"/>`,
    defs: vertical('night', '#2a1508', '#54301a'),
    slice: [corner + 3, 0, corner + 3, 0],
  };
};

const filling = (height: number, light: string, middle: string, dark: string): Drawing => {
  const corner = height / 2;
  return {
    width: 60,
    height,
    body: `<rect width="60" height="${height}" rx="${corner}" fill="url(#face)"/>
      <rect x="${corner * 0.55}" y="${height * 0.16}" width="${60 - corner * 1.1}" height="${height * 0.27}" rx="${height * 0.135}" fill="#fff" fill-opacity=".6"/>`,
    defs: vertical('face', light, middle, dark),
    slice: [corner + 2, 0, corner + 2, 0],
  };
};

const barColours = {
  green: ['#d2ff8e', '#7be03c', '#3f9e1f'],
  gold: ['#fff3a0', '#ffc833', '#ee8c16'],
  blue: ['#b5eeff', '#46b9f5', '#1e7ad0'],
  red: ['#ffb9a0', '#f65f49', '#c92a2c'],
  purple: ['#ecc9ff', '#b06cf2', '#7333bd'],
} as const;

const bars: Drawings = {};
for (const [name, [light, middle, dark]] of Object.entries(barColours)) {
  bars[`bar-${name}`] = track(30);
  bars[`bar-${name}-fill`] = filling(22, light, middle, dark);
  bars[`bar-${name}-small`] = track(16);
  bars[`bar-${name}-small-fill`] = filling(10, light, middle, dark);
}

const checkBox = (mark: string, paper: string): Drawing => ({
  width: 44,
  height: 44,
  body: `${box(1, 44, 44, 13, '#7a3d06')}${box(3, 44, 44, 11, 'url(#gold)')}${box(7, 44, 44, 8, paper)}${mark}`,
});

const tick = (colour: string, dark: string) =>
  [dark, colour]
    .map(
      (stroke, index) =>
        `<path d="M12 23L20 31L35 13" fill="none" stroke="${stroke}" stroke-width="${index ? 6 : 10}" stroke-linecap="round" stroke-linejoin="round"/>`,
    )
    .join('');

const radio = (mark: string): Drawing => ({
  width: 44,
  height: 44,
  body: `<circle cx="22" cy="22" r="21" fill="#7a3d06"/><circle cx="22" cy="22" r="19" fill="url(#gold)"/><circle cx="22" cy="22" r="14.5" fill="#fff8e0"/>${mark}`,
});

const field = (fill: string, rim: string): Drawing => ({
  width: 80,
  height: 52,
  body: `${box(0, 80, 52, 16, rim)}${box(2.5, 80, 52, 14, fill)}<path d="M3 17A14 14 0 0 1 17 2.5H63A14 14 0 0 1 77 17Q76 9 63 8H17Q4 9 3 17Z" fill="#a86a2c" fill-opacity=".3"/>`,
  slice: [24, 20, 24, 20],
});

const arrowDown =
  '<path d="M54 22L62 31L70 22" fill="none" stroke="#8f4706" stroke-width="6" stroke-linecap="round" stroke-linejoin="round"/>';

/** A currency on top of the screen, the server on the login screen: gold rim, dark ground. */
const pill: Drawing = {
  width: 80,
  height: 44,
  body: `<rect y="1" width="80" height="43" rx="21.5" fill="#000" fill-opacity=".3"/><rect width="80" height="42" rx="21" fill="#d9922d"/>
    <rect x="2.5" y="2.5" width="75" height="37" rx="18.500" fill="url(#night)"/>`,
  defs: vertical('night', '#2b1a10', '#5a3720'),
  slice: [26, 20, 26, 20],
};

const thumb = (width: number, height: number): Drawing => {
  const corner = Math.min(width, height) / 2;
  return {
    width,
    height,
    body: `${box(0, width, height, corner, '#8f4706')}${box(1.5, width, height, corner - 1.5, 'url(#amber)')}`,
    defs: horizontal('amber', '#ffe28a', '#ffbe3a', '#f0921a'),
    slice: width < height ? [0, corner + 1, 0, corner + 1] : [corner + 1, 0, corner + 1, 0],
  };
};

export const controls: Drawings = inFolder('ui/gg', {
  ...bars,
  check: checkBox('', '#fff8e0'),
  'check-on': checkBox(tick('#8cf04a', '#1c5a10'), '#fff8e0'),
  'check-disabled': checkBox('', '#c9b99a'),
  radio: radio(''),
  'radio-on': radio('<circle cx="22" cy="22" r="8.5" fill="#1c5a10"/><circle cx="22" cy="22" r="6.5" fill="#7be03c"/>'),
  tick: { width: 44, height: 44, body: tick('#8cf04a', '#1c5a10') },
  field: field('#fffaf0', '#a66a2c'),
  'field-disabled': field('#e8dcc2', '#b59a72'),
  choice: {
    ...field('#fffaf0', '#a66a2c'),
    width: 80,
    body: field('#fffaf0', '#a66a2c').body + arrowDown,
    slice: [24, 20, 36, 20],
  },
  'choice-list': {
    ...field('#fffaf0', '#a66a2c'),
    body: box(0, 80, 52, 16, '#a66a2c') + box(2.5, 80, 52, 14, '#fffaf0'),
  },
  'choice-row-on': { width: 40, height: 40, body: box(0, 40, 40, 10, '#ffe29a'), slice: [12, 12, 12, 12] },
  pill,
  'scroll-bar': {
    width: 12,
    height: 48,
    body: box(0, 12, 48, 6, '#a86a2c', 'fill-opacity=".35"'),
    slice: [0, 8, 0, 8],
  },
  'scroll-bar-thumb': thumb(12, 40),
  slider: {
    width: 60,
    height: 18,
    body: `${box(0, 60, 18, 9, '#8a5320')}${box(2, 60, 18, 7, '#3b200f')}`,
    slice: [12, 0, 12, 0],
  },
  'slider-fill': filling(14, ...barColours.gold),
  'slider-thumb': {
    width: 46,
    height: 48,
    body: `<circle cx="23" cy="26" r="21" fill="#2b140773"/><circle cx="23" cy="23" r="22" fill="#7a3d06"/><circle cx="23" cy="22.5" r="19.5" fill="url(#gold)"/>
      <circle cx="23" cy="22.5" r="13" fill="#7a3d06"/><circle cx="23" cy="22.5" r="11.5" fill="url(#face)"/>`,
    defs: vertical('face', '#fff5d8', '#e5b873'),
  },
});
