// What heroes wear and wield, from the same shapes as the figures themselves: six tiers, one for each quality.
import { clay, disc, line, shape } from '../../figures/figure/clay';
import { colours, darker, lighter } from '../../figures/figure/colours';
import { coats } from '../../figures/person/coats';
import { hats } from '../../figures/person/hats';
import { weapons } from '../../figures/person/weapons';
import type { Drawing, Drawings } from '../drawing';
import { clayThing } from './thing';

const tiers = [colours.cream, colours.green, colours.sky, colours.purple, colours.orange, colours.red];

const blade = (shapes: string, scale: number, drop: number) =>
  clayThing(shapes, 40 - drop * 0.64, 40 + drop * 0.76, scale, 40);

const weapon: Drawing[] = [
  blade(weapons.dagger.draw(tiers[0]), 1.15, 20),
  blade(weapons.cutlass.draw(tiers[1]), 0.92, 29),
  blade(weapons.rapier.draw(tiers[2]), 0.84, 34),
  blade(weapons.axe.draw(tiers[3]), 0.84, 22),
  blade(weapons.harpoon.draw(tiers[4]), 0.66, 14),
  blade(weapons.trident.draw(tiers[5]), 0.6, 14),
];

const gun: Drawing[] = [
  blade(weapons.bow.draw(tiers[0]), 0.85, 0),
  blade(weapons.pistol.draw(tiers[1]), 1.05, 14),
  blade(weapons.musket.draw(tiers[2]), 0.68, 18),
  blade(weapons.staff.draw(tiers[3]), 0.68, 12),
  blade(weapons.cannon.draw(tiers[4]), 0.86, 14),
  blade(weapons.hammer.draw(tiers[5]), 0.84, 24),
];

const cap = (shapes: string, top: number, bottom: number, scale = 0.66) =>
  clayThing(shapes, 40, 40 - ((top + bottom) / 2) * scale, scale);

const hat: Drawing[] = [
  cap(hats.headband(tiers[0]), -72, -30, 0.74),
  cap(hats.bandana(tiers[1]), -98, -38, 0.74),
  cap(hats.straw(tiers[2]), -104, -50, 0.6),
  cap(hats.peaked(tiers[3]), -106, -44, 0.68),
  cap(hats.viking(tiers[4]), -112, -50, 0.56),
  cap(hats.tricorn(tiers[5]), -110, -50, 0.62),
];

const coat: Drawing[] = [
  clayThing(coats.sailor(tiers[2]), 40, 60, 1),
  clayThing(coats.vest(tiers[1]), 40, 60, 1),
  clayThing(coats.jacket(tiers[2]), 40, 60, 1),
  clayThing(coats.jacket(tiers[3]), 40, 60, 1),
  clayThing(coats.captain(tiers[4]), 40, 60, 1),
  clayThing(coats.captain(tiers[5]), 40, 60, 1),
];

/** A boot with a turned-down top. */
const boot = (leather: string): Drawing =>
  clayThing(
    clay(4, shape('M-20 -30H8V6Q28 10 32 24Q32 31 26 31H-20Z', leather)) +
      clay(
        2,
        shape('M-21 26H33V33Q33 36 29 36H-17Q-21 36 -21 33Z', darker(leather, 0.5)) +
          shape('M-25 -35H12V-19Q-6 -13 -25 -19Z', lighter(leather, 0.3)),
      ) +
      clay(1, line('M-20 6Q-4 12 9 5', colours.leather, 5) + disc(-3, 8, 5.5, colours.gold)),
  );

/** A belt in a coil, with a buckle of the tier's colour. */
const belt = (colour: string): Drawing =>
  clayThing(
    clay(
      4,
      `<path fill-rule="evenodd" d="M0 -22Q36 -20 36 0Q36 22 0 22Q-36 22 -36 0Q-36 -20 0 -22ZM0 -12Q-24 -11 -24 -3Q-24 4 0 5Q24 4 24 -3Q24 -11 0 -12Z" fill="${colours.leather}"/>`,
    ) +
      clay(2, shape('M-13 1H13Q16 1 16 4V24Q16 27 13 27H-13Q-16 27 -16 24V4Q-16 1 -13 1Z', colours.gold)) +
      clay(2, shape('M-8 7H8V21H-8Z', colour)),
  );

const leathers = [colours.brown, colours.green, colours.blue, colours.purple, colours.orange, colours.crimson];
const parts = { weapon, gun, hat, coat, boots: leathers.map(boot), belt: tiers.map(belt) };

/** `weapon-1` to `belt-6`. */
export const gear: Drawings = Object.fromEntries(
  Object.entries(parts).flatMap(([part, drawings]) =>
    drawings.map((drawing, index) => [`${part}-${index + 1}`, drawing]),
  ),
);
