import { SysLog } from '#frame/log/loggers';
import type { net } from '#protocol';
import { cast } from '../cast';

/** Applies hits that the server has judged. One of somebody who is gone is passed over. */
export function applyDamage(push: net.CmdDamageBC) {
  for (const { vo, labile } of push.vo) {
    const attacker = cast.get(vo.atkSpriteId);
    const target = cast.get(labile.uid);
    if (!attacker) SysLog.warn('伤害BC处理时找不到攻击者', push);
    else if (!target) SysLog.warn('伤害BC处理时找不到目标', push);
    else if (target.isDead()) SysLog.warn('伤害BC处理时目标已死亡', push);
    else target.onServerDamage(attacker, vo.damage, vo.leech, !!vo.miss, labile.hp?.cur ?? 0, !!vo.crit);
  }
}
