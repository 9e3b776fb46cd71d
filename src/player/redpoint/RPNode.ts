import type { Node } from '#engine/Node';
import { SysLog } from '#frame/log/loggers';
import { ErrorMgr } from '#login/errors/ErrorMgr';
import { ERPIconType } from './ERPIconType';
import { RPFactory } from './icons/RPFactory';
import type { RPIcon } from './icons/RPIcon';
import { iconName, type RPInfo } from './RPInfo';

/** The red point that a node bears; it has one at most. */
export const iconOf = (node: Node): RPIcon | null =>
  (node.nodes.findLast(child => child.name === iconName) as RPIcon | undefined) ?? null;

type Slots = [Node | null, Node | null, Node | null, Node | null];

/** One place in the tree of red points, and where on the screen it shows: in four places at most. */
export class RPNode {
  iconType = ERPIconType.Default;
  isShown = false;
  info: RPInfo | null = null;
  private readonly slots: Slots = [null, null, null, null];
  /** How each screen places its icon. */
  private readonly places = new WeakMap<Node, RPInfo['callback']>();
  private children: RPNode[] | null = null;

  constructor(
    /** With a dot at its end. */
    readonly pathId: string,
    readonly parent: RPNode | null,
  ) {
    if (!parent) return;
    parent.children ??= [];
    parent.children.push(this);
  }

  addInfo(info?: RPInfo | null) {
    if (info) this.info = { ...this.info, ...info };
  }

  // ---- on the screen

  addNode(node: Node, iconType: ERPIconType, info?: RPInfo | null) {
    this.keep(node);
    this.iconType = iconType;
    const { callback, ...rest } = info ?? {};
    this.places.set(node, callback);
    if (Object.keys(rest).length) this.addInfo(rest);
    const icon = iconOf(node) ?? node.addChild(RPFactory.createIcon(iconType));
    icon.curPathId = this.pathId;
    icon.show(this.isShown, this.infoFor(node));
  }

  private infoFor(node: Node): RPInfo | null {
    const callback = this.places.get(node);
    return callback ? { ...this.info, callback } : this.info;
  }

  private keep(node: Node) {
    const { slots } = this;
    if (slots.includes(node)) return;
    const free = slots.indexOf(null);
    if (free >= 0) {
      slots[free] = node;
      return;
    }
    const text = `Need more node! ${this.pathId}`;
    SysLog.error(text);
    ErrorMgr.it.setLog(text);
  }

  removeNode(node: Node | null) {
    this.slots.forEach((held, index) => {
      if (!held || (node && held !== node)) return;
      this.slots[index] = null;
      if (!held.destroyed) iconOf(held)?.destroy();
    });
  }

  removeAllBelow() {
    for (const child of this.children ?? []) {
      child.removeNode(null);
      child.removeAllBelow();
    }
  }

  /** A node that another path has bound since follows that one. */
  private refresh() {
    for (const node of this.slots) {
      const icon = node && !node.destroyed ? iconOf(node) : null;
      if (node && icon?.curPathId === this.pathId) icon.show(this.isShown, this.infoFor(node));
    }
  }

  // ---- news: what lights a place lights the way up to it

  show(info?: RPInfo | null) {
    this.addInfo(info);
    this.isShown = true;
    this.refresh();
    this.parent?.show();
  }

  /** Stays lit as long as something below is. */
  hide(climb: boolean, info?: RPInfo | null) {
    this.addInfo(info);
    if (this.children?.some(child => child.isShown)) {
      if (this.info) this.refresh();
      return;
    }
    this.hideAlone();
    if (climb) this.parent?.hide(true);
  }

  hideAlone() {
    this.isShown = false;
    this.refresh();
  }
}
