// What players use to talk with each other: speech bubbles, the ground they float on, numbers of what is unread.
import { box, type Drawing, type Drawings, inFolder, sign, vertical } from '../drawing';

/** A speech bubble with its pointer towards the speaker's face. As high as one line needs, so that it is only ever stretched. */
const bubble = (rim: string, top: string, fill: string, own = false): Drawing => {
  const outline =
    'M30 1.500H71Q88.500 1.500 88.500 19V36Q88.500 53.500 71 53.500H30Q12.500 53.500 12.500 36V31Q5 26 2 14Q8 17 13 15Q16 1.500 30 1.500Z';
  const body = `<path d="${outline}" fill="#04101f" fill-opacity=".35" transform="translate(0 3)"/><path d="${outline}" fill="url(#paper)" stroke="${rim}" stroke-width="3" stroke-linejoin="round"/>`;
  return {
    width: 90,
    height: 58,
    body: own ? `<g transform="translate(90 0) scale(-1 1)">${body}</g>` : body,
    defs: vertical('paper', top, fill),
    slice: own ? [22, 33, 32, 22] : [32, 33, 22, 22],
  };
};

/** The sea at night, let into the wood: names stand on it in white. */
const deep: Drawing = {
  width: 120,
  height: 120,
  body: `${box(0, 120, 120, 20, '#351705')}${box(2.5, 120, 120, 18, '#e5a03a')}${box(4.5, 120, 120, 16, '#0a2c52')}${box(6, 120, 120, 15, 'url(#water)')}
    <path d="M6 24A15 15 0 0 1 21 6H99A15 15 0 0 1 114 24Q113 14 99 13H21Q7 14 6 24Z" fill="#04101f" fill-opacity=".35"/>`,
  defs: vertical('water', '#1c5f9f', '#17528d', '#12457a'),
  slice: [30, 30, 30, 30],
};

/** How many are unread. */
const badge: Drawing = {
  width: 36,
  height: 34,
  body: `<rect y="2" width="36" height="32" rx="16" fill="#5c0808" fill-opacity=".5"/><rect width="36" height="32" rx="16" fill="#fff"/><rect x="3" y="3" width="30" height="26" rx="13" fill="url(#hot)"/>
    <rect x="8" y="5" width="20" height="8" rx="4" fill="#fff" fill-opacity=".35"/>`,
  defs: vertical('hot', '#ff7a5c', '#e01f2d'),
  slice: [16, 0, 16, 0],
};

/** Sits on a sheet's upper edge and pulls it down. */
const fold: Drawing = {
  width: 128,
  height: 50,
  body: `<path d="M2 50V26A24 24 0 0 1 26 2H102A24 24 0 0 1 126 26V50Z" fill="#351705"/><path d="M4.500 50V26A21.500 21.500 0 0 1 26 4.500H102A21.500 21.500 0 0 1 123.500 26V50Z" fill="url(#gold)"/>
    <path d="M9 50V27A17 17 0 0 1 26 10H102A17 17 0 0 1 119 27V50Z" fill="#0c3a68"/><path d="M10.500 50V27A15.500 15.500 0 0 1 26 11.500H102A15.500 15.500 0 0 1 117.500 27V50Z" fill="url(#sea)"/>
    <path d="M46 22L64 37L82 22" fill="none" stroke="#0c3a68" stroke-width="13" stroke-linecap="round" stroke-linejoin="round"/><path d="M46 22L64 37L82 22" fill="none" stroke="#fff6dc" stroke-width="7" stroke-linecap="round" stroke-linejoin="round"/>`,
  defs: vertical('sea', '#5cc0f5', '#1a5fae'),
};

/** Opens the faces. */
const faces: Drawing = {
  width: 64,
  height: 64,
  body: `<circle cx="32" cy="34" r="30" fill="#2b140773"/><circle cx="32" cy="31" r="30" fill="#7a3d06"/><circle cx="32" cy="30.500" r="28" fill="url(#gold)"/><circle cx="32" cy="31" r="23.500" fill="#7a3d06"/><circle cx="32" cy="31" r="22" fill="#fff5d8"/>${sign('😀', 12, 11, 40)}`,
};

/** Hangs over a head or a thing and points down at it. */
const callout = (
  width: number,
  height: number,
  rim: string,
  edge: string,
  top: string,
  fill: string,
  more = '',
): Drawing => {
  const middle = width / 2;
  const path = (inset: number) => {
    const [right, foot, corner] = [width - 2 - inset, height - 20 - inset, 22 - inset];
    const left = 2 + inset;
    return `M${left + corner} ${left}H${right - corner}Q${right} ${left} ${right} ${left + corner}V${foot - corner}Q${right} ${foot} ${right - corner} ${foot}H${middle + 13 - inset * 0.4}L${middle} ${foot + 17 - inset * 0.5}L${middle - 13 + inset * 0.4} ${foot}H${left + corner}Q${left} ${foot} ${left} ${foot - corner}V${left + corner}Q${left} ${left} ${left + corner} ${left}Z`;
  };
  return {
    width,
    height,
    body: `<path d="${path(0)}" fill="#2b1407" fill-opacity=".4" transform="translate(0 3)"/><path d="${path(0)}" fill="${edge}"/><path d="${path(2.5)}" fill="${rim}"/><path d="${path(7)}" fill="${edge}" fill-opacity=".45"/><path d="${path(8.5)}" fill="url(#paper)"/>${more}`,
    defs: vertical('paper', top, fill),
  };
};

/** Dark, so that the number's colour can be told. */
const countPlate = '<rect x="19" y="75" width="78" height="31" rx="15.500" fill="#3a1f0b"/>';

/** Shown six times as large: round a fight that nobody may leave. */
const focus: Drawing = {
  width: 212,
  height: 212,
  body: '<circle cx="106" cy="106" r="101" fill="none" stroke="#e0282f" stroke-opacity=".3" stroke-width="7"/><circle cx="106" cy="106" r="100" fill="none" stroke="#7a1313" stroke-width="2.600"/><circle cx="106" cy="106" r="100" fill="none" stroke="#ffd23f" stroke-width="1.600" stroke-dasharray="6.283 6.283"/>',
};

export const mapMarks: Drawings = inFolder('ui/map', {
  focus,
  'need-enough': callout(116, 134, '#7be03c', '#1c5a10', '#fffef4', '#eefbd6', countPlate),
  'need-more': callout(116, 134, '#ff7a5c', '#7a1313', '#fffaf0', '#ffe3d6', countPlate),
  call: callout(132, 82, '#fff3a8', '#8f4706', '#ffe27a', '#f5a124'),
});

export const talk: Drawings = {
  ...inFolder('ui/chat', {
    'bubble-other': bubble('#b98446', '#fffdf6', '#fff3dc'),
    'bubble-own': bubble('#5f9a2c', '#f2ffdf', '#d6f3ab', true),
    'bubble-news': bubble('#b35407', '#fffbe0', '#ffe49a'),
    fold,
    faces,
  }),
};

export const talkMarks: Drawings = inFolder('ui/gg', { badge });
export const talkGrounds: Drawings = inFolder('ui/jgg', { deep });
