// The cards of the daily instances: each shows the place, and who waits there.
import type { Drawing } from '../art/drawing';
import { at } from '../art/drawing';
import { dungeonCard, dungeonGrounds } from '../art/pieces/dungeons';
import type { Figure } from '../figures/figure/Figure';
import { still } from '../figures/figure/still';
import { figures } from '../figures/figures';

/** By the guard's name, as the cards' pictures are called. */
const dungeons: Record<string, { ground: Drawing; foe: string }> = {
  yuanwang: { ground: dungeonGrounds.clearing, foe: 'houzi' },
  xiewang: { ground: dungeonGrounds.treasury, foe: 'longxia' },
  kulouwang: { ground: dungeonGrounds.mine, foe: 'xiezi' },
  wuzei: { ground: dungeonGrounds.trial, foe: 'shuimu' },
};

const pathOf = (guard: string) => `single/ins/${guard}.png`;
export const dungeonPaths = Object.keys(dungeons).map(pathOf);

async function standing(figure: Figure, x: number, y: number, height: number): Promise<string> {
  const scale = height / figure.bounds.height;
  return at(x, y, await still(figure, 'idle', 0), +scale.toFixed(3));
}

export const dungeonCards = (): Promise<{ path: string; drawing: Drawing }[]> =>
  Promise.all(
    Object.entries(dungeons).map(async ([guard, { ground, foe }]) => {
      const [small, large] = await Promise.all([figures[`monster/${foe}`](), figures[`boss/${guard}`]()]);
      const { feet } = dungeonCard;
      const crowd = await Promise.all([
        standing(small, 246, feet - 8, 66),
        standing(small, 448, feet - 4, 72),
        standing(large, 346, feet, 150),
      ]);
      return { path: pathOf(guard), drawing: { ...ground, body: ground.body + crowd.join('') } };
    }),
  );
