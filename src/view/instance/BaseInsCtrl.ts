import { clock } from '#engine/clock';
import type { Node } from '#engine/Node';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { Second } from '#frame/settings/ClientConst';
import { UIUtil } from '#frame/ui/UIUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { GeneralProxy } from '#hero/general/GeneralProxy';
import type { InsArg } from '#instance/ins/InsArg';
import { InsProxy } from '#instance/ins/InsProxy';
import { EFinishType } from '#instance/ins/insRefs';
import { mui } from '#mui';
import type { net } from '#protocol';
import type { Scene } from '#world/scene/Scene';
import { InsFbTopScript } from './panels/InsFbTopScript';
import { InsTimeScript } from './panels/InsTimeScript';

const countdown = 3 * Second;
/** Who begins the fight (`InsRef.timeType`). */
const [client, server] = [1, 2];

/**
 * What differs between kinds of fights: how one enters and leaves, what the upper edge shows, how it begins. This is how
 * the daily dungeons do it, and the base of all others. The battle screen makes one for each fight and calls it in this
 * order; its timers end with the fight.
 */
export class BaseInsCtrl<A extends InsArg = InsArg> {
  protected launch!: A;
  protected scene: Scene | null = null;
  protected insData: net.CmdInsData | null = null;

  initCtrl(launch: A) {
    this.launch = launch;
  }

  /** Ends in `MapInsEnter`, with `InsProxy.insData` set, or in `insError`. */
  insEnter() {
    const { insId, insLv } = this.launch;
    InsProxy.re.sendInsEnter(insId, this.generalIDs, insLv).catch(() => this.insError());
  }

  /** The server lets nobody in: the screen closes. */
  insError() {
    AppFacade.it.eventAll(NotifyName.MapInsInitError);
  }

  setScene(scene: Scene) {
    this.scene = scene;
  }

  /** Where the crew begins; null for the place that the scene itself has. */
  get initPos(): { x: number; y: number } | null {
    return null;
  }

  /** The panel at the upper edge. */
  getExtUI(scene: Scene): Node | null {
    const page = new mui.ui.ins.InsFbTopUI();
    const { finishType, resCfg } = this.launch;
    page.insTime.lblTile.text = this.insName;
    UIUtil.regScript(page, InsFbTopScript)?.flush(scene, finishType !== EFinishType.Loots, resCfg);
    UIUtil.regScript(page.insTime.lblTime, InsTimeScript)?.flush(scene, this.launch);
    return page;
  }

  sceneCreated(_scene: Scene) {}

  /** All can be seen: the fight begins, or somebody else will say when. */
  insLoaded(data: net.CmdInsData | null) {
    this.insData = data;
    const { insTimeType, battleCD } = this.launch;
    if (insTimeType === server) return;
    if (insTimeType !== client || !battleCD) {
      this.insTickStart(insTimeType === client);
      return;
    }
    AppFacade.it.eventAll(NotifyName.MapInsCDStart, TimeUtil.serverTime + countdown);
    clock.once(countdown, this, this.endCountdown);
  }

  private endCountdown() {
    AppFacade.it.eventAll(NotifyName.MapInsCDCmp);
  }

  /** With `sendStart` the server hears that its clock runs. */
  insTickStart(sendStart = false) {
    AppFacade.it.eventAll(NotifyName.MapInsTickStart);
    if (sendStart && this.insData) InsProxy.re.sendInsStart(this.insData.uid).catch(() => this.insError());
  }

  /** The fight has just begun. */
  setInsStartTime() {}

  /** Others have come, moved or died; the scene knows already. */
  updateAoi(_push: net.CmdSceneAoiBC) {}

  /** Asks the server for the end, which comes as a notification that the screen settles on. */
  insLeave(giveUp: boolean): Promise<void> | void {
    const { insData } = InsProxy.re;
    if (insData) return InsProxy.re.sendInsSettle(insData.uid, giveUp);
  }

  /** First step of closing. */
  insExit() {}

  // ---- for those that need it

  get insName(): string {
    return `${this.launch.insName} LV.${this.launch.insLv}`;
  }

  /** The line-up. */
  get generalIDs(): number[] {
    return GeneralProxy.re.getGenerals(true).map(({ generalId }) => generalId);
  }

  /** The own heroes on the field, as the server knows them. */
  get generalVOs(): net.SpriteVO[] {
    return this.scene?.myActors.map(hero => hero.toSpriteVO()) ?? [];
  }
}
