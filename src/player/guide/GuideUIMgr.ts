import type { Node } from '#engine/Node';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { single } from '#mvc/instances';
import type { GuideVO } from './GuideVO';
import type { GuideExtra } from './guideRefs';

/** A control, or how to find it at the moment when it is needed. */
export type GuideTarget = Node | ((info: GuideExtra, step: GuideVO) => Node | null | undefined);
type Id = string | number;

/** The property that tells which target something is. */
export const GuideTagUid = 'guideuid';

class Targets extends Map<string, GuideTarget> {}
const targets = () => single(Targets);

/** What steps of the tutorial can point at, by `CGuideUid`. Screens tell of their controls as they come and go. */
export class GuideUIMgr {
  static has(id: Id): boolean {
    return targets().has(String(id));
  }

  static get(id: Id): GuideTarget | null {
    return targets().get(String(id)) ?? null;
  }

  static set(id: Id, target: GuideTarget | null, notify = false) {
    if (!target) return;
    Object.assign(target, { [GuideTagUid]: Number(id) });
    targets().set(String(id), target);
    if (notify) GuideUIMgr.sendEvent(String(id), true);
  }

  static remove(id: Id, notify = true) {
    targets().delete(String(id));
    if (notify) GuideUIMgr.sendEvent(String(id), false);
  }

  static removeList(ids: readonly Id[]) {
    for (const id of ids) targets().delete(String(id));
    GuideUIMgr.sendEvent(ids.map(String), false);
  }

  static sendEvent(ids: string | readonly string[] | null, shown: boolean) {
    AppFacade.it.sendNotification(NotifyName.GuideUIShow, ids, String(shown));
  }

  static clear() {
    targets().clear();
  }
}
