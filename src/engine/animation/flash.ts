import { clock } from '../clock';
import type { Look } from '../load/looks';
import { Node } from '../Node';

/** Paints all pictures and figures from a node down for a while, as a hit does. Again, it lasts so long from then on. */
export function flash(node: Node, ms = 200, look: Look = 'hit') {
  paint(node, look);
  clock.once(ms, node, endFlash, node);
}

const endFlash = (node: Node) => paint(node, '');

function paint(node: Node, look: Look | '') {
  if ('look' in node) node.look = look;
  for (const child of node.children) if (child instanceof Node) paint(child, look);
}
