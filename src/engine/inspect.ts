import type { Container } from 'pixi.js';
import { isClippedAway } from './isClippedAway';
import { Node } from './Node';
import { stage } from './Stage';

/** What can be seen of a node from outside. Lengths are pixels of the page. */
export interface Sight {
  x: number;
  y: number;
  width: number;
  height: number;
  text: string;
  selected: boolean;
  grey: boolean;
  disabled: boolean;
}

/** The topmost node on the screen that has this variable name, node name or text. */
export function findSight(name: string): Sight | null {
  for (const item of shown(stage))
    if (item instanceof Node && (item.varName === name || item.name === name || textOf(item) === name))
      return sight(item);
  return null;
}

/** All that can be read on the screen, the topmost first. */
export const shownTexts = () => textsOf(stage);

export function textsOf(node: Container): string[] {
  const texts: string[] = [];
  for (const item of shown(node)) {
    const text = textOf(item);
    // A control and the drawing inside it both know the text.
    if (text && !(item.parent && textOf(item.parent) === text)) texts.push(text);
  }
  return texts;
}

/** Everything visible below a node, front to back, without what a clipping node hides. */
export function* shown(item: Container): Generator<Container> {
  if (!item.visible || item.alpha <= 0) return;
  const children = item instanceof Node ? item.drawingOrder : item.children;
  for (let index = children.length - 1; index >= 0; index--) yield* shown(children[index]);
  if (!isClippedAway(item)) yield item; // a long bar may be cut off in its middle, and still show its first part
}

function textOf(item: Container): string {
  const { text, shownText = text, label } = item as { text?: unknown; shownText?: unknown; label?: unknown };
  if (typeof shownText === 'string' && shownText) return shownText;
  return item instanceof Node && typeof label === 'string' ? label : '';
}

export function sight(node: Node): Sight {
  const canvas = stage.renderer?.canvas as HTMLCanvasElement | undefined;
  const page = canvas?.getBoundingClientRect() ?? { left: 0, top: 0, width: stage.width };
  const scale = page.width / stage.width;
  const start = node.toGlobal({ x: 0, y: 0 });
  const end = node.toGlobal({ x: node.width, y: node.height });
  const inner = [...shown(node)].map(textOf).find(text => text);
  return {
    x: page.left + Math.min(start.x, end.x) * scale,
    y: page.top + Math.min(start.y, end.y) * scale,
    width: Math.abs(end.x - start.x) * scale,
    height: Math.abs(end.y - start.y) * scale,
    text: textOf(node) || inner || '',
    selected: !!(node as { selected?: boolean }).selected,
    grey: node.looksGray,
    disabled: node.disabled,
  };
}
