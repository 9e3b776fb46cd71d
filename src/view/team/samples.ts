import { clock } from '#engine/clock';
import { EFnId } from '#frame/enums/EFnId';
import type { WindowSamples } from '#gallery/windows';
import { ItemFactory } from '#items/item/ItemFactory';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';

const wood = 104;

const member = ['小鱼干', '独眼阿宽'].map((name, id) => ({
  ...{ name, id, serverId: 1, power: 62_000 + id * 13_000 },
  ...{ generalId: 0, avatarRefId: 8000004, avatarFrameRefId: 8000023 },
}));
const apply = () => NetMgr.it.event(CmdCode.TeamApplyListBc, { member });

export const samples: WindowSamples = {
  TeamApplyDialog: () => void clock.once(500, member, apply), // after the server's own answer
  TeamBuildBatchDialog: () => {
    const unit = ItemFactory.it.ref2Item(wood, 1);
    return { fnId: EFnId.Team, price: unit, goods: unit, itemId: wood, limit: 5 };
  },
};
