import { clock } from '#engine/clock';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/text/Label';
import { stopTweens } from '#engine/tween/registry';
import { tween } from '#engine/tween/Tween';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { SMediator } from '#frame/window/SMediator';
import { InsProxy } from '#instance/ins/InsProxy';
import type { mui } from '#mui';
import { C_Player } from '#player/player/PlayerVO';
import type { net } from '#protocol';
import type { CampBattleProxy } from '#pvp/camps/CampBattleProxy';
import { campBattles } from '#pvp/camps/campBattles';
import { PvpUtil } from '#pvp/camps/PvpUtil';
import { colourMark } from '../looks';

const interval = 500;
/** The gain of the own camp rises above its bar; pixels, ms. */
const lift = { y: -25, time: 400 };
const captions = ['我方据点: {0}', '敌方据点: {0}'];
const skins = ['ui/gg/jdt_22_02.png', 'ui/gg/jdt_22_03.png'];

/** Who is ahead: both camps pull at one bar, the first of the table from the left. */
export class VarazizazuScoreScript extends SMediator<Node & mui.ui.pvp.item.VarazizazuTopUI['uiTop']> {
  static override readonly NAME = '#VarazizazuScoreScript';
  private battle: CampBattleProxy | null = null;
  private camps: readonly number[] = [];
  /** Not known at first: what has come before is no gain. */
  private ownScore: number | null = null;
  private campScore: number | null = null;

  override onRemove() {
    clock.clear(this, this.tick);
    this.stopGains();
  }

  flush(type: net.CmdInsSettlementType) {
    const battle = campBattles().find(({ mode }) => mode.recordType === type);
    if (!battle) return;
    this.battle = battle;
    const { refs, campInfo } = battle;
    const { img, img1, imgLeft, imgRight } = this.view;
    this.camps = [refs.idx0CampRef?.campId ?? 0, refs.idx1CampRef?.campId ?? 0];
    const [left, right] = campInfo.isLeft ? skins : [...skins].reverse();
    imgLeft.skin = left;
    imgRight.skin = right;
    img.scaleX = img1.scaleX = campInfo.isLeft ? 1 : -1;
    img.skin = colourMark(campInfo.isLeft);
    img1.skin = colourMark(!campInfo.isLeft);
    clock.loop(interval, this, this.tick);
    this.tick();
  }

  private tick() {
    const { battle, view, camps } = this;
    const record = battle && InsProxy.re.getBattleData(battle.mode.recordType);
    if (!battle || !record) return;
    const scores = camps.map(camp => PvpUtil.campScore(record, camp));
    const [one, other] = scores;
    const share = one + other ? one / (one + other) : 0.5;
    view.imgLeft.width = view.imgPrg.width * share;
    view.imgRight.width = view.imgPrg.width - view.imgLeft.width;
    view.lblScore1.text = one;
    view.lblScore2.text = other;
    const own = PvpUtil.getTargetInfo(record, C_Player.playerId);
    if (own) this.showGains(own.score, PvpUtil.campScore(record, own.campId));
    const hasPlaces = battle.mode.name === 'Varazizazu';
    view.lblNum1.visible = view.lblNum2.visible = hasPlaces;
    if (!hasPlaces) return;
    const words = battle.campInfo.isLeft ? captions : [...captions].reverse();
    for (const [index, label] of [view.lblNum1, view.lblNum2].entries())
      label.text = StrUtil.format(words[index], PvpUtil.occupyPosNum(record, camps[index]));
  }

  private showGains(own: number, camp: number) {
    if (this.ownScore !== null && own > this.ownScore)
      UIUtil.showTips(StrUtil.format('个人贡献 +{0}', own - this.ownScore));
    this.ownScore = own;
    const gain = this.campScore === null ? 0 : camp - this.campScore;
    this.campScore = camp;
    if (gain > 0) this.raise(this.battle!.campInfo.isLeft ? this.view.lblAddLeft : this.view.lblAddRight, gain);
  }

  private raise(label: Label, gain: number) {
    this.stopGains();
    label.text = `+${gain}`;
    tween(label, { y: lift.y }, lift.time, { done: () => Object.assign(label, { text: '' }) });
  }

  private stopGains() {
    for (const label of [this.view.lblAddLeft, this.view.lblAddRight]) {
      stopTweens(label);
      Object.assign(label, { text: '', y: 0 });
    }
  }
}
