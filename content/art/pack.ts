export interface Size {
  width: number;
  height: number;
}

export interface Page extends Size {
  /** Where each rectangle lies, by its place in the list that was given. */
  places: { index: number; x: number; y: number }[];
}

/** Lays rectangles into as few pages as it can, none larger than `largest` in either direction. */
export function pack(sizes: Size[], largest: number): Page[] {
  let left = sizes
    .map((_, index) => index)
    .sort((a, b) => sizes[b].height - sizes[a].height || sizes[b].width - sizes[a].width || a - b);
  const pages: Page[] = [];
  while (left.length) {
    const page = smallestPage(sizes, left, largest);
    const placed = new Set(page.places.map(({ index }) => index));
    left = left.filter(index => !placed.has(index));
    pages.push(page);
  }
  return pages;
}

/** Tries widths and keeps the page that holds the most, and of those the one of least area. */
function smallestPage(sizes: Size[], order: number[], largest: number): Page {
  const widest = Math.max(...order.map(index => sizes[index].width));
  let best: Page | undefined;
  for (let width = Math.ceil(widest / 64) * 64; width <= Math.max(widest, largest); width += 64) {
    const page = fill(sizes, order, Math.min(width, largest), largest);
    const better =
      !best ||
      page.places.length > best.places.length ||
      (page.places.length === best.places.length && area(page) < area(best));
    if (better) best = page;
  }
  return best!;
}

const area = ({ width, height }: Size) => width * height + Math.abs(width - height);

/** Keeps the skyline of what is laid down already, and puts each rectangle where its upper edge stays lowest. */
function fill(sizes: Size[], order: number[], width: number, largest: number): Page {
  const skyline = [{ x: 0, y: 0, width }];
  const page: Page = { width, height: 0, places: [] };
  for (const index of order) {
    const size = sizes[index];
    const place = lowest(skyline, size, width, largest);
    if (!place) continue;
    raise(skyline, { x: place.x, y: place.y + size.height, width: size.width });
    page.places.push({ index, ...place });
    page.height = Math.max(page.height, place.y + size.height);
  }
  return page;
}

interface Ledge {
  x: number;
  y: number;
  width: number;
}

function lowest(skyline: Ledge[], size: Size, width: number, largest: number): { x: number; y: number } | undefined {
  let found: { x: number; y: number } | undefined;
  for (const [start, { x }] of skyline.entries()) {
    if (x + size.width > width) break;
    let y = 0;
    for (let next = start; next < skyline.length && skyline[next].x < x + size.width; next++)
      y = Math.max(y, skyline[next].y);
    if (y + size.height <= largest && (!found || y < found.y)) found = { x, y };
  }
  return found;
}

function raise(skyline: Ledge[], ledge: Ledge): void {
  const end = ledge.x + ledge.width;
  const before = skyline
    .filter(({ x }) => x < ledge.x)
    .map(each => ({ ...each, width: Math.min(each.width, ledge.x - each.x) }));
  const after = skyline
    .filter(each => each.x + each.width > end)
    .map(each => (each.x < end ? { x: end, y: each.y, width: each.x + each.width - end } : each));
  skyline.splice(0, skyline.length, ...before, ledge, ...after);
}
