// What a guild is: its levels, its rules, the halves of its flag, what its log says.
import { EInsType } from '#combat/enums';
import { EFnId } from '#frame/enums/EFnId';
import { EGuildIconType } from '#guild/guild/enums';
import '#guild/guild/guildRefs';
import { EFinishType } from '#instance/ins/insRefs';
import { flags, guildLevel, guildRules, topGuildLevel } from '../../balance/guild';
import { asset } from '../ids';
import { bareLevel, unlisted } from '../instances/unlisted';
import { table } from '../table';
import { reward, rowsFor } from '../values';

/** The hall stands on an island of its own. */
const [hall, hallScene] = [3501, 95];

table(
  'GuildLevelRef',
  rowsFor(1, topGuildLevel, refId => ({ refId, ...guildLevel(refId) })),
);

const { createCost, changeNameCost, ...rules } = guildRules;
table('GuildConfigRef', [
  {
    refId: 1,
    insId: hall,
    ...rules,
    createCost: reward(createCost),
    changeNameCost: reward(changeNameCost),
    defaultDeclaration: '风往哪儿吹，我们往哪儿开。',
    declarationMaxLen: 60,
    bulletinMaxLen: 60,
  },
]);

table('InsRef', [
  {
    ...unlisted,
    refId: hall,
    type: EInsType.Guild,
    name: '船团大厅',
    timeType: 0,
    fnId: EFnId.Guild,
    time: -1,
    finishType: EFinishType.Server,
  },
]);
table('InsLvRef', [{ ...bareLevel, insId: hall, sceneId: hallScene }]);

const half = (iconType: EGuildIconType, prefix: string, levels: Readonly<Record<string, number>>) =>
  Object.entries(levels).map(([name, level], index) => ({
    refId: index + 1,
    iconType,
    resources: asset(`ui/guild/${prefix}-${name}.png`),
    guildLevel: level,
  }));
table(
  'GuildBadgeRef',
  [...half(EGuildIconType.Badge, 'badge', flags.badges), ...half(EGuildIconType.BaseMap, 'flag', flags.cloths)],
  { key: ['iconType', 'refId'] },
);

const bold = (place: number) => `<font color='#b35407'>{${place}}</font>`;
table('GuildLogRef', [
  { refId: 1, content: `${bold(0)} 加入了船团` },
  { refId: 2, content: `${bold(0)} 离开了船团` },
  { refId: 3, content: `${bold(0)} 被请下了船` },
  { refId: 4, content: `船团升到了 ${bold(0)} 级，今晚加菜` },
  { refId: 100, content: `${bold(0)} {1}，船团经验+{2}，贡献+{3}` },
]);
