import type { List } from '#engine/controls/List';
import { TweenUtil } from '#frame/animation/TweenUtil';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { NotifyName } from '#frame/names/NotifyName';
import { UIUtil } from '#frame/ui/UIUtil';
import { SubMediator } from '#frame/window/SubMediator';
import { GuildProxy } from '#guild/guild/GuildProxy';
import { GuildRefMgr } from '#guild/guild/GuildRefMgr';
import { ItemFactory } from '#items/item/ItemFactory';
import { ItemProxy } from '#items/item/ItemProxy';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { celebrate, prepare } from '../common/celebrate';
import { GuildSkillItem } from './GuildSkillItem';

const { GuildContribute } = EItemRefId;

/** What members learn for what they have given. */
export class GuildSkillSub extends SubMediator<mui.ui.guild.GuildSkillUI> {
  static readonly NAME = 'GuildSkillSub';

  init() {
    this.viewComponent = new mui.ui.guild.GuildSkillUI();
  }

  private get list(): List {
    return this.view.list;
  }

  protected override reactions(): Reactions {
    const update = () => {
      for (const cell of this.list.cells) if (cell instanceof GuildSkillItem) cell.updateBtn();
      this.showHead();
    };
    return {
      [CmdCode.GuildSkillList]: () => {
        this.list.updateArray(GuildRefMgr.it.getGuildSkillRefs());
        UIUtil.addListArrow(this.list);
        this.showHead();
      },
      [CmdCode.GuildSkillLevelUp]: refId => {
        update();
        this.celebrate(refId);
      },
      [CmdCode.GuildChangeBaseInfoBc]: update,
      [NotifyName.ItemRefresh]: ({ refId }) => refId === GuildContribute && update(),
    };
  }

  onInitUI() {
    prepare(this.mediatorName, 'skill');
    const { list } = this;
    list.itemRender = GuildSkillItem;
    list.renderHandler = (cell: GuildSkillItem, index) => cell.updateItem(list.getItem(index));
    void GuildProxy.re.sendGuildSkillList();
  }

  override byTabChanged(_index: number) {
    TweenUtil.listFadeIn(this, this.list);
  }

  private celebrate(refId: number) {
    const cell = this.list.cells.find(cell => cell instanceof GuildSkillItem && cell.teaches(refId));
    if (!(cell instanceof GuildSkillItem)) return;
    const { imgSkill } = cell;
    celebrate(imgSkill, 'skill', imgSkill.width / 2, imgSkill.height / 2, 0.45);
  }

  private showHead() {
    const { imgContribute, lblContribute, lblGuildLv } = this.view;
    imgContribute.skin = ItemFactory.it.refId2Item(GuildContribute)?.getIcon() ?? '';
    lblContribute.text = ItemProxy.re.getCount(GuildContribute);
    lblGuildLv.text = GuildProxy.re.getGuildInfoVO()?.level ?? 0;
  }

  override onClose() {
    TweenUtil.clearListFadeIn(this);
  }
}
