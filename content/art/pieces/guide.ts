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

export const guide: Drawings = inFolder('ui/guide', { eye });
