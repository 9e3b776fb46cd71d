import { EInsType } from '#combat/enums';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { services } from '#frame/services';
import { GuildProxy } from '#guild/guild/GuildProxy';
import { GuildRefMgr } from '#guild/guild/GuildRefMgr';
import type { InsProxy } from '#instance/ins/InsProxy';

/** With what the next instance opens, when one leads to another; nothing when it cannot. */
export function followUp({ type, ext }: NonNullable<InsProxy['insJumpIns']>): object | null {
  const level = (insId: number, number: number, more: object = {}) => {
    const launch = services.instances.argument(insId, number) as object | null;
    return launch && Object.assign(launch, more);
  };
  if (type === EInsType.Tower) return level(ext.insId, ext.refId, { ext });
  if (type === EInsType.GuildBoss) return level(ext.insId, 1, { guildBossVO: GuildProxy.re.getGuildBossVO() });
  if (type !== EInsType.Guild) return null;
  if (GuildProxy.re.isHaveGuild()) return level(GuildRefMgr.it.getGuildConfigRef()?.insId ?? 0, 1);
  AppFacade.it.sendNotification(NotifyName.MapInsClose);
  return null;
}
