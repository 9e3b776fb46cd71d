/*
 * Ties the tutorial's lifetime to its own registration. Registering it sets the lookups for
 * targets on the map, builds the groups and starts the first one after a short delay;
 * notifications then drive GuideMgr, and removal undoes the groups and the overlay.
 */
import { clock } from '#engine/clock';
import { NotifyName } from '#frame/names/NotifyName';
import { Mediator } from '#mvc/Mediator';
import type { Reactions } from '#mvc/Reactions';
import { SceneMgr } from '#world/scene/SceneMgr';
import { GuideMgr } from './GuideMgr';
import { GuideRefMgr } from './GuideRefMgr';
import { GuideUIMgr } from './GuideUIMgr';
import { CGuideUid, type GuideExtra } from './guideRefs';
import './triggers/kinds';

const startDelay = 200;

/** There is one while the tutorial is on: from the first sight of the world to the logout. */
export class GuideMediator extends Mediator {
  static readonly NAME = 'GuideMediator';

  constructor() {
    super(GuideMediator.NAME);
  }

  protected override reactions(): Reactions {
    return {
      [NotifyName.GuideUIShow]: () => GuideMgr.it.run(),
      [NotifyName.GuideNext]: () => GuideMgr.it.next(),
      [NotifyName.GuideEnd]: () => GuideMgr.it.end(),
    };
  }

  override onRegister() {
    const partOf =
      (part: 'taskUI' | 'btnDetail') =>
      ({ npcId }: GuideExtra) =>
        SceneMgr.it.findNpc(npcId)?.[part];
    GuideUIMgr.set(CGuideUid.uid2, partOf('taskUI'));
    GuideUIMgr.set(CGuideUid.uid3, partOf('btnDetail'));
    // Comes after the two lookups, because a group may already start during this call and ask for
    // its target.
    GuideRefMgr.it.init();
    clock.once(startDelay, this, this.start);
  }

  private start() {
    GuideMgr.it.start();
  }

  override onRemove() {
    // Otherwise a start still pending would run after the groups are gone.
    clock.clearAll(this);
    GuideMgr.it.clear();
    GuideRefMgr.it.clear();
  }
}
