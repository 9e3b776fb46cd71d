import type { Node } from '../Node';
import type { ScriptClass } from '../Script';

/** `createFromObjPool`: pooled classes say where their instances come from. */
export interface NodeClass<T extends Node = Node> {
  new (): T;
  createFromObjPool?(): T;
}

// biome-ignore lint/suspicious/noExplicitAny: classes of every kind are kept by name
const classes = new Map<string, any>();

/** Makes a node or script class known by the path or type name that scene descriptions use. */
export function registerClass(path: string, type: NodeClass | ScriptClass) {
  const known = classes.get(path);
  if (known && known !== type) throw new Error(`Two classes are registered as "${path}"`);
  classes.set(path, type);
}

/** For tests: forgets what the game has registered; the engine's own classes have no folder in their name. */
export function forgetGameClasses() {
  for (const path of classes.keys()) if (path.includes('/')) classes.delete(path);
}

export const registeredClass = (path: string): NodeClass | ScriptClass | undefined => classes.get(path);

/** A node of a class: from the class's own pool if it has one. */
export const makeNode = <T extends Node>(type: NodeClass<T>): T =>
  type.createFromObjPool ? type.createFromObjPool() : new type();
