import type { Skeleton } from '#engine/animation/Skeleton';
import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { animDead, animIdle } from '#frame/settings/ClientConst';
import { InsProxy } from '#instance/ins/InsProxy';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { SceneRefMgr } from '#world/scene/SceneRefMgr';
import type { BattleResult, ResultPage } from '../FightMode';
import { FailContentScript } from './FailContentScript';
import { ResultDialog } from './ResultDialog';

/** Defeat, and how the crew can get up again, if it can. */
export class BattleResultFail extends ResultDialog<mui.ui.result.BattleResultFailUI> {
  static readonly NAME = 'BattleResultFail';
  protected readonly title = 'spine/result/ui_zdsb.sk';
  protected readonly isWon = false;
  private isRevived = false;

  init() {
    this.toDialog(false);
    this.maskAlpha = 0.84;
    this.viewComponent = new mui.ui.result.BattleResultFailUI();
  }

  protected override reactions(): Reactions {
    const revive = () => {
      this.isRevived = true;
      this.destroy();
    };
    return {
      [CmdCode.Rebirth]: revive,
      [NotifyName.MapActorAllRebirthDebug]: revive,
      [NotifyName.MapRebirthWaive]: () => this.destroy(),
    };
  }

  onInitUI() {
    const page: ResultPage = this.mode.fail?.(this._args) ?? {
      page: mui.ui.result.FailContentUI,
      script: FailContentScript,
    };
    const [hero] = this.view.boxHero.nodes as Skeleton[];
    hero.on('loaded', () => (page.isOpen ? hero.play(animIdle) : hero.play(animDead, false)));
    this.view.board.height += page.more ?? 0;
    this.offerCrew(page);
    this.show(page);
  }

  /** Whoever can't get up in this fight is led to what makes his crew stronger. */
  private offerCrew({ more = 0, isOpen }: ResultPage) {
    const { btnCrew } = this.view;
    const { isFb, sceneId = 0, showRevive, cb } = this._args;
    const canRevive = showRevive && SceneRefMgr.it.sceneCanRebirth(sceneId);
    btnCrew.visible = !!isFb && !!cb && !canRevive && !isOpen;
    btnCrew.y += more / 2;
    btnCrew.on('click', () => {
      InsProxy.re.fnAfterwards = EFnId.GeneralMain;
      this.destroy();
    });
  }

  protected tell(cb: BattleResult['cb']) {
    if (this.isRevived) this.sendNotification(NotifyName.MapActorAllRebirth);
    else if (!this._args.isFb) this.sendNotification(NotifyName.MapActorRebirthBackCity);
    cb?.(this.isRevived);
  }
}
