import type { Sprite } from '#combat/actor/Sprite';
import { isHero } from '#combat/fighters';
import { clock } from '#engine/clock';
import type { Node } from '#engine/Node';
import { Second } from '#frame/settings/ClientConst';
import { StrUtil } from '#frame/util/StrUtil';
import { SMediator } from '#frame/window/SMediator';
import type { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { ArenaProxy } from '#pvp/arena/ArenaProxy';
import type { Scene } from '#world/scene/Scene';
import { lifeText } from './lifeText';

/** The two who meet, and how much life is left on each side. */
export class ArenaPreTopScript extends SMediator<mui.ui.arena.ArenaPreTopUI & Node> {
  static override readonly NAME = '#ArenaPreTopScript';
  private scene: Scene | null = null;
  /** The whole life of both sides: own, other. */
  private whole: readonly number[] = [0, 0];

  protected override reactions(): Reactions {
    return {
      [CmdCode.ArenaLeave]: () => {
        this.update();
        clock.clear(this, this.update);
      },
    };
  }

  override onRemove() {
    clock.clear(this, this.update);
    this.scene = null;
  }

  flush(scene: Scene) {
    const { lblNameL, lblPowerL, lblNameR, lblPowerR } = this.view;
    const { self, target } = ArenaProxy.re.matchData ?? {};
    this.scene = scene;
    lblNameL.text = self?.nickname ?? '';
    lblPowerL.text = self ? StrUtil.brief(self.power) : '';
    lblNameR.text = target?.nickname ?? '';
    lblPowerR.text = target ? StrUtil.brief(target.power) : '';
    this.whole = this.sum(sprite => sprite.hpInfo?.getMaxHp() ?? 0);
    clock.loop(Second, this, this.update);
    this.update();
  }

  private sum(lifeOf: (sprite: Sprite) => number): number[] {
    const { scene } = this;
    const life = [0, 0];
    for (const sprite of [...(scene?.actors.values ?? []), ...(scene?.monsters.values ?? [])] as Sprite[])
      life[isHero(sprite) && sprite.selfActor ? 0 : 1] += lifeOf(sprite);
    return life;
  }

  private update() {
    const { imgHpMaxL, imgHpL, lblHpL, imgHpMaxR, imgHpR, imgHpR2, lblHpR } = this.view;
    const left = this.sum(sprite => sprite.hpInfo?.getHp() ?? 0);
    const [own, other] = left.map((life, side) => Math.min(1, Math.max(0, life / (this.whole[side] || 1))));
    lblHpL.text = lifeText(own);
    lblHpR.text = lifeText(other);
    imgHpL.x = imgHpMaxL.width * (1 - own);
    imgHpR.width = imgHpMaxR.width * other;
    imgHpR2.visible = other > 0;
  }
}
