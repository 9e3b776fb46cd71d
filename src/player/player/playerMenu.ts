import type { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { makeNode, type NodeClass, registeredClass } from '#engine/scene/registry';
import type { NotificationBodies } from '#mvc/bodies';

export type MenuBody = NotificationBodies['PlayerBtns'];

interface Menu extends Node {
  setData(body: MenuBody): void;
}

let menu: Menu | null = null;

/** Above everything, and not among the windows. Its class comes with the views. */
export function openPlayerMenu(body: MenuBody) {
  const type = registeredClass('view/player/PlayerBtns') as NodeClass<Menu> | undefined;
  if (!type) return;
  closePlayerMenu();
  menu = stage.addChild(makeNode(type));
  menu.setData(body);
}

export function closePlayerMenu() {
  if (menu && !menu.destroyed) menu.destroy();
  menu = null;
}
