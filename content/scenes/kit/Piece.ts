import type { NodeDescription } from '../../../src/engine/load/formats';

export type Props = Record<string, unknown>;

/** Distances to the parent's edges; a direction without one is centred. */
export interface Place {
  left?: number;
  right?: number;
  top?: number;
  bottom?: number;
}

/**
 * A part of a scene on the way to its description. It knows its size at once, so layouts can be computed. `exact` is
 * false when the game may see another size: texts, and what is stretched with the screen; such parts hang on edges.
 */
export class Piece {
  readonly node: NodeDescription;
  exact = true;

  constructor(
    type: string,
    readonly width: number,
    readonly height: number,
    props: Props = {},
  ) {
    this.node = { type, props: { width, height, ...props } };
  }

  /** The field of the view that holds this part. */
  as(name: string): this {
    this.node.var = name;
    return this;
  }

  /** Parts that code finds among their siblings. */
  named(name: string): this {
    return this.set({ name });
  }

  /** A class of the game in place of the type's own, by its path. */
  of(path: string): this {
    this.node.class = path;
    return this;
  }

  script(path: string, props?: Props): this {
    this.node.scripts = [...(this.node.scripts ?? []), props ? { class: path, props } : { class: path }];
    return this;
  }

  set(props: Props): this {
    this.node.props = { ...this.node.props, ...props };
    return this;
  }

  /** Takes the size of what is in it, as the game finds it. */
  loose(): this {
    this.exact = false;
    const { width, height, ...props } = this.node.props ?? {};
    this.node.props = props;
    return this;
  }

  add(...children: Piece[]): this {
    this.node.children = [...(this.node.children ?? []), ...children.map(child => child.node)];
    return this;
  }

  /** Puts a part into this one. */
  put(child: Piece, place: Place = {}): this {
    if (this.exact && child.exact) child.set(fixed(this, child, place));
    else child.set(hanging(place));
    return this.add(child);
  }
}

function fixed(parent: Piece, child: Piece, { left, right, top, bottom }: Place): Props {
  const along = (size: number, own: number, start?: number, end?: number) =>
    Math.round(start ?? (end === undefined ? (size - own) / 2 : size - own - end));
  return { x: along(parent.width, child.width, left, right), y: along(parent.height, child.height, top, bottom) };
}

function hanging({ left, right, top, bottom }: Place): Props {
  const props: Props = {};
  if (left !== undefined) props.x = left;
  else if (right !== undefined) props.right = right;
  else props.centerX = 0;
  if (top !== undefined) props.y = top;
  else if (bottom !== undefined) props.bottom = bottom;
  else props.centerY = 0;
  return props;
}

export const box = (width: number, height: number, props?: Props) => new Piece('Box', width, height, props);
