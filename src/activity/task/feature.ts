import type { Feature } from '#frame/Feature';
import { net } from '#protocol';
import { mapTasks } from '#world/scene/mapTasks';
import { ADCmd } from './ADCmd';
import { TaskCmd } from './TaskCmd';
import { TaskProxy } from './TaskProxy';

export const taskFeature: Feature = {
  proxies: [TaskProxy],
  commands: [TaskCmd, ADCmd],
  install() {
    mapTasks.progressOf = sceneId => TaskProxy.re.getTasks(net.CmdTaskType.MapSmall)?.getAllTaskProg(sceneId) ?? 0;
  },
  views: async () => (await import('#view/daily/views')).default,
};
