import type { Node } from '#engine/Node';
import { Label } from '#engine/text/Label';
import { Color } from '../settings/colors';

const labelName = 'lblDyncTest';

/** For developers: writes a window's name on it, and on all that can be tapped the name by which the code knows it. */
export function addDebugLabels(view: Node, name: string) {
  if (view.destroyed) return;
  addLabel(view, name, 30);
  labelTree(view);
}

function labelTree(node: Node) {
  const name = node.varName || node.name;
  if (name && (node.listenerCount('click') || node.listenerCount('mousedown'))) addLabel(node, name, 25);
  for (const child of node.nodes) if (child.name !== labelName) labelTree(child);
}

function addLabel(node: Node, text: string, fontSize: number) {
  if (node.getNodeByName(labelName)) return;
  const label = Object.assign(new Label(), { name: labelName, text, fontSize, color: Color.Red, mouseEnabled: false });
  node.addChild(label);
}
