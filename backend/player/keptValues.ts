import { CmdCode } from '#net/CmdCode';
import type { net } from '#protocol';
import type { Context } from '../Context';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';

/** Small things that clients want to find again on another device: texts by key, and counters of the day. */
export const keptValuesFeature = new Feature('keptValues');

const data = keptValuesFeature.data({
  appends: [] as net.CmdPlayerAppendVO[],
  doneVos: [] as net.CmdPlayerDoneVO[],
});

keptValuesFeature.handle(CmdCode.PlayerAppendInfo, player => ({ appends: data(player).appends }));
keptValuesFeature.handle(CmdCode.PlayerAppendInfoSave, (player, { append }, context) =>
  put(context, data(player).appends, append),
);

keptValuesFeature.handle(CmdCode.PlayerDoneInfo, player => ({ doneVos: data(player).doneVos }));
keptValuesFeature.handle(CmdCode.PlayerDoneInfoSave, (player, { doneVo }, context) =>
  put(context, data(player).doneVos, doneVo),
);

keptValuesFeature.on('daily', player => {
  data(player).doneVos = [];
});

/** In letters, for all of a kind; clients need some hundreds. */
const room = 200_000;

function put<T extends { key: unknown; value: unknown }>(context: Context, entries: T[], { key, value }: T) {
  const entry = entries.find(each => each.key === key);
  if (entry) entry.value = value;
  else entries.push({ key, value } as T);
  if (JSON.stringify(entries).length > room) context.fail(ErrorCode.BadRequest);
}
