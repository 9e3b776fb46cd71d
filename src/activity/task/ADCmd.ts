import { EFnId } from '#frame/enums/EFnId';
import { EAdCodeType } from '#frame/enums/shared';
import { getOpenName } from '#frame/names/openNames';
import { readAnswer } from '#login/kit/readAnswer';
import { SdkUtil } from '#login/kit/SdkUtil';
import { SimpleCommand } from '#mvc/Command';
import type { Reactions } from '#mvc/Reactions';
import { TaskProxy } from './TaskProxy';

/** Plays a film; one that is watched to its end counts for the task that asked for it. */
export class ADCmd extends SimpleCommand {
  static readonly hears: Reactions = {
    [getOpenName(EFnId.AD)]: ({ data }) => {
      if (!data) return;
      const { codeType, data: task } = data;
      SdkUtil.it.adWatch(answer => {
        const isWatched = readAnswer(answer)?.code === 0;
        if (isWatched && codeType === EAdCodeType.Task && task)
          void TaskProxy.re.sendTaskAddCount(task.type, task.refId);
      }, codeType);
    },
  };
}
