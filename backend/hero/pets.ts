import { ConditionType } from '#frame/enums/ConditionType';
import type { PetSkillStageRef } from '#hero/pet/petRefs';
import { CmdCode } from '#net/CmdCode';
import type { Context } from '../Context';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { reach } from '../progress';
import { idsOf } from './crew';

/** Pets: their stages, their handbook, the skills that they teach the crew. A player begins without any. */
export const petsFeature = new Feature('pets');

const data = petsFeature.data({
  /** Stages, by pet. */
  stages: {} as Record<number, number>,
  bookStage: 0,
  /** Pets that the handbook knows beside those that live on board. */
  registered: [] as number[],
  /** By place. */
  skills: {} as Record<number, number>,
  appearId: 0,
});

const skillsOf = (player: Player) =>
  Object.entries(data(player).skills).map(([index, skillId]) => ({ index: Number(index), skillId }));

petsFeature.handle(CmdCode.PetInfo, player => {
  const { stages, bookStage, registered, appearId } = data(player);
  const pets = Object.entries(stages).map(([refId, stage]) => ({ refId: Number(refId), stage }));
  return { pets, bookStage, bookGroupPetIds: registered, petSkills: skillsOf(player), appearId };
});

// ---- growth

const stageOf = ({ world }: Context, petId: number, stage: number) =>
  world.tables.PetStageRef?.find(({ refId, order }) => refId === petId && order === stage);

function raise(context: Context, petId: number) {
  const { stages } = data(context.player);
  const stage = (stages[petId] = (stages[petId] ?? 0) + 1);
  if (stage === 1) reach(context, ConditionType.Pet, 0, Object.keys(stages).length);
  reach(context, ConditionType.PetStage, 0, stage);
  return stage;
}

petsFeature.handle(CmdCode.PetStageUp, (player, { refId }, context) => {
  context.row('PetRef', refId);
  const next = stageOf(context, refId, (data(player).stages[refId] ?? 0) + 1);
  if (!next) return context.refuse('已经升到最高阶');
  context.pay(next.cost);
  const stage = raise(context, refId);
  return { pets: { refId, stage } };
});

petsFeature.handle(CmdCode.PetBookStageUp, (player, _, context) => {
  const kept = data(player);
  const next = context.world.row('PetBookStageRef', kept.bookStage + 1);
  if (!next) return context.refuse('图鉴已经升到最高阶');
  context.pay(next.cost);
  kept.bookStage++;
  return { bookStage: kept.bookStage };
});

/** The pet's item stays in the bag: it can still be woken. */
petsFeature.handle(CmdCode.PetBookGroupActive, (player, { petId }, context) => {
  const { stages, registered } = data(player);
  context.row('PetRef', petId);
  if (stages[petId] || registered.includes(petId)) return context.refuse('图鉴里已经有它了，去激活它吧');
  if (!context.countOf(petId)) return context.fail(ErrorCode.NotEnoughItems);
  registered.push(petId);
  return { bookGroupPetIds: registered };
});

/** Every stage of a pet holds all that it gives. */
petsFeature.strengthens((player, context) => {
  const { stages, registered, bookStage } = data(player);
  const knows = (petId: number) => !!stages[petId] || registered.includes(petId);
  const groups = context.world.tables.PetBookGroupRef ?? [];
  return [
    ...Object.entries(stages).map(([petId, stage]) => stageOf(context, Number(petId), stage)?.attrs ?? ''),
    context.world.row('PetBookStageRef', bookStage)?.attrs ?? '',
    ...groups.filter(({ petRefIds }) => idsOf(petRefIds).every(knows)).map(each => each.attrs),
  ];
});

// ---- skills

petsFeature.handle(CmdCode.PetSkillUp, (player, { index, skillId }, context) => {
  const { stages, skills, bookStage } = data(player);
  const pet = context.world.tables.PetRef?.find(({ skillRefId }) => skillRefId === skillId);
  if (!pet || !stages[pet.refId]) return context.fail(ErrorCode.NotAllowed);
  if (bookStage < context.row('PetSkillIndexRef', index).order) return context.refuse('这个孔位还没有解锁');
  if (skills[index]) return context.refuse('这个孔位已经有技能了');
  if (Object.values(skills).includes(skillId)) return context.refuse('这个技能已经镶嵌了');
  skills[index] = skillId;
  return { petSkills: skillsOf(player) };
});

petsFeature.handle(CmdCode.PetSkillDown, (player, { index }, context) => {
  const { skills } = data(player);
  if (!skills[index]) return context.fail(ErrorCode.NotFound);
  delete skills[index];
  return { petSkills: skillsOf(player) };
});

/** Every hero fights with the skills in the places, each at the level that its pet has reached. */
petsFeature.teaches((player, { world }) => {
  const { stages, skills } = data(player);
  const { PetRef = [], PetSkillStageRef = [] } = world.tables;
  return Object.values(skills).flatMap(skillId => {
    const stage = stages[PetRef.find(({ skillRefId }) => skillRefId === skillId)?.refId ?? 0] ?? 0;
    const isReached = ({ refId, order }: PetSkillStageRef) => refId === skillId && order <= stage;
    return PetSkillStageRef.filter(isReached).at(-1)?.skillId ?? [];
  });
});

// ---- on the map

petsFeature.handle(CmdCode.PetSetAppear, (player, { refId }, context) => {
  const kept = data(player);
  if (refId && !kept.stages[refId]) return context.fail(ErrorCode.NotAllowed);
  kept.appearId = refId;
  return { appearId: refId };
});

/** Another pet walks with the squad, also one that the player does not have yet: the first if none is named, 0 for none. */
petsFeature.command('showPet', (player, argument, context) => {
  const id = Number(argument || context.world.tables.PetRef?.[0].refId);
  const kept = data(player);
  if (id) context.row('PetRef', id);
  if (id && !kept.stages[id]) raise(context, id);
  kept.appearId = id;
  context.push(CmdCode.PetSetAppear, { appearId: id });
});
