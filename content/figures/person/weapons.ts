// Weapons, drawn around the grip and pointing up. What hangs below the barrel when a gun is aimed to the left lies on
// the left here.

import { clay, disc, line, mirrored, shape } from '../figure/clay';
import { colours, darker, lighter } from '../figure/colours';
import { emojiShape } from '../figure/Part';
import type { AttackName } from './attacks';

interface Weapon {
  /**
   * Emoji weapons give what emojiShape returns, the hand-drawn ones a plain string, and person.ts
   * awaits either. The drawing has to fit the weapon box there, y from -108 to 64; the trident
   * already reaches up to -102.
   */
  draw(colour: string): string | Promise<string>;
  attack: AttackName;
  /** Where it points at rest: 0 up, -90 to the left. */
  tilt: number;
}

/**
 * Made once and shared by cutlass, rapier and dagger. It spans the origin, from y = -4 to the end
 * of the knob at 21.5, because that is where the hand bone holds the weapon.
 */
const grip = clay(1, shape('M-3.500 -4H3.500V16H-3.500Z', colours.leather)) + clay(1, disc(0, 17, 4.5, colours.gold));

/**
 * The satisfies check keeps the exact type of each draw. tools.ts depends on that: it passes on
 * the string of the axe without awaiting it, which a plain Weapon type would not allow.
 */
export const weapons = {
  none: { draw: () => '', attack: 'punch', tilt: 0 },
  cutlass: {
    // The blade stops at y = -6 and the grip starts at -4, so the guard, drawn last, closes the
    // gap. The guard is also the part that takes the colour of the look.
    draw: colour =>
      clay(2, shape('M-4 -6Q-14 -40 4 -76Q14 -46 7 -6Z', colours.steel)) +
      line('M-1 -10Q-7 -40 4 -66', '#fff', 2) +
      grip +
      clay(1, line('M-10 -6Q0 -12 11 -5Q13 10 4 16', colour, 4.5)),
    attack: 'slash',
    tilt: -18,
  },
  rapier: {
    draw: colour =>
      clay(1, shape('M-2.500 -6L0 -92L2.500 -6Z', colours.steel)) +
      grip +
      clay(2, shape('M-11 -4Q0 -16 11 -4Q10 4 0 4Q-10 4 -11 -4Z', colour)),
    attack: 'thrust',
    tilt: -22,
  },
  dagger: {
    draw: colour =>
      clay(2, shape('M-5 -6L-5.500 -34L0 -48L5.500 -34L5 -6Z', colours.steel)) +
      line('M0 -10V-40', '#fff', 1.6) +
      grip +
      clay(1, line('M-10 -5H10', colour, 5)),
    attack: 'stab',
    tilt: -50,
  },
  pistol: {
    // Turned by -90 to aim left, a point (x, y) goes to (y, -x): the corner of the stock at (-24,
    // 12) ends up at (12, 24), below and behind the barrel. Drawn on the right, the stock would
    // stick up instead.
    draw: colour =>
      clay(2, shape('M-4 4L-24 12Q-28 2 -22 -3L-4 -12Z', '#8a5026') + shape('M-5 8H6V-40H-5Z', colours.steel)) +
      clay(
        1,
        shape('M-6.500 -42H7.500V-33H-6.500Z', colour) + shape('M-7 -8H7V-1H-7Z', colour) + disc(-25, 6, 4, colour),
      ),
    attack: 'shoot',
    tilt: -35,
  },
  musket: {
    draw: colour =>
      clay(
        2,
        shape('M-6 6Q-20 26 -16 38L0 36L6 8V-30H-6Z', '#8a5026') + shape('M-4 -28H4.500V-84H-4Z', colours.steel),
      ) + clay(1, line('M-6 -28H6M-5 -52H5.500M-5 -76H5.500', colour, 4)),
    attack: 'shoot',
    tilt: -24,
  },
  cannon: {
    // The flat dark ellipse goes on last, over the front ring, and makes the mouth of the barrel.
    draw: colour =>
      clay(4, shape('M-17 24Q0 34 17 24L14 -44H-14Z', darker(colours.grey, 0.35))) +
      clay(
        2,
        shape('M-18 -54Q0 -58 18 -54V-42Q0 -38 -18 -42Z', colour) + shape('M-18 -4Q0 1 18 -4V5Q0 10 -18 5Z', colour),
      ) +
      `<ellipse cy="-54" rx="12" ry="3.500" fill="#2a2238"/>`,
    attack: 'blast',
    tilt: -38,
  },
  bow: {
    // The bow stands upright and bulges to the left instead of pointing up like a blade. The
    // string comes first, so the wood covers its ends. The gold wrap sits at x = -11, where the
    // curve from -6 over a control point at -16 back to -6 passes.
    draw: colour =>
      line('M6 -50L6 50', '#fff6df', 1.6) +
      clay(2, line('M6 -50Q-2 -46 -6 -30Q-16 0 -6 30Q-2 46 6 50', colour, 6)) +
      clay(1, line('M-11 -7V7', colours.gold, 7.5)),
    attack: 'bow',
    tilt: -8,
  },
  staff: {
    draw: colour =>
      clay(
        2,
        line('M0 50V-46', '#9a6232', 6) + line('M0 -44Q-17 -52 -13 -68Q-6 -80 2 -78M0 -44Q15 -52 12 -64', '#9a6232', 5),
      ) +
      clay(4, disc(0, -62, 11, colour)) +
      disc(-3, -66, 3.4, '#fff', 'opacity=".9"'),
    attack: 'cast',
    tilt: -6,
  },
  hammer: {
    draw: colour =>
      clay(2, line('M0 18V-44', '#9a6232', 7)) +
      clay(
        4,
        shape('M-30 -68Q-32 -70 -30 -72H30Q32 -70 32 -68V-40Q32 -36 28 -36H-28Q-32 -36 -32 -40Z', colours.steel),
      ) +
      clay(1, shape('M-20 -72H-11V-36H-20ZM11 -72H20V-36H11Z', colour)),
    attack: 'smash',
    tilt: -22,
  },
  anchor: { draw: () => emojiShape('⚓', 104, 0, -38, 180), attack: 'smash', tilt: -20 },
  axe: {
    // Just the right blade is written out; mirrored supplies the left. The same drawing is the axe
    // of the tool sheet, so a change shows there too.
    draw: colour =>
      clay(2, line('M0 24V-70', '#9a6232', 6.5)) +
      clay(2, mirrored(shape('M0 -58Q16 -56 26 -76Q38 -48 26 -22Q16 -40 0 -38Z', colours.steel))) +
      clay(1, shape('M-7 -61H7V-35H-7Z', colour) + disc(0, 27, 5, colour)),
    attack: 'smash',
    tilt: -16,
  },
  spyglass: {
    // The tubes widen upwards, 6, 8 and 10 to each side, and gold rings cover the seams at y = -8
    // and -32. The lens comes last, so it lies on the rim.
    draw: colour =>
      clay(
        2,
        shape('M-6 16H6V-8H-6Z', colours.gold) +
          shape('M-8 -8H8V-32H-8Z', colour) +
          shape('M-10 -32H10V-58H-10Z', '#8a5026'),
      ) +
      clay(1, shape('M-11.500 -62H11.500V-54H-11.500ZM-9 -12H9V-6H-9ZM-11 -35H11V-29H-11Z', colours.gold)) +
      `<ellipse cy="-62" rx="10" ry="2.800" fill="#9fe6ff"/>`,
    attack: 'cast',
    tilt: -48,
  },
  trident: {
    draw: colour =>
      clay(2, line('M0 56V-50', colour, 6)) +
      clay(
        2,
        line('M-15 -78V-60Q-15 -47 0 -47Q15 -47 15 -60V-78M0 -47V-86', colours.gold, 6) +
          mirrored(shape('M9 -76L15 -92L21 -76Z', colours.gold)) +
          shape('M-7 -84L0 -102L7 -84Z', colours.gold),
      ),
    attack: 'thrust',
    tilt: -10,
  },
  harpoon: {
    // The notch at y = -64 lies higher than the corners at -58, which leaves two barbs.
    draw: colour =>
      clay(2, line('M0 52V-62', '#9a6232', 5.5)) +
      clay(2, shape('M-10 -58L0 -92L10 -58L3 -64H-3Z', colours.steel)) +
      clay(1, line('M-4 -52H4M-4 -45H4M-4 -38H4', colour, 4)),
    attack: 'thrust',
    tilt: -14,
  },
  pan: {
    // From the bottom up: handle, pan, its dark floor, egg white, yolk. The colour of the look
    // paints the yolk.
    draw: colour =>
      clay(2, line('M0 14V-24', colours.leather, 7)) +
      clay(4, disc(0, -48, 26, darker(colours.grey, 0.45))) +
      disc(0, -48, 19, '#3b3550') +
      clay(2, shape('M-11 -50Q-12 -62 0 -60Q13 -62 12 -49Q14 -38 2 -38Q-10 -37 -11 -50Z', colours.white)) +
      clay(1, disc(0, -50, 5.5, colour)),
    attack: 'slash',
    tilt: -20,
  },
  lute: { draw: () => emojiShape('🪕', 88, 0, -18, 135), attack: 'play', tilt: -30 },
  oar: {
    draw: colour =>
      clay(2, line('M0 58V-44', '#b5773d', 6.5)) +
      clay(2, shape('M-5 -40Q-16 -56 -12 -84Q0 -92 12 -84Q16 -56 5 -40Z', '#d39a5a')) +
      clay(1, shape('M-13 -74Q0 -80 13 -74V-65Q0 -71 -13 -65Z', colour)),
    attack: 'smash',
    tilt: -12,
  },
  bamboo: {
    // The joints sit 26 apart and are a darker shade of the stem, so they suit whatever colour the
    // look gives.
    draw: colour =>
      clay(2, line('M0 58V-72', colour, 9)) +
      [-50, -24, 2, 28].map(y => line(`M-5 ${y}H5`, darker(colour, 0.4), 2.2)).join('') +
      clay(1, shape('M3 -50Q18 -66 30 -62Q22 -48 3 -46Z', lighter(colour, 0.2))),
    attack: 'smash',
    tilt: -12,
  },
  bomb: { draw: () => emojiShape('💣', 46, 2, -12, -10), attack: 'throw', tilt: 0 },
  coins: { draw: () => emojiShape('💰', 50, 0, 4), attack: 'throw', tilt: 0 },
  boomerang: { draw: () => emojiShape('🪃', 58, 2, -16, 20), attack: 'throw', tilt: -10 },
  fan: { draw: () => emojiShape('🪭', 66, 2, -24, 0), attack: 'cast', tilt: -30 },
  bone: {
    draw: () =>
      clay(
        2,
        line('M0 14V-44', colours.bone, 9) +
          disc(-6, 18, 7, colours.bone) +
          disc(6, 18, 7, colours.bone) +
          disc(-7, -48, 9, colours.bone) +
          disc(7, -48, 9, colours.bone),
      ),
    attack: 'slash',
    tilt: -20,
  },
} satisfies Record<string, Weapon>;

export type WeaponName = keyof typeof weapons;
