import { Button } from '#engine/controls/Button';
import type { List } from '#engine/controls/List';
import { ProgressBar } from '#engine/controls/ProgressBar';
import { Node } from '#engine/Node';
import { HtmlText } from '#engine/text/HtmlText';

/**
 * What a view shows, by the names of its parts: words, a picture's path, how full a bar is, whether it is seen, the rows
 * of a list, or what is in it. Names that no part has are the view's own properties: `{ text: '5/5', color: '#23fc19' }`.
 */
export interface Parts {
  [name: string]: Part;
}
type Part = string | number | boolean | Parts | readonly Parts[] | ((part: Node) => void);

/** Fills a view with sample data, without the code that will do it in the game. */
export function present<V extends Node>(view: V, parts: Parts): V {
  for (const [name, part] of Object.entries(parts)) {
    const node = findPart(view, name);
    if (node) fill(node, part);
    else if (name in view) Object.assign(view, { [name]: part });
    else throw new Error(`A sample names "${name}", which the view lacks`);
  }
  return view;
}

function findPart(view: Node, name: string): Node | null {
  const part = (view as unknown as Record<string, unknown>)[name];
  return part instanceof Node ? part : view.findNode(name);
}

export function partOf(view: Node, name: string): Node {
  const part = findPart(view, name);
  if (!part) throw new Error(`The view has no "${name}"`);
  return part;
}

function fill(node: Node, part: Part) {
  if (typeof part === 'function') part(node);
  else if (typeof part === 'boolean') node.visible = part;
  else if (typeof part === 'number') Object.assign(node, { [node instanceof ProgressBar ? 'value' : 'width']: part });
  else if (typeof part === 'string')
    Object.assign(node, { [/\.(png|jpg)$/.test(part) ? 'skin' : wordsOf(node)]: part });
  else if (Array.isArray(part)) rows(node as List, part as Parts[], present);
  else present(node, part as Parts);
}

function wordsOf(node: Node): string {
  if (node instanceof Button) return 'label';
  return node instanceof HtmlText ? 'innerHTML' : 'text';
}

/** Fills a list with one cell for each row. */
export function rows<Row>(list: List, all: Row[], show: (cell: Node, row: Row, index: number) => void): void {
  list.renderHandler = (cell: Node, index) => show(cell, all[index], index);
  list.array = all;
}
