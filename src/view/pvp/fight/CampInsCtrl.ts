import type { Node } from '#engine/Node';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { Second } from '#frame/settings/ClientConst';
import { UIUtil } from '#frame/ui/UIUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { InsProxy } from '#instance/ins/InsProxy';
import type { mui } from '#mui';
import type { CampBattleProxy } from '#pvp/camps/CampBattleProxy';
import type { Scene } from '#world/scene/Scene';
import { BaseInsCtrl } from '../../instance/BaseInsCtrl';
import { PvpStartEndTimeScript } from '../script/PvpStartEndTimeScript';
import { VarazizazuScoreScript } from '../script/VarazizazuScoreScript';

type Top = Node & Pick<mui.ui.pvp.item.VarazizazuTopUI, 'uiTop' | 'uiTime'>;

/** What a battle of camps shows at the upper edge; all else is the same in both. */
export interface CampTop {
  battle: () => CampBattleProxy;
  /** Beside score and time. */
  make: (scene: Scene) => Top;
}

/** A battle of two camps: the server has put the player there, says when it begins, and ends it. */
export abstract class CampInsCtrl extends BaseInsCtrl {
  protected abstract readonly top: CampTop;
  private start = 0;
  private end = 0;

  private get battle(): CampBattleProxy {
    return this.top.battle();
  }

  override get initPos() {
    const own = this.scene?.myActors.find(hero => !hero.isDead());
    const { x, y } = own ?? this.battle.campInfo.ref ?? { x: 0, y: 0 };
    return x || y ? { x, y } : null;
  }

  override insEnter() {
    const startTime = InsProxy.re.insData?.startTime;
    this.start = startTime || TimeUtil.serverTime + this.battle.refs.config.insStart * Second;
    this.end = this.start + this.launch.insRef.time * Second;
    AppFacade.it.eventAll(NotifyName.MapInsEnter);
  }

  override getExtUI(scene: Scene): Node {
    const page = this.top.make(scene);
    UIUtil.regScript(page.uiTop, VarazizazuScoreScript)?.flush(this.battle.mode.recordType);
    UIUtil.regScript(page.uiTime, PvpStartEndTimeScript);
    AppFacade.it.eventAll(NotifyName.MapWorldBossNearest);
    return page;
  }

  override sceneCreated(_scene: Scene) {
    AppFacade.it.eventAll(NotifyName.MapInsSetStartEndTime, [this.start, this.end]);
    if (this.start <= TimeUtil.serverTime) AppFacade.it.eventAll(NotifyName.MapInsTickStartLater);
  }

  override insLeave(_giveUp: boolean): Promise<void> {
    return this.battle.leave();
  }

  override insExit() {
    void this.battle.askInfo();
  }
}
