import { MonsterRefMgr } from '#frame/tables/MonsterRefMgr';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { mui } from '#mui';
import { spend } from '#net/spend';
import { SceneProxy } from '#world/scene/SceneProxy';
import { SceneRefMgr } from '#world/scene/SceneRefMgr';
import type { NpcRef } from '#world/scene/sceneRefs';
import { showRewards } from '../common/showRewards';
import { MonsterModelScript } from './boss/MonsterModelScript';

type Guarded = readonly [npc: NpcRef, x: number, y: number];

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    SceneNpcBossDialog: Guarded;
  }
}
declare module '#mvc/bodies' {
  interface NotificationBodies {
    /** Somebody on the map who is guarded, and where the boss comes up. */
    MapNpcBossDialog: Guarded;
  }
}

/** The boss that guards somebody on the map, before the fight. */
export class SceneNpcBossDialog extends BaseMediator<mui.ui.map.SceneNpcBossDialogUI, Guarded> {
  static readonly NAME = 'SceneNpcBossDialog';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.map.SceneNpcBossDialogUI();
  }

  onInitUI() {
    const { lblTips, imgSk, uiPower, listItem, btn } = this.view;
    const [npc, x, y] = this._args;
    const beyond = SceneRefMgr.it.getSceneRef(Number(npc.data));
    lblTips.visible = !!beyond;
    if (beyond) lblTips.text = StrUtil.format(String(lblTips.text), beyond.name);
    const boss = MonsterRefMgr.it.getMonsterRef(npc.bossId);
    if (boss) {
      UIUtil.regScript(imgSk, MonsterModelScript)?.flush(this.mediatorName, boss.refId);
      this.setTitle(boss.name);
      uiPower.lbFight.text = StrUtil.brief(boss.power);
      showRewards(listItem, boss.displayReward);
      UIUtil.listItemToCenter(listItem);
    }
    btn.on('click', () =>
      spend(btn, async () => {
        await SceneProxy.re.sendSceneNpcEnterIns(npc.refId, x, y);
        this.destroy();
      }),
    );
  }
}
