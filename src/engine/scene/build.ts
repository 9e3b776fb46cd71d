import type { NodeDescription } from '../load/formats';
import { logger } from '../log';
import { Node } from '../Node';
import type { ScriptClass } from '../Script';
import { Script } from '../Script';
import { makeNode, type NodeClass, registeredClass } from './registry';

const warned = new Set<string>();

/** Each fault of the content is told once, with the place where it lies. */
function warn(text: string) {
  if (warned.has(text)) return;
  warned.add(text);
  logger.warn(text);
}

/** Makes the node that a description tells of, with everything below it. */
export function buildNode(description: NodeDescription, where = '', view?: Node): Node {
  const node = makeNode(classOf(description, where));
  // A view inside a view holds its own parts.
  const holder = description.type === 'View' || !view ? node : view;
  return fillNode(node, description, where, holder);
}

function classOf({ class: path, type }: NodeDescription, where: string): NodeClass {
  for (const name of [path, type]) {
    if (!name) continue;
    const found = registeredClass(name);
    if (found && !(found.prototype instanceof Script)) return found as NodeClass;
    warn(`${where}: no node class is registered as "${name}"`);
  }
  return Node;
}

/** Gives an existing node what a description says: properties, scripts, children. Named parts become fields of `view`. */
export function fillNode(node: Node, description: NodeDescription, where = '', view: Node = node): Node {
  node.varClass = description.type;
  if (description.props) setProperties(node, description.props, where);
  for (const child of node.childrenToBuild(description.children ?? [], where)) {
    const built = buildNode(child, where, view);
    if (child.var) {
      built.varName = child.var;
      (view as unknown as Record<string, Node>)[child.var] = built;
    }
    node.addChild(built);
  }
  for (const script of description.scripts ?? []) {
    const type = registeredClass(script.class);
    if (type?.prototype instanceof Script) node.addScript(type as ScriptClass, script.props as Partial<Script>);
    else warn(`${where}: no script is registered as "${script.class}"`);
  }
  return node;
}

function setProperties(node: Node, props: Record<string, unknown>, where: string) {
  const target = node as unknown as Record<string, unknown>;
  for (const name in props) {
    if (!(name in target)) warn(`${where}: a ${node.constructor.name} has no "${name}"`);
    else target[name] = props[name];
  }
}
