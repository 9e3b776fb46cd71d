import { ActorManager } from '#combat/ActorManager';
import type { PlayerSprite } from '#combat/actor/PlayerSprite';
import { TimeUtil } from '#frame/util/TimeUtil';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';
import type { IScene } from '#world/IScene';
import type { Scene } from '#world/scene/Scene';

/** One of the crew in the fight: how soon he can use his skills, or come back. */
export class HeroHeadAnger extends mui.ui.map.HeroHeadAngerUI {
  override get dataSource(): PlayerSprite | null {
    return (super.dataSource as PlayerSprite | undefined) ?? null;
  }

  override set dataSource(hero: PlayerSprite | null) {
    super.dataSource = hero;
    if (!hero) return;
    const { imgHead, imgOrder } = this.uiHead;
    imgHead.skin = ItemFactory.it.refId2Item(hero.id).getIcon();
    imgOrder.skin = `ui/itemBox/zjm_05_0${colorOf(hero) + 1}.png`;
    this.setAnger(0, 0);
    this.updateHero();
  }

  updateHero(now = TimeUtil.serverTime, scene: IScene | Scene | null = this.dataSource?.scene ?? null) {
    const hero = this.dataSource;
    if (!hero || (hero as { isRecycled?: boolean }).isRecycled) return;
    const isDead = hero.isDead();
    this.boxMask.visible = isDead;
    if (isDead) {
      const allDead = scene ? (scene as Scene).myActorsAllDead : ActorManager.it.isAllDead();
      const { context } = hero;
      if (!allDead && context?.canTimeRebirth) this.setRebirth(context.lastDeadTime + hero.rebirthInterval);
      else this.lblTime.text = '';
      return;
    }
    const rates = [...hero.skillComponent.all]
      .filter(skill => skill.isCast && !skill.isNormalSkill())
      .map(skill => skill.cdTimeRate(now));
    this.setAnger(rates[0] ?? 0, rates.at(rates.length > 1 ? -1 : 1) ?? 0);
  }

  setAnger(first: number, second: number) {
    this.uiPrg.prgAnger1.value = Math.min(1, first);
    this.uiPrg.prgAnger2.value = Math.min(1, second);
  }

  /** The last second counts as a whole one. */
  setRebirth(time: number) {
    const left = time - TimeUtil.serverTime + 1000;
    if (time && left > 0) this.lblTime.text = TimeUtil.leftTime(left, 'mm:ss');
    else this.boxMask.visible = false;
  }
}

/** The quality of his table row. */
export const colorOf = (hero: PlayerSprite): number => hero.ref?.color ?? 0;
