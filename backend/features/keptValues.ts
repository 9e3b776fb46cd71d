import { CmdCode } from '#net/CmdCode';
import type { net } from '#protocol';
import { Feature } from '../Feature';

/** Small things that clients want to find again on another device: texts by key, and counters of the day. */
export const keptValuesFeature = new Feature('keptValues');

const data = keptValuesFeature.data({
  appends: [] as net.CmdPlayerAppendVO[],
  doneVos: [] as net.CmdPlayerDoneVO[],
});

keptValuesFeature.handle(CmdCode.PlayerAppendInfo, player => ({ appends: data(player).appends }));
keptValuesFeature.handle(CmdCode.PlayerAppendInfoSave, (player, { append }) => put(data(player).appends, append));

keptValuesFeature.handle(CmdCode.PlayerDoneInfo, player => ({ doneVos: data(player).doneVos }));
keptValuesFeature.handle(CmdCode.PlayerDoneInfoSave, (player, { doneVo }) => put(data(player).doneVos, doneVo));

keptValuesFeature.on('daily', player => {
  data(player).doneVos = [];
});

function put<T extends { key: unknown; value: unknown }>(entries: T[], { key, value }: T) {
  const entry = entries.find(each => each.key === key);
  if (entry) entry.value = value;
  else entries.push({ key, value } as T);
}
