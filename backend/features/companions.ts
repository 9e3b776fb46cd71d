import { CmdCode } from '#net/CmdCode';
import type { Context } from '../Context';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import type { Player } from '../Player';

/** The player's pets and mounts. */
export const companionsFeature = new Feature('companions');

const data = companionsFeature.data({ pets: [] as number[], appearId: 0, mounts: {} as Record<number, number> });

/** Everybody begins with one of each; the mount carries the first of his crew. */
function own(player: Player, { world }: Context) {
  const kept = data(player);
  if (kept.pets.length) return kept;
  const [pet] = world.tables.PetRef ?? [];
  const [mount] = world.tables.MountRef ?? [];
  if (pet) {
    kept.pets = [pet.refId];
    kept.appearId = pet.refId;
  }
  if (mount) kept.mounts[mount.refId] = Number(world.tables.GlobalRef?.[0].initGeneral?.split('#')[0] ?? 0);
  return kept;
}

companionsFeature.handle(CmdCode.PetInfo, (player, _, context) => {
  const { pets, appearId } = own(player, context);
  return { pets: pets.map(refId => ({ refId, stage: 1 })), bookStage: 0, bookGroupPetIds: [], petSkills: [], appearId };
});

companionsFeature.handle(CmdCode.PetSetAppear, (player, { refId }, context) => {
  const kept = own(player, context);
  if (refId && !kept.pets.includes(refId)) return context.fail(ErrorCode.NotAllowed);
  kept.appearId = refId;
  return { appearId: refId };
});

companionsFeature.handle(CmdCode.MountInfo, (player, _, context) => ({
  mounts: Object.entries(own(player, context).mounts).map(([refId, generalId]) => ({
    refId: Number(refId),
    level: 1,
    star: 1,
    generalId,
    use: generalId > 0,
  })),
  mountStage: 1,
  activeRewardIds: [],
}));

/** Another pet walks with the squad, also one that the player does not have yet; 0 for none. */
companionsFeature.command('showPet', (player, argument, context) => {
  const id = Number(argument);
  const kept = own(player, context);
  if (id && !context.world.tables.PetRef?.some(({ refId }) => refId === id)) return context.fail(ErrorCode.NotFound);
  if (id && !kept.pets.includes(id)) kept.pets.push(id);
  kept.appearId = id;
  context.push(CmdCode.PetSetAppear, { appearId: id });
});
