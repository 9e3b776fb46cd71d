import { FunctionId } from '#frame/enums/shared';
import { CmdCode } from '#net/CmdCode';
import { Feature } from '../Feature';
import { serverIds } from './servers';

/** Which servers share a function. Here all share everything. */
export const serverGroupsFeature = new Feature('serverGroups');

const shared = [FunctionId.KuaFuChat, FunctionId.Varazizazu, FunctionId.VuzOzozuz, FunctionId.kfRank];

serverGroupsFeature.handle(CmdCode.ServerGroup, () => ({
  groups: shared.map(funcType => ({ funcType, serverId: serverIds, isOpen: true })),
}));

serverGroupsFeature.handle(CmdCode.DynamicActivityServerGroup, (_, { activityId }) => ({
  activityId,
  serverId: serverIds,
}));
