import { stage } from '#engine/Stage';
import { AppFacade } from '#frame/AppFacade';
import { TweenUtil } from '#frame/animation/TweenUtil';
import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { UIUtil } from '#frame/ui/UIUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { InsProxy } from '#instance/ins/InsProxy';
import { InsRefMgr } from '#instance/ins/InsRefMgr';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { FnMgr } from '#player/fn/FnMgr';
import { InsItem } from './InsItem';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    InsEntranceDialog: undefined;
  }
}

const [head, cardHeight] = [104, 276];
const gaps = { least: 12, most: 84 };

/** The daily instances, at the level that the player chooses. */
export class InsEntranceDialog extends BaseMediator<mui.ui.ins.InsEntranceDialogUI> {
  static readonly NAME = 'InsEntranceDialog';
  static readonly fnId = EFnId.Ins;

  init() {
    this.viewComponent = new mui.ui.ins.InsEntranceDialogUI();
  }

  protected override reactions(): Reactions {
    return {
      [CmdCode.InsInfo]: () => this.show(),
      [NotifyName.ItemsUpdate]: () => this.view.listIns.refresh(),
    };
  }

  onInitUI() {
    const { listIns, btnPrivilege } = this.view;
    btnPrivilege.visible = FnMgr.it.isShow(EFnId.Privilege);
    btnPrivilege.on('click', () => AppFacade.it.sendJumpByFnId(EFnId.Privilege));
    listIns.itemRender = InsItem;
    listIns.renderHandler = (cell: InsItem) => cell.update();
    this.show();
    UIUtil.addListArrow(listIns);
    TweenUtil.listFadeIn(this, listIns);
  }

  private show() {
    const { listIns } = this.view;
    listIns.array = InsRefMgr.it.getInsTypes().filter(({ openConfig }) => InsProxy.re.insOpen(openConfig));
    // On a tall screen they hang further apart.
    const free = stage.height - head - listIns.length * cardHeight;
    listIns.spaceY = Math.max(gaps.least, Math.min(gaps.most, Math.floor(free / listIns.length)));
  }
}
