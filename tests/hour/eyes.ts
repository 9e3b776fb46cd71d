import type { Container } from 'pixi.js';
import type { Image } from '#engine/controls/Image';
import { type Sight, shown, sight, textsOf } from '#engine/inspect';
import { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { ViewMgr } from '#frame/window/ViewMgr';
import { ERPIconType } from '#player/redpoint/ERPIconType';
import type { RPIcon } from '#player/redpoint/icons/RPIcon';
import { MapFacade } from '#world/facade/MapFacade';

/** Something that answers taps, and can be reached by one. */
export interface Control extends Sight {
  /** What the layout calls it; else what it says. */
  name: string;
  /** It has a red point. */
  calls: boolean;
  /** It has the colour of what one should do next. */
  isGolden: boolean;
  /** What can be read beside it: the row of a list that it belongs to. */
  row(): string;
}

const redPoint = 'RedPointIcon';
/** An arrow bobs over a talent that can be lit, a tick stands beside what somebody wants and can be had. */
const signs = ['imgAtr', 'imgTick'];
/** Signs and buttons are smaller than this; what is larger is the ground. */
const largestSign = 720 * 200;

/** All that answers taps, the topmost first. */
export function controls(): Control[] {
  const found: Control[] = [];
  const all = [...shown(stage)];
  const marks = all.filter(item => isRedPoint(item) || (item instanceof Node && signs.includes(item.varName)));
  const calling = new Set(marks.map(({ parent }) => ownerOf(parent)));
  for (const item of all) {
    if (!isControl(item)) continue;
    const seen = sight(item);
    const [x, y] = [seen.x + seen.width / 2, seen.y + seen.height / 2];
    if (x < 0 || y < 0 || x > stage.width || y > stage.height || !isOnTop(item, x, y)) continue;
    const skin = String((item as unknown as Image).skin ?? '');
    const isGolden = skin.includes('button-gold') && !seen.grey && !seen.disabled;
    const row = () => textsOf(item.parent!).join(' ');
    found.push({ ...seen, name: item.varName || item.name || seen.text, calls: calling.has(item), isGolden, row });
  }
  return found;
}

/** Houses that have a red point; one must go there to enter them. */
export const houses = (): (Sight & { name: string })[] =>
  [...shown(stage)]
    .filter(item => isRedPoint(item) && item.type === ERPIconType.NpcCell)
    .map(({ parent }) => ({ ...sight(parent as Node), name: (parent as Node).name }));

const isRedPoint = (item: Container): item is RPIcon =>
  item instanceof Node && item.name === redPoint && (item as RPIcon).type !== ERPIconType.Arrow;

/** Whoever taps a red point taps what it is on. */
function ownerOf(bearer: Container | null): Node | null {
  let at: Container | null = bearer;
  while (at && !isControl(at)) at = at.parent;
  return at && at.width * at.height < largestSign ? at : null;
}

/** What can be read in the window in front: its words tell which page it is, its numbers what has changed. */
export function readPage(): { words: string; numbers: string } {
  const texts = textsOf((ViewMgr.it.getTop()?.viewComponent as Node | undefined) ?? stage).filter(
    text => !/\d\d?[:分]\d\d/.test(text),
  );
  return { words: texts.map(text => text.replace(/[\d.%]+/g, '')).join(), numbers: texts.join() };
}

/** Whether a tap there only leads somewhere: it meets the world, and nobody in it. */
export function isGround(x: number, y: number): boolean {
  for (let at = stage.input.nodeAt(x, y); at; at = at.parent as Node | null) {
    if (at === MapFacade.it.objLayer?.parent) return true;
    if (isControl(at) && at.width * at.height < largestSign) return false;
  }
  return false;
}

const isControl = (item: object): item is Node =>
  'mouseThrough' in item && !!((item as Node).listenerCount('click') + (item as Node).listenerCount('mouseup'));

function isOnTop(node: Node, x: number, y: number): boolean {
  for (let at = stage.input.nodeAt(x, y); at; at = at.parent as Node | null) if (at === node) return true;
  return false;
}
