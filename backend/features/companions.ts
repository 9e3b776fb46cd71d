import { CmdCode } from '#net/CmdCode';
import { Feature } from '../Feature';

/** The player's mounts. He begins without any. */
export const companionsFeature = new Feature('companions');

const data = companionsFeature.data({ mounts: {} as Record<number, number> });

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
