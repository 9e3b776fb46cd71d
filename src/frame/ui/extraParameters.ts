import type { Node } from '#engine/Node';

/** What a control tells the click records beside its name. */
export interface ExtraParameters {
  f1?: unknown;
  f2?: unknown;
}

const parameters = new WeakMap<Node, ExtraParameters>();

export const setNodeExtraParameter = (node: Node, values: ExtraParameters) => void parameters.set(node, values);

export const extraParametersOf = (node: Node): ExtraParameters => parameters.get(node) ?? {};
