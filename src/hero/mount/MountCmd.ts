import { EFnId } from '#frame/enums/EFnId';
import type { JumpFnVO } from '#frame/JumpFnVO';
import { NotifyName } from '#frame/names/NotifyName';
import { getOpenName } from '#frame/names/openNames';
import { openWindow } from '#frame/window/openWindow';
import { showPopOver } from '#frame/window/showPopOver';
import { SimpleCommand } from '#mvc/Command';
import type { Reactions } from '#mvc/Reactions';

const openMounts = (jump: JumpFnVO) => openWindow('MountMain', jump);

/** Opens the mounts' window, on the tab that was asked for, and explains their skills. */
export class MountCmd extends SimpleCommand {
  static readonly hears: Reactions = {
    [getOpenName(EFnId.Mount)]: openMounts,
    [getOpenName(EFnId.MountList)]: openMounts,
    [getOpenName(EFnId.MountRein)]: openMounts,
    [getOpenName(EFnId.MountBook)]: openMounts,
    [getOpenName(EFnId.MountRare)]: openMounts,
    [getOpenName(EFnId.MountBag)]: openMounts,
    [NotifyName.MountSkillTips]: tip => showPopOver('view/mount/MountSkillTips', tip),
  };
}
