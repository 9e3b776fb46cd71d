type Box = [left: number, top: number, right: number, bottom: number];

/** How many numbers each command of a path takes. Arcs are not among them. */
const lengths: Record<string, number> = { m: 2, l: 2, h: 1, v: 1, q: 4, t: 2, c: 6, z: 0 };

/**
 * A box that surely holds these paths, circles and ellipses with their strokes; it may be larger than they are. Nothing
 * for what it does not understand, such as turned or cut shapes.
 */
export function boxOf(shapes: string): Box | undefined {
  const isOdd = /<(?!\/?(?:path|circle|ellipse|g)\b)|clip-path=|filter=|mask=|letters=/.test(shapes);
  const turns = [...shapes.matchAll(/transform="([^"]*)"/g)].map(([, turn]) => turn);
  if (isOdd || turns.some(turn => turn !== 'scale(-1 1)')) return undefined;

  const [xs, ys]: [number[], number[]] = [[], []];
  const add = (x: number, y: number, across = 0, down = across) => {
    xs.push(x - across, x + across);
    ys.push(y - down, y + down);
  };
  for (const [element] of shapes.matchAll(/<(?:circle|ellipse)[^>]*>/g)) {
    const value = (name: string) => Number(new RegExp(` ${name}="([^"]*)"`).exec(element)?.[1] ?? 0);
    add(value('cx'), value('cy'), value('r') + value('rx'), value('r') + value('ry'));
  }
  for (const [, path] of shapes.matchAll(/ d="([^"]*)"/g)) if (!addPath(path, add)) return undefined;

  const widths = [...shapes.matchAll(/stroke-width="([^"]*)"/g)].map(([, width]) => Number(width));
  // Sharp corners reach out up to four times as far as round ones.
  const edge = 2 * Math.max(0, ...widths);
  const [left, right] = [Math.min(...xs) - edge, Math.max(...xs) + edge];
  const reach = Math.max(-left, right);
  const across = turns.length ? [-reach, reach] : [left, right];
  const box: Box = [across[0], Math.min(...ys) - edge, across[1], Math.max(...ys) + edge];
  return box.every(Number.isFinite) ? box : undefined;
}

/** Adds all points of a path, those that only pull at its curves too: no curve leaves the room between them. */
function addPath(path: string, add: (x: number, y: number) => void): boolean {
  let [x, y, startX, startY] = [0, 0, 0, 0];
  let pull: [x: number, y: number] | undefined;
  for (const [, command, rest] of path.matchAll(/([a-z])([^a-z]*)/gi)) {
    const kind = command.toLowerCase();
    const length = lengths[kind];
    if (length === undefined) return false;
    const isRelative = kind === command;
    const values = (rest.match(/-?(?:\d+\.?\d*|\.\d+)/g) ?? []).map(Number);
    if (length ? values.length % length : values.length) return false;
    if (kind === 'z') [x, y] = [startX, startY];
    for (let at = 0; at < values.length; at += length) {
      const [fromX, fromY] = isRelative ? [x, y] : [0, 0];
      const before = pull;
      pull = undefined;
      if (kind === 'h') x = fromX + values[at];
      else if (kind === 'v') y = fromY + values[at];
      else {
        const points: [x: number, y: number][] = [];
        for (let next = at; next < at + length; next += 2)
          points.push([fromX + values[next], fromY + values[next + 1]]);
        if (kind === 't') points.unshift(before ? [2 * x - before[0], 2 * y - before[1]] : [x, y]);
        for (const point of points) add(...point);
        if (kind === 'q' || kind === 't') pull = points[0];
        [x, y] = points[points.length - 1];
      }
      add(x, y);
      if (kind === 'm' && !at) [startX, startY] = [x, y];
    }
  }
  return true;
}
