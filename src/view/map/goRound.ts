import { CellPixel } from '#frame/settings/ClientConst';
import { MapFacade } from '#world/facade/MapFacade';

interface Point {
  x: number;
  y: number;
}

/** So far to either side an end of what stands in the way is looked for, in cells. */
const reach = 5;

/** Who pushes straight at a small thing goes round it, by the shorter side: the next cell of that way. Null before a long wall. */
export function goRound({ x, y }: Point, cos: number, sin: number): Point | null {
  const isAcross = Math.abs(cos) >= Math.abs(sin);
  const ahead = Math.sign(isAcross ? cos : sin);
  const lean = (isAcross ? sin : cos) < 0 ? -1 : 1;
  const [column, row] = [Math.floor(x / CellPixel), Math.floor(y / CellPixel)];
  const cell = (forward: number, aside: number): [number, number] =>
    isAcross ? [column + forward, row + aside] : [column + aside, row + forward];
  const isFree = (forward: number, aside: number) => MapFacade.it.isMovableTilePos(...cell(forward, aside), true);

  let sides = [lean, -lean];
  for (let steps = 1; steps <= reach; steps++) {
    sides = sides.filter(side => isFree(0, side * steps));
    const side = sides.find(each => isFree(ahead, each * steps));
    if (!side) continue;
    const [toColumn, toRow] = cell(0, side);
    return { x: (toColumn + 0.5) * CellPixel, y: (toRow + 0.5) * CellPixel };
  }
  return null;
}
