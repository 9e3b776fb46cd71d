import { GlobalRefMgr } from '#frame/tables/GlobalRefMgr';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { ItemFactory } from '#items/item/ItemFactory';
import type { ItemVO } from '#items/item/ItemVO';
import { BeMgr } from '#login/behaviour/BeMgr';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { spend } from '#net/spend';
import { PlayerProxy } from '#player/player/PlayerProxy';
import { C_Player } from '#player/player/PlayerVO';
import { ShieldWordUtil } from '#social/shield/ShieldWordUtil';
import { showAmount } from '../common/showAmount';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    PlayerChangeName: undefined;
  }
}

/** A new name. The first change is free; the server takes what the others cost. */
export class PlayerChangeName extends BaseMediator<mui.ui.player.PlayerChangeNameUI> {
  static readonly NAME = 'PlayerChangeName';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.player.PlayerChangeNameUI();
  }

  protected override reactions(): Reactions {
    return {
      [CmdCode.PlayerChangeName]: () => {
        UIUtil.showTips('昵称修改成功');
        this.destroy();
      },
    };
  }

  onInitUI() {
    const { lblFree, lblCost, imgCost, btnModify, btnBlack } = this.view;
    const isFree = !C_Player.changeNameCount;
    const cost = isFree ? null : costOf();
    lblFree.visible = !cost;
    lblCost.visible = imgCost.visible = !!cost;
    showAmount(imgCost, lblCost, cost);
    lblCost.color = cost?.isEnough() ? '#4e1c00' : '#ae0000';
    btnModify.on('click', () => void spend(btnModify, () => this.rename()));
    btnBlack.on('click', () => this.destroy());
  }

  private async rename() {
    const name = this.view.input.text;
    const most = GlobalRefMgr.it.ref.playerNicknameMaxLen;
    if (!name) return UIUtil.showTips('角色名不能为空');
    if (name.length > most) return UIUtil.showTips(StrUtil.format('名字最长{0}个字符', most));
    if (C_Player.changeNameCount && !GoodsUtils.goodsCheck(costOf())) return;
    if (await ShieldWordUtil.isHaveShieldWordAndTips(name)) return;
    BeMgr.it.bindCode(this.view.btnModify, CmdCode.PlayerChangeName);
    await PlayerProxy.re.sendPlayerChangeName(name);
  }
}

/** An item made for it, if the bag holds it. */
function costOf(): ItemVO | null {
  const { playerChangeNameCost, playerChangeNameItemCost } = GlobalRefMgr.it.ref;
  const item = ItemFactory.it.key2Item(playerChangeNameItemCost);
  return item?.isEnough() ? item : ItemFactory.it.key2Item(playerChangeNameCost);
}
