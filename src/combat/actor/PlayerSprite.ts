import { AppFacade } from '#frame/AppFacade';
import { EAttrType } from '#frame/enums/EAttrType';
import { NotifyName } from '#frame/names/NotifyName';
import { SafeRecHpInterval, Second } from '#frame/settings/ClientConst';
import type { GeneralRef } from '#frame/tables/GeneralRefMgr';
import type { GeneralVO } from '#hero/general/GeneralVO';
import { CmdCode } from '#net/CmdCode';
import { MapFacade } from '#world/facade/MapFacade';
import type { IScene } from '#world/IScene';
import { ActorManager } from '../ActorManager';
import { isFighter, isLoot, senderOf } from '../fighters';
import { canAtk, validTarget } from '../rules/opponents';
import type { Sprite } from './Sprite';
import { SquadSprite } from './SquadSprite';

/** So long a hero who was stuck finds his way himself. */
const ownWay = 5 * Second;

/** One of the own heroes. */
export class PlayerSprite extends SquadSprite {
  private lastRecHpTime = 0;

  initPlayer(playerId: number, general: GeneralVO, ref: GeneralRef, camp = 0) {
    this.initActorSprite(playerId, general, ref, camp);
    this.listenToJoystick();
    for (const code of [CmdCode.GeneralUpdateBc, CmdCode.GeneralFight, CmdCode.GeneralDown])
      AppFacade.dsp.on(code, this, this.onGeneralUpdate);
  }

  /** He may have grown. What he has lost stays the same share. */
  private onGeneralUpdate(changed: GeneralVO[]) {
    if (!this.general || !changed.includes(this.general)) return;
    this.copyAttributes();
    this.hpInfo?.growTo(this.getAttrs(EAttrType.hp));
  }

  override turnTo(angle: number) {
    const follows = this.rocking && !this.fellBehind && this.rockingDir !== null;
    super.turnTo(follows ? this.rockingDir! : angle);
  }

  override onBlocked() {
    if (this.rocking) this.aiRocking = true;
  }

  override tick(now: number) {
    if (this.isDead() || this.isHideAndStop()) return;
    if (this.stopAiRockT && now >= this.stopAiRockT) {
      this.aiRocking = false;
      this.stopAiRockT = 0;
      MapFacade.findPathMult = 1;
    }
    this.lookForSquad();
    this.buffComponent.tick(now);
    this.skillComponent.tick(now);
    if (!this.rocking || this.aiRocking || this.fellBehind) this.goOwnWay(now);
    this.stateMachine.tick(now);
    this.recHp(now);
  }

  private goOwnWay(now: number) {
    if (this.aiRocking && !this.stopAiRockT) {
      this.stopAiRockT = now + ownWay;
      MapFacade.findPathMult = 2;
    }
    this.spriteAiComponent.tick(now);
    this.spritePathComponent.tick(now);
    this.sceneAoiComponent.tick(now);
  }

  /** In safe areas wounds heal. */
  private recHp(now: number) {
    const { hpInfo, scene } = this;
    if (!this.inSafeArea || !hpInfo || !scene || hpInfo.isFull() || now < this.lastRecHpTime + SafeRecHpInterval)
      return;
    this.lastRecHpTime = now;
    const gain = (hpInfo.getMaxHp() * scene.ref.recHpRate) / 10_000;
    if (gain > 0) this.addHp(gain, this);
  }

  /** Who is hit hits back, also if he has not seen where it came from. */
  override subHpEnd(attacker: Sprite | null) {
    const { spriteAiComponent: ai } = this;
    const foe = attacker && senderOf(attacker);
    const isFree = !this.rocking && (!ai.target || isLoot(ai.target));
    if (foe && isFree && isFighter(foe) && canAtk(this, foe) && validTarget(this, foe) && !ai.isOutOfReach(foe, true))
      ai.target = foe;
    super.subHpEnd(attacker);
  }

  /** The server may not know yet what monsters have done to him: a blow never heals. */
  override onServerDamage(...hit: Parameters<SquadSprite['onServerDamage']>) {
    const [attacker, damage, leech, miss, curHp, crit] = hit;
    const left = this.hpInfo ? Math.max(0, this.hpInfo.getHp() - damage) : curHp;
    super.onServerDamage(attacker, damage, leech, miss, damage > 0 ? Math.min(curHp, left) : curHp, crit);
  }

  override updateHpCom() {
    if (this.hpInfo) this.display?.updateHpCom(this.hpInfo.getHpRate());
  }

  override changeVisible() {}

  // ---- death and rebirth

  /** Nobody stands up by himself when all have fallen. */
  override timeToRebirth(now: number): boolean {
    return this.isRebirthDue(now) && !ActorManager.it.isAllDead();
  }

  override onRebirth(scene: IScene) {
    super.onRebirth(scene);
    if (!this.rocking) this.endRocking();
  }

  override onDead(attacker: Sprite | null) {
    const { scene } = this;
    const isLast = !scene?.actors.values.some(actor => actor.selfActor && actor !== this && !actor.isDead());
    // The scene knows where they are: they may have come into a fight without entering anew.
    const isFb = (scene?.context.insType ?? null) !== null;
    if (scene && isLast)
      AppFacade.it.sendNotification(isFb ? NotifyName.MapFbActorAllDead : NotifyName.MapActorAllDead, attacker);
    super.onDead(attacker);
    this.stopRocking();
  }

  override onRecycle() {
    super.onRecycle();
    this.lastRecHpTime = 0;
  }
}
