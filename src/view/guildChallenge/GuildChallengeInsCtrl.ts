import type { MonsterSprite } from '#combat/actor/MonsterSprite';
import type { Node } from '#engine/Node';
import { UIUtil } from '#frame/ui/UIUtil';
import { CommonProxy } from '#frame/values/CommonProxy';
import { ViewMgr } from '#frame/window/ViewMgr';
import { InsProxy } from '#instance/ins/InsProxy';
import { mui } from '#mui';
import { net } from '#protocol';
import { GuildChallengeProxy } from '#pvp/guildChallenge/GuildChallengeProxy';
import type { Scene } from '#world/scene/Scene';
import { BaseInsCtrl } from '../instance/BaseInsCtrl';
import { WbBossHpScript } from '../instance/boss/WbBossHpScript';
import { InsTimeScript } from '../instance/panels/InsTimeScript';
import { GuildChallengeInsSctipt } from './GuildChallengeInsSctipt';

/** The challenge of all guilds. The server alone ends it. */
export class GuildChallengeInsCtrl extends BaseInsCtrl {
  override get insName(): string {
    return this.launch.insName;
  }

  override getExtUI(scene: Scene): Node {
    const page = new mui.ui.guildChallenge.GuildChallengeInsExtUI();
    const { insTime, wbBossHp } = page;
    insTime.lblTile.text = this.insName;
    UIUtil.regScript(wbBossHp, WbBossHpScript)?.flush(scene.findBossSprite() as MonsterSprite | null);
    UIUtil.regScript(insTime.lblTime, InsTimeScript)?.flush(scene, this.launch, false);
    UIUtil.regScript(page, GuildChallengeInsSctipt)?.flush();
    return page;
  }

  override insEnter() {
    GuildChallengeProxy.re.sendGuildChallengeEnter().catch(() => this.insError());
    CommonProxy.re.sendViewClose(net.CmdViewDefine.guildChallenge);
  }

  override insLeave(_giveUp: boolean): Promise<void> {
    return GuildChallengeProxy.re.sendGuildChallengeLeave();
  }

  /** Its page may still lie below, and wants to hear of changes. */
  override insExit() {
    if (ViewMgr.it.has('WorldBossMain')) CommonProxy.re.sendViewOpen(net.CmdViewDefine.guildChallenge);
  }

  /** It has begun long before. */
  override setInsStartTime() {
    const startTime = InsProxy.re.insData?.startTime;
    if (this.scene && startTime) this.scene.context.startTime = startTime;
  }
}
