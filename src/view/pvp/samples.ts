import { EInsType } from '#combat/enums';
import { EFnId } from '#frame/enums/EFnId';
import type { WindowSamples } from '#gallery/windows';

const { Varazizazu } = EFnId;

export const samples: WindowSamples = {
  // Without a match it closes by itself.
  VarazizazuMatchDialog: null,
  VarazizazuDataDialog: () => Varazizazu,
  VarazizazuRecordDialog: () => Varazizazu,
  VarazizazuRewardDialog: () => Varazizazu,
  VarazizazuResultDialog: () => EInsType.Varazizazu,
  PvpRebirthWaitDialog: () => ['独眼阿宽', 8],
  PvpReconnectDialog: () => Varazizazu,
};
