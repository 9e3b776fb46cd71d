// What the tutorial lays over the screen: the dark with a clear eye in it, and the sign of who speaks.
import { type Drawing, type Drawings, inFolder, round } from '../drawing';

/** The colour of the dark around the eye, `veil` in the theme; what surrounds this picture is filled with it. */
const night = '#0b1c33';

const eye: Drawing = {
  width: 240,
  height: 240,
  body: '<rect width="240" height="240" fill="url(#night)"/>',
  defs: round('night', [...Array(8).fill(`${night}/0`), `${night}/.3`, `${night}/.8`, `${night}/1`], 0.5, 0.5),
};

/** Light round a target that is no circle; it fits any size. */
const light = (width: number, colour: string, opacity: number) =>
  `<rect x="15" y="15" width="90" height="90" rx="26" fill="none" stroke="${colour}" stroke-width="${width}" stroke-opacity="${opacity}"/>`;
const focus: Drawing = {
  width: 120,
  height: 120,
  body: light(26, '#ffd95a', 0.18) + light(18, '#ffd95a', 0.3) + light(11, '#ffe9a0', 0.6) + light(5, '#ffffff', 1),
  slice: [48, 48, 48, 48],
};

export const guide: Drawings = inFolder('ui/guide', { eye, focus });
