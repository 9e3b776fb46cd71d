import { clock } from '#engine/clock';
import type { Node } from '#engine/Node';
import type { HtmlText } from '#engine/text/HtmlText';
import type { Label } from '#engine/text/Label';
import { tween } from '#engine/tween/Tween';
import { HtmlUtil } from '#frame/ui/HtmlUtil';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { SubMediator } from '#frame/window/SubMediator';
import { GuildProxy } from '#guild/guild/GuildProxy';
import { GuildRefMgr } from '#guild/guild/GuildRefMgr';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import type { net } from '#protocol';
import { GuildBuildBoxItem } from './GuildBuildBoxItem';
import { GuildBuildItem } from './GuildBuildItem';

const ruleId = 13002;
/** The line of the log that tells of a donation. */
const donation = 100;
/** Cards come one after the other from the corner, chests from above. */
const turn = 100;
const corner = { x: 600, y: 318 };
const cardWidth = 207;

/** The next ship on the slip: what all have given today, its chests, and the ways to help. */
export class GuildBuildSub extends SubMediator<mui.ui.guild.GuildBuildSubUI> {
  static readonly NAME = 'GuildBuildSub';

  private chests: GuildBuildBoxItem[] = [];
  private cards: GuildBuildItem[] = [];

  init() {
    this._atlasNames = ['single/bg/dct_03.png'];
    this.viewComponent = new mui.ui.guild.GuildBuildSubUI();
  }

  protected override reactions(): Reactions {
    return {
      [CmdCode.GuildConstructInfo]: () => {
        this.showCards();
        this.showChests();
      },
      // What he gives flies first.
      [CmdCode.GuildConstruct]: () => clock.once(300, this, this.onGiven),
      [CmdCode.GuildConstructBoxReward]: () => this.showChests(),
      [CmdCode.GuildChangeBaseInfoBc]: () => this.showChests(),
    };
  }

  onInitUI() {
    const { prog, listLog, imgTips } = this.view;
    imgTips.on('click', () => UIUtil.showRule(ruleId));
    listLog.renderHandler = (cell: Node, index) => showDonation(cell, listLog.getItem(index));
    const boxes = GuildRefMgr.it.getGuildBuildBoxRefs();
    this.chests = boxes.map((ref, index) => {
      const chest = prog.addChild(new GuildBuildBoxItem(ref));
      chest.position.set((prog.width * ref.targetDailyGuildExp) / this.full, -10);
      tween(chest, { y: 10 }, 100, { delay: turn * index });
      return chest;
    });
    void GuildProxy.re.sendGuildConstructInfo();
  }

  private get full(): number {
    return GuildRefMgr.it.getGuildBuildBoxRefs().at(-1)?.targetDailyGuildExp || 1;
  }

  private showCards() {
    if (!this.cards.length)
      this.cards = GuildRefMgr.it.getGuildBuildRefs().map((ref, index) => {
        const card = this.view.box.addChild(new GuildBuildItem(ref));
        card.position.set(corner.x, corner.y);
        card.scale.set(0);
        tween(card, { x: cardWidth * index, y: 0, scaleX: 1, scaleY: 1 }, 250, { delay: turn * index });
        return card;
      });
    for (const card of this.cards) card.updateItem();
  }

  /** He may have given in two ways at once, and what is left in his bag counts for all of them. */
  private onGiven() {
    for (const card of this.cards) card.updateBtn();
    this.showChests();
  }

  private showChests() {
    const { prog, lblDailyCapital, listLog, lblNone } = this.view;
    const info = GuildProxy.re.getGuildInfoVO();
    const build = GuildProxy.re.getGuildBuildInfo();
    if (!info || !build) return;
    const daily = info.dailyGuildExp;
    prog.value = Math.min(1, daily / this.full);
    lblDailyCapital.text = StrUtil.format(
      '本日船团经验:{0}/{1}',
      daily,
      info.getGuildLevelRef()?.dailyGuildExpLimit ?? 0,
    );
    for (const chest of this.chests) chest.updateItem(daily, build.boxRefIds);
    listLog.array = build.logs;
    lblNone.visible = !build.logs.length;
    UIUtil.addListArrow(listLog);
  }
}

function showDonation(cell: Node, { time, refId, nickName }: net.CmdGuildConstructLog) {
  const row = GuildRefMgr.it.getGuildBuildRef(refId);
  const gift = ItemFactory.it.key2Items(row?.reward)[0]?.count ?? 0;
  const template = GuildRefMgr.it.getGuildLogRef(donation)?.content ?? '';
  (cell.findNode('lblTime') as Label).text = TimeUtil.format(time);
  (cell.findNode('htmlDesc') as HtmlText).innerHTML = HtmlUtil.fill(
    template,
    nickName,
    row?.name ?? '',
    row?.guildExp ?? 0,
    gift,
  );
}
