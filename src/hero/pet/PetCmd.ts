import { stage } from '#engine/Stage';
import { makeNode, type NodeClass, registeredClass } from '#engine/scene/registry';
import type { View } from '#engine/scene/View';
import { EFnId } from '#frame/enums/EFnId';
import type { JumpFnVO } from '#frame/JumpFnVO';
import { NotifyName } from '#frame/names/NotifyName';
import { getOpenName } from '#frame/names/openNames';
import { openWindow } from '#frame/window/openWindow';
import { SimpleCommand } from '#mvc/Command';
import type { Reactions } from '#mvc/Reactions';
import type { PetRef } from './petRefs';

/** Whose skill to tell about, and where on the stage it was tapped. The callback is for nobody. */
export type PetTip = readonly [pet: PetRef, x: number, y: number, callback: () => void];

declare module '#mvc/bodies' {
  interface NotificationBodies {
    PetTips: PetTip;
  }
}

const openPets = (jump: JumpFnVO) => openWindow('PetMainView', jump);

/** Lies above all windows until it is tapped. */
function showSkill(tip: PetTip) {
  const view = makeNode(registeredClass('view/pet/PetSkillShowSub') as NodeClass<View & { update(tip: PetTip): void }>);
  stage.addChild(view);
  view.update(tip);
}

/** Opens the pets' window at one of its pages, and tells what a pet can do. */
export class PetCmd extends SimpleCommand {
  static readonly hears: Reactions = {
    [getOpenName(EFnId.Pet)]: openPets,
    [getOpenName(EFnId.PetSub)]: openPets,
    [getOpenName(EFnId.PetSkill)]: openPets,
    [getOpenName(EFnId.PetIllustrated)]: openPets,
    [getOpenName(EFnId.PetRare)]: openPets,
    [getOpenName(EFnId.PetBag)]: openPets,
    [NotifyName.PetTips]: showSkill,
  };
}
