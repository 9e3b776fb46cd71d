import type { Node } from '#engine/Node';
import { makeNode, type NodeClass, registeredClass } from '#engine/scene/registry';
import { AppFacade } from '#frame/AppFacade';
import { ResMgr } from '#frame/assets/ResMgr';
import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { getOpenName } from '#frame/names/openNames';
import { LayerMgr } from '#frame/window/LayerMgr';
import { openWindow } from '#frame/window/openWindow';
import { ViewMgr } from '#frame/window/ViewMgr';
import { SimpleCommand } from '#mvc/Command';
import type { Reactions } from '#mvc/Reactions';

/** A small note beside what was tapped, by the tap's place on the stage. */
type PopOver = Node & { update(place: unknown): void };

/** Opens the main screen and leads back to it, and opens what hangs on its top bar. */
export class MainCmd extends SimpleCommand {
  static readonly hears: Reactions = {
    [NotifyName.OpenMainView]: openMainView,
    [getOpenName(EFnId.MainCity)]: openMainView,
    [getOpenName(EFnId.More)]: () => openWindow('MoreFnMain'),
    [NotifyName.MainUPTips]: place => showPopOver('view/main/MainUP', place),
    [NotifyName.ResLimitTips]: place => showPopOver('view/main/ResLimitTips', place),
  };
}

function openMainView() {
  if (!ViewMgr.it.has('MainView')) {
    openWindow('MainView');
    return;
  }
  ViewMgr.it.popAllWithoutMainUI();
  ResMgr.it.gc();
  AppFacade.it.eventAll(NotifyName.TaskQueueRun);
}

function showPopOver(path: string, place: unknown) {
  const type = registeredClass(path);
  if (!type) return;
  const popOver = makeNode(type as NodeClass) as PopOver;
  popOver.update(place);
  LayerMgr.it.topLayer.addChild(popOver);
}
