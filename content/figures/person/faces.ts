// What is worn in the face, drawn like the hats: the eyes are at (-13, -28) and (13, -28), the mouth at (0, -7).
import { clay, disc, line, mirrored, shape } from '../figure/clay';
import { colours } from '../figure/colours';

/**
 * Finished SVG strings rather than functions, since none depends on a colour; they are built once,
 * when the module loads. Positions follow the eyes and mouth: monocle and glasses are centred on
 * (13, -28), with a part-transparent fill so that the eye shows through. The white beard covers
 * the mouth and therefore draws one of its own on top.
 */
export const faces = {
  eyepatch:
    line('M-36 -52L36 -12', '#2c2438', 3) +
    clay(2, shape('M2 -38Q14 -42 25 -36Q26 -20 14 -17Q2 -20 2 -38Z', '#3a3149')),
  monocle:
    line('M24 -22Q32 -4 28 12', colours.gold, 1.6) +
    disc(13, -28, 11, '#bff0ff', `fill-opacity=".35" stroke="${colours.gold}" stroke-width="3.200"`),
  glasses:
    mirrored(disc(13, -28, 11.5, '#bff0ff', 'fill-opacity=".3" stroke="#3a3149" stroke-width="3"')) +
    line('M-2 -29Q0 -31 2 -29', '#3a3149', 3),
  scar: line('M20 -46L9 -8M13 -40L21 -37M10 -18L17 -15', '#b0553f', 2.4, 'opacity=".85"'),
  moustache: clay(2, mirrored(shape('M0 -15Q14 -22 22 -12Q28 -8 33 -14Q32 0 18 -1Q6 -2 0 -10Z', '#d9d4dc'))),
  whitebeard:
    clay(
      4,
      shape('M-33 -16Q-20 -18 -10 -14Q0 -19 10 -14Q20 -18 33 -16Q36 14 16 30Q0 40 -16 30Q-36 14 -33 -16Z', '#f1edf5'),
    ) + shape('M-9 -6Q0 -2 9 -6Q5 4 0 4Q-5 4 -9 -6Z', '#8b1a46'),
  pipe: clay(1, shape('M6 -7L26 -2L30 -14H40L38 4Q30 8 24 4L6 -2Z', '#7a4527')) + disc(35, -14, 4.5, '#ff9a3d'),
} satisfies Record<string, string>;

export type FaceName = keyof typeof faces;
