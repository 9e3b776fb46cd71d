// Marks of the server list, and the layers of the login screen's picture that move against each other.
import { at, box, type Drawing, type Drawings, even, inFolder, repeat, vertical, within, words } from '../drawing';
import { marks } from './marks';
import { shipDefs, shipShapes } from './ship';

/** A soft cloud: all puffs share one light from above, and each has a bright crown. */
function cloud(): Drawing {
  const puffs = [
    [52, 128, 40],
    [104, 92, 58],
    [176, 70, 68],
    [248, 104, 54],
    [296, 134, 36],
  ];
  const circles = (shift: number, size: number, fill: string) =>
    puffs
      .map(
        ([x, y, radius]) => `<circle cx="${x - shift}" cy="${y - shift * 1.6}" r="${radius * size}" fill="${fill}"/>`,
      )
      .join('');
  return {
    width: 340,
    height: 180,
    body: `<g clip-path="url(#whole)"><rect width="340" height="180" fill="url(#body)"/><g filter="url(#soft)">${circles(6, 0.74, '#ffffff')}</g></g>`,
    defs: `<clipPath id="whole"><rect x="14" y="104" width="318" height="66" rx="33"/>${circles(0, 1, '#fff')}</clipPath><filter id="soft"><feGaussianBlur stdDeviation="9"/></filter>
      <linearGradient id="body" x1="0" y1="0" x2="0" y2="1"><stop offset=".1" stop-color="#fff8f0"/><stop offset=".6" stop-color="#ffe0d2"/><stop offset="1" stop-color="#e7b9d8"/></linearGradient>`,
  };
}

/**
 * A layer of sea that repeats every 240 and so can drift for ever; it is drawn once and tiled. Its last rows are as
 * good as empty, or the lower edge would shine through above the crests; a breath of colour keeps them in the atlas.
 */
function waves(height: number, crest: number, top: string, bottom: string, foam: number): Drawing {
  const depth = height - 3;
  const line = `M-240 ${crest}${repeat(6, () => `c40 ${-crest} 80 ${-crest} 120 0s80 ${crest} 120 0`)}`;
  const back = repeat(6, () => `c-40 ${crest * 0.8} -80 ${crest * 0.8} -120 0s-80 ${-crest * 0.8} -120 0`);
  const glints = repeat(
    3,
    index =>
      `<rect x="${index * 80 + 18}" y="${crest * 3 + index * 28}" width="${44 - index * 9}" height="5" rx="2.5" fill="#fff" fill-opacity="${foam * 0.3}"/>`,
  );
  return {
    width: 240,
    height,
    body: `<rect width="240" height="${height}" fill="${top}" fill-opacity=".02"/><path d="${line}V${depth}H-240Z" fill="url(#water)"/><path d="${line}V${crest + 16}${back}Z" fill="#fff" fill-opacity="${foam * 0.22}"/>
      <path d="${line}" stroke="#fff" stroke-opacity="${foam}" stroke-width="5" fill="none"/>${glints}`,
    defs: vertical('water', top, bottom),
  };
}

/** The logo's helm. */
const helm: Drawing = {
  width: 320,
  height: 320,
  body: `<g transform="translate(160 160)">${repeat(
    8,
    index => `<g transform="rotate(${index * 45 + 22.5})"><rect x="-8" y="-148" width="16" height="140" rx="7" fill="#8a5326" stroke="#4a2308" stroke-width="3"/>
    <rect x="-10" y="-150" width="20" height="34" rx="10" fill="url(#gold)" stroke="#4a2308" stroke-width="3"/></g>`,
  )}
    <circle r="92" fill="none" stroke="#4a2308" stroke-width="34"/><circle r="92" fill="none" stroke="url(#wood)" stroke-width="27"/><circle r="101" fill="none" stroke="#ffd98a" stroke-opacity=".6" stroke-width="3"/>
    <circle r="34" fill="url(#gold)" stroke="#4a2308" stroke-width="4"/></g>`,
  defs: vertical('wood', '#c98345', '#8a4f22'),
};

/** The game's name: letters that dance on a line, over a ribbon. The helm turns behind it. */
function logo(): Drawing {
  const letters = [
    { letter: '橘', size: 152, angle: -7, x: 113, y: 154 },
    { letter: '帆', size: 138, angle: -2, x: 270, y: 130 },
    { letter: '奇', size: 138, angle: 2, x: 427, y: 128 },
    { letter: '航', size: 152, angle: 7, x: 584, y: 138 },
  ];
  const layer = (paint: string) =>
    letters
      .map(({ letter, size, angle, x, y }) =>
        at(
          x,
          y,
          `<g transform="translate(0 ${(size * 0.38).toFixed(1)})">${words(letter, size, `${paint} stroke-linejoin="round"`)}</g>`,
          1,
          angle,
        ),
      )
      .join('');
  const gilded = '#ffd23f,#ff9a1f,#f0600c'.split(',');
  return {
    width: 700,
    height: 300,
    body: `<g transform="translate(10 4)">${layer('fill="#6b2a08" stroke="#6b2a08" stroke-width="50"')}${layer('fill="#fffbe6" stroke="#fffbe6" stroke-width="21"')}${layer('fill="url(#gilded)" stroke="#b8430a" stroke-width="9" paint-order="stroke"')}
      ${within(marks['ui/gg/ribbon'], 150, 196, 0.613)}${at(340, 240, words('驶向落日尽头的群岛', 25, 'fill="#7a1313" stroke="#7a1313" stroke-width="6" stroke-linejoin="round"') + words('驶向落日尽头的群岛', 25, 'fill="#fff6dc"'))}</g>`,
    defs: vertical('gilded', ...gilded).replace(
      'x1="0" y1="0" x2="0" y2="1"',
      'gradientUnits="userSpaceOnUse" x1="0" y1="-120" x2="0" y2="12"',
    ),
  };
}

export const loginScreen: Drawings = inFolder('ui/login', {
  cloud: cloud(),
  'waves-far': waves(200, 10, '#5fb8ea', '#2a8fd0', 0.55),
  'waves-middle': waves(240, 18, '#38a6e0', '#176fb6', 0.75),
  'waves-near': waves(420, 24, '#1f86cc', '#0a3568', 0.85),
  ship: { width: 520, height: 494, body: `<g transform="scale(2.1667)">${shipShapes}</g>`, defs: shipDefs },
  wake: {
    width: 500,
    height: 73,
    body: `<g transform="scale(1.0417)"><path d="M10 40Q70 8 140 30Q220 52 290 28Q370 4 470 36Q480 58 420 58H60Q10 60 10 40Z" fill="#f2fdff" fill-opacity=".9"/>
      <path d="M50 50Q120 34 190 48Q270 62 340 46Q400 34 440 48" stroke="#7fd0ea" stroke-width="7" fill="none" stroke-linecap="round"/></g>`,
  },
  helm,
  logo: logo(),
  '12+': {
    width: 84,
    height: 104,
    body: `${box(0, 84, 104, 14, '#0c3a68')}${box(2.5, 84, 104, 12, '#ffffff')}${box(6, 84, 104, 9, 'url(#calm)')}
      ${at(42, 58, words('12+', 40, 'fill="#ffffff"'))}<rect x="6" y="70" width="72" height="28" rx="9" fill="#ffffff"/>${at(42, 92, words('适龄提示', 16, 'fill="#1a5fae"'))}`,
    defs: vertical('calm', '#5cc0f5', '#1d6ec0'),
  },
  server: {
    width: 96,
    height: 72,
    body: box(1, 96, 72, 18, '#b47f3f') + box(3, 96, 70, 16, '#fdf3d6'),
    slice: even(24),
  },
});
