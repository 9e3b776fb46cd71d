import type { MonsterSprite } from '#combat/actor/MonsterSprite';
import { clock } from '#engine/clock';
import type { Node } from '#engine/Node';
import { getAsset } from '#frame/tables/AssetsRefMgr';
import { SpineStyleRefMgr } from '#frame/tables/SpineStyleRefMgr';
import { SMediator } from '#frame/window/SMediator';
import type { mui } from '#mui';
import type { DisplayMonster } from '../../battle/DisplayMonster';

const interval = 100;
/** The whole life of a boss is drawn as so many bars, one on top of the other. */
const layers = 10;

type BossHp = Node & Omit<mui.ui.ins.BossHpUI, 'lblName'> & Partial<Pick<mui.ui.ins.BossHpUI, 'lblName'>>;

/** The life of a boss at the upper edge of a fight. */
export class WbBossHpScript extends SMediator<BossHp> {
  static override readonly NAME = '#WbBossHpScript';
  private boss: MonsterSprite | null = null;
  private bossId = 0;
  private shown = layers;

  override onRemove() {
    clock.clear(this, this.tick);
    this.claim(false);
    this.boss = null;
  }

  /** The bar over his own head rests meanwhile. */
  private claim(isShownAbove: boolean) {
    const { boss } = this;
    if (boss && boss.getID() === this.bossId)
      (boss.display as Partial<DisplayMonster> | null)?.showAbove?.(isShownAbove);
  }

  flush(boss: MonsterSprite | null) {
    if (boss && this.bossId === boss.getID()) return;
    this.claim(false);
    this.boss = boss;
    this.bossId = boss?.getID() ?? 0;
    clock.clear(this, this.tick);
    if (!boss) return;
    const style = SpineStyleRefMgr.it.getRef(boss.ref?.model ?? 0);
    if (style?.head) this.view.imgHead.skin = getAsset(style.head);
    if (this.view.lblName) this.view.lblName.text = `${boss.ref?.name} Lv.${boss.ref?.level}`;
    this.shown = layers;
    clock.loop(interval, this, this.tick);
    this.tick();
  }

  private tick() {
    const { boss, view } = this;
    if (!boss) return;
    const length = view.imgMaxHp.width;
    view.visible = true;
    // Once recycled he may be somebody else.
    if (boss.getID() !== this.bossId || boss.isDead() || !boss.hpInfo) {
      clock.clear(this, this.tick);
      return this.draw('', 0, 0);
    }
    this.claim(true);
    const left = boss.hpInfo.getHpRate() * layers;
    if (left >= layers) return this.draw(`x${layers}`, length, length);
    const whole = Math.floor(left);
    if (whole !== this.shown) {
      this.shown = whole;
      const { imgHp1, imgHp2 } = view;
      [imgHp1.skin, imgHp2.skin] = [imgHp2.skin, imgHp1.skin];
    }
    this.draw(whole ? `x${whole}` : '', (left - whole) * length, whole ? length : 0);
  }

  private draw(count: string, upper: number, lower: number) {
    const { lblHp, imgHp1, imgHp2 } = this.view;
    lblHp.text = count;
    imgHp1.width = upper;
    imgHp2.width = lower;
  }
}
