import { CmdCode } from '#net/CmdCode';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';

/** The player's pets and mounts. He begins without any. */
export const companionsFeature = new Feature('companions');

const data = companionsFeature.data({ pets: [] as number[], appearId: 0, mounts: {} as Record<number, number> });

companionsFeature.handle(CmdCode.PetInfo, player => {
  const { pets, appearId } = data(player);
  return { pets: pets.map(refId => ({ refId, stage: 1 })), bookStage: 0, bookGroupPetIds: [], petSkills: [], appearId };
});

companionsFeature.handle(CmdCode.PetSetAppear, (player, { refId }, context) => {
  const kept = data(player);
  if (refId && !kept.pets.includes(refId)) return context.fail(ErrorCode.NotAllowed);
  kept.appearId = refId;
  return { appearId: refId };
});

companionsFeature.handle(CmdCode.MountInfo, player => ({
  mounts: Object.entries(data(player).mounts).map(([refId, generalId]) => ({
    refId: Number(refId),
    level: 1,
    star: 1,
    generalId,
    use: generalId > 0,
  })),
  mountStage: 1,
  activeRewardIds: [],
}));

/** Another pet walks with the squad, also one that the player does not have yet: the first if none is named, 0 for none. */
companionsFeature.command('showPet', (player, argument, context) => {
  const id = Number(argument || context.world.tables.PetRef?.[0].refId);
  const kept = data(player);
  if (id && !context.world.tables.PetRef?.some(({ refId }) => refId === id)) return context.fail(ErrorCode.NotFound);
  if (id && !kept.pets.includes(id)) kept.pets.push(id);
  kept.appearId = id;
  context.push(CmdCode.PetSetAppear, { appearId: id });
});
