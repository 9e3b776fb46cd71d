import { LotteryProxy } from '#activity/lottery/LotteryProxy';
import type { LotteryGeneralVO } from '#activity/lottery/LotteryVO';
import type { Skeleton } from '#engine/animation/Skeleton';
import { clock } from '#engine/clock';
import type { Node } from '#engine/Node';
import { backOut } from '#engine/tween/ease';
import { stopTweens } from '#engine/tween/registry';
import { tween } from '#engine/tween/Tween';
import { AniMgr } from '#frame/animation/AniMgr';
import { getAsset } from '#frame/tables/AssetsRefMgr';
import { SpineStyleRefMgr } from '#frame/tables/SpineStyleRefMgr';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';
import { cardEffects, fireworks } from './cardEffects';

const owner = 'LotteryPlayerItem';
const smallCard = 0.85;

/** A hero of the deal on his card: what a draw of him gives, how far his next star is, and the lights when he is drawn. */
export class LotteryPlayerItem extends mui.ui.lottery.item.LotteryPlayerItemUI {
  private entry: LotteryGeneralVO | null = null;
  private figure: Skeleton | null = null;
  private shownPath = '';
  private light: Skeleton | null = null;
  private showsLight = false;
  /** Shards that the small card shows. */
  private amount = 0;

  setData(entry: LotteryGeneralVO) {
    this.entry = entry;
    const deal = LotteryProxy.re.getLotteryVO();
    const isDrawn = !!deal?.index.includes(entry.index);
    const ref = entry.getGeneralRef();
    const look = (ref?.color ?? 3) + 1;
    this.countTo(isDrawn ? 0 : entry.num * (deal?.times ?? 1));
    this.showLevel();
    this.updatePro();
    this.imgSmallCard.skin = `ui/lottery/ck_03_0${look}.png`;
    this.imgBg.skin = `ui/lottery/ck_05_0${look}.png`;
    this.imgSmallSchedule.skin = `ui/gg/gg_20_0${look}.png`;
    this.proSchedule.skin = `ui/gg/jdt_10_0${look}.png`;
    this.boxEff.visible = this.boxEff1.visible = this.boxEff2.visible = false;
    this.showFigure(ref?.ani ?? 0, isDrawn);
    this.showQuality(isDrawn);
    this.showDrawn(isDrawn);
  }

  // ---- who he is

  private showFigure(style: number, isDrawn: boolean) {
    const path = getAsset(SpineStyleRefMgr.it.getRef(style)?.name ?? 0);
    if (!path || path === this.shownPath) return;
    this.shownPath = path;
    this.figure?.destroy();
    this.figure = AniMgr.it.addSpine(path, this.imgRole, 0, 0, 'TowerLineupItem', figure => figure.play('idle'));
    this.figure.scale.set(1.2);
    if (!isDrawn) clock.once(70 * ((this.entry?.index ?? 1) - 1), this, this.arrive);
  }

  /** He comes out of a light. */
  private arrive() {
    this.imgRole.visible = false;
    this.showsLight = false;
    const light = AniMgr.it.addSpine(
      'spine/chuansong.sk',
      this,
      this.imgRole.x,
      this.imgRole.y,
      'LotteryMainView',
      each => {
        each.playbackRate = 1.5;
        each.play('ru', false, () => each.destroy());
      },
    );
    light.scale.set(0.7);
    clock.once(700, this, this.standThere);
  }

  private standThere() {
    this.imgRole.visible = true;
    this.showsLight = true;
    this.boxEff1.visible = !!this.light;
  }

  private showQuality(isDrawn: boolean) {
    const path = cardEffects(this.entry?.getGeneralRef()?.color ?? 0)?.quality;
    this.light?.destroy();
    this.light = path ? AniMgr.it.addSpine(path, this.boxEff1, 0, 0, owner, each => each.play(0)) : null;
    this.boxEff1.visible = !!path && this.showsLight && !isDrawn;
  }

  // ---- what he needs

  /** Shards held, and needed for his next star; 0 when there is none. */
  private get shards(): [held: number, need: number] {
    const general = this.entry?.getGeneral();
    if (!general || general.isMaxStar()) return [0, 0];
    const row = general.isHave() ? general.getStarRef() : general.getNextStarRef();
    const cost = ItemFactory.it.key2Items(row?.cost).find(({ refId }) => refId === general.generalId);
    return [general.getDebris(), cost?.count ?? 0];
  }

  /** Whether he is new: the first shards bring him. It is told only when the lamp has stopped. */
  private showLevel() {
    const general = this.entry?.getGeneral();
    this.lbLevel.text = general?.level ?? 0;
    this.lbLevel.visible = this.lbLv.visible = !!general?.isHave();
    this.imgNew.visible = !general?.isHave();
  }

  updatePro() {
    clock.clear(this, this.countPro);
    stopTweens(this.proSchedule);
    const [held, need] = this.shards;
    this.lbSchedule.text = need ? `${held}/${need}` : 'MAX';
    this.proSchedule.value = need ? held / need : 1;
  }

  /** The bar grows from nothing, and its number with it. */
  private growPro() {
    const [held, need] = this.shards;
    if (!need) return;
    this.proSchedule.value = 0;
    tween(this.proSchedule, { value: held / need }, 500, { replace: true });
    clock.frameLoop(1, this, this.countPro, { value: 0, held, need });
  }

  private countPro(counter: { value: number; held: number; need: number }) {
    counter.value = Math.min(counter.held, counter.value + counter.held / 30);
    this.lbSchedule.text = `${Math.floor(counter.value)}/${counter.need}`;
    if (counter.value >= counter.held) clock.clear(this, this.countPro);
  }

  private countTo(target: number) {
    this.amount = target;
    const from = Number(String(this.lbSmallCard.text).slice(1)) || 0;
    const counter = { value: from };
    clock.clear(this, this.count);
    if (from === target) this.lbSmallCard.text = `x${target}`;
    else clock.frameLoop(1, this, this.count, counter);
  }

  private count(counter: { value: number }) {
    const left = this.amount - counter.value;
    counter.value = Math.abs(left) < 1 ? this.amount : counter.value + left / 5;
    this.lbSmallCard.text = `x${Math.round(counter.value)}`;
    if (counter.value === this.amount) clock.clear(this, this.count);
  }

  /** After another multiple was chosen. */
  updateCardEffect() {
    const pulse = (node: Node, high: number, low: number) =>
      tween(node, { scaleX: high, scaleY: high }, 150, {
        replace: true,
        done: () => tween(node, { scaleX: low, scaleY: low }, 50),
      });
    pulse(this.imgSmallCard, 1, smallCard);
    pulse(this.boxSmallCard, 1.3, 1);
  }

  /** The numbers leave while the lamp wanders, and come back after it. */
  updateCardNumEffect(hide: boolean, delay = 0) {
    this.updatePro();
    clock.clear(this, this.growPro);
    if (!hide) clock.once(delay, this, this.growPro);
    const parts: [Node, number][] = [
      [this.imgSmallCard, smallCard],
      [this.boxSmallCard, 1],
      [this.boxPro, 1],
    ];
    for (const [node, scale] of parts) {
      if (!hide) node.scale.set(0);
      const to = hide ? 0 : scale;
      tween(node, { scaleX: to, scaleY: to }, hide ? 100 : 500, {
        delay,
        replace: true,
        ...(!hide && { ease: backOut }),
      });
    }
  }

  // ---- when he is drawn

  private showDrawn(isDrawn: boolean) {
    this.imgBg.gray = this.imgRole.gray = isDrawn;
    this.imgGet.visible = isDrawn;
    this.boxEff1.visible = !isDrawn && !!this.light && this.showsLight;
  }

  /** With `done` the mark falls onto the card. */
  setExtract(isDrawn: boolean, done?: () => void) {
    this.showDrawn(isDrawn);
    this.showLevel();
    this.updatePro();
    if (isDrawn) this.countTo(0);
    if (!done) return;
    this.imgGet.scale.set(2);
    tween(this.imgGet, { scaleX: 1, scaleY: 1 }, 200, { done: () => clock.once(100, this, done) });
  }

  /** A pillar of light; `begin` is called when it stands, `done` when it is gone. */
  sprite(done: () => void, begin: () => void) {
    const lights = cardEffects(this.entry?.getGeneralRef()?.color ?? 0);
    if (!lights) return done();
    begin();
    this.boxEff.visible = this.boxEff2.visible = true;
    this.boxEff.alpha = 1;
    const pillar = AniMgr.it.addSpine(lights.pillar, this.boxEff, 0, 0, owner, each => {
      each.playbackRate = 4;
      each.play(0, false);
    });
    const others = [
      AniMgr.it.addSpine(fireworks, this.boxEff2, -45, -350, owner, each => each.play(0, false)),
      AniMgr.it.addSpine(lights.base, this.boxEff2, -50, -340, owner, each => each.play(0, false)),
    ];
    // By the clock: nothing waits for a picture that does not come.
    clock.once(700, this, () => {
      for (const each of others) each.destroy();
      tween(this.boxEff, { alpha: 0 }, 500, { done: () => pillar.destroy() });
      done();
    });
  }

  protected override onDestroy() {
    clock.clearAll(this);
    super.onDestroy();
  }
}
