import type { Node } from '#engine/Node';
import { throwErr } from '#frame/log/loggers';
import { Lang } from '#frame/texts/Lang';
import { UrlConfig } from '#login/account/UrlConfig';
import { ERPIconType } from './ERPIconType';
import { RPFactory } from './icons/RPFactory';
import { iconName, type RPInfo } from './RPInfo';
import { iconOf, RPNode } from './RPNode';
import { RPPathMgr } from './RPPathMgr';

/** Pooled nodes let their red point go when they are recycled. */
type PooledNode = Node & { onRecycle?(): void; destroyRPIcon?: (() => void) | null };

/** Numbers that red points show, by any text. */
class NumVO {
  private readonly numbers = new Map<string, number>();

  get(key: string): number {
    return this.numbers.get(key) ?? 0;
  }

  set(key: string, value: number) {
    this.numbers.set(key, value);
  }

  getExtNum(path: string): number {
    return this.get(RPPathMgr.extNumId(path));
  }

  setExtNum(path: string, value: number) {
    this.set(RPPathMgr.extNumId(path), value);
  }

  clear() {
    this.numbers.clear();
  }
}

/**
 * The tree of red points. Controllers show and hide paths; screens bind their buttons and cells to paths while they are
 * open. A path keeps its state when nothing is bound to it.
 */
export class RPMgr {
  static readonly ICON_NAME = iconName;
  static readonly numVO = new NumVO();
  /** By path with a dot at its end. */
  private static readonly tree = new Map<string, RPNode>();

  static getOrCreate(path: string): RPNode {
    checkPath(path);
    const { tree } = RPMgr;
    const known = tree.get(path + RPPathMgr.SPLIT);
    if (known) return known;
    let prefix = '';
    let node: RPNode | null = null;
    for (const segment of path.split(RPPathMgr.SPLIT)) {
      prefix += segment + RPPathMgr.SPLIT;
      const next: RPNode = tree.get(prefix) ?? new RPNode(prefix, node);
      tree.set(prefix, next);
      node = next;
    }
    return node!;
  }

  static clear() {
    RPMgr.tree.clear();
    RPMgr.numVO.clear();
  }

  // ---- what is on the screen

  static setNode(node: Node | null, path: string, iconType = ERPIconType.Default, info?: RPInfo | null) {
    if (node) RPMgr.getOrCreate(path).addNode(node, iconType, info);
    else if (UrlConfig.url.debug) throwErr('Node is necessary!!!');
  }

  /** Lets one node go, or all of the path; with `children` also those of all paths below. */
  static removeNode(path: string, children = true, node: Node | null = null) {
    const place = RPMgr.getOrCreate(path);
    place.removeNode(node);
    if (children) place.removeAllBelow();
  }

  static removeAllChildNode(path: string) {
    RPMgr.getOrCreate(path).removeAllBelow();
  }

  /** Lets go what the path has that bound this node last. */
  static removeLastRP(node: Node, children = true) {
    const path = iconOf(node)?.curPathId;
    if (path) RPMgr.removeNode(path.slice(0, -RPPathMgr.SPLIT.length), children);
  }

  // ---- news

  static show(path: string, info?: RPInfo | null) {
    RPMgr.getOrCreate(path).show(info);
  }

  static hide(path: string, climb = true, info?: RPInfo | null) {
    RPMgr.getOrCreate(path).hide(climb, info);
  }

  /** Whatever there is below and above. */
  static hide1(path: string) {
    RPMgr.getOrCreate(path).hideAlone();
  }

  /** Looks at each lit path, the deepest first: what is lit above goes out with the last one below it. */
  static hideWhere(isOver: (path: string) => boolean) {
    for (const node of [...RPMgr.tree.values()].reverse()) if (node.isShown && isOver(node.pathId)) node.hide(true);
  }

  static isShow(path: string): boolean {
    return RPMgr.getOrCreate(path).isShown;
  }

  static isShowByNode(node: Node): boolean {
    return !!iconOf(node)?.visible;
  }

  // ---- points without a path, for screens that know by themselves

  static setIcon(shown: boolean, node: PooledNode, iconType = ERPIconType.Default, info?: RPInfo | null): boolean {
    let icon = iconOf(node);
    if (shown && !icon) {
      icon = node.addChild(RPFactory.createIcon(iconType));
      if (node.onRecycle) node.destroyRPIcon = () => RPMgr.removeRPIcon(node);
    }
    icon?.show(shown, info);
    return shown;
  }

  static removeRPIcon(node: Node) {
    iconOf(node)?.destroy();
  }
}

/** While debugging: a segment that was put together from nothing. */
function checkPath(path: string) {
  if (UrlConfig.url.debug && (path.includes('..') || /undefined|null|NaN/.test(path))) throwErr(Lang.p142);
}
