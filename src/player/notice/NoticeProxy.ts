import { clock } from '#engine/clock';
import { escapeMarkup } from '#engine/text/markup';
import { AppFacade } from '#frame/AppFacade';
import { BaseProxy } from '#frame/BaseProxy';
import { ELayerType } from '#frame/enums/client';
import { ELangServerType, LangMgr, tranS } from '#frame/lang/LangMgr';
import { NotifyName } from '#frame/names/NotifyName';
import { Lang } from '#frame/texts/Lang';
import { UIUtil } from '#frame/ui/UIUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { ExpireTimerProxy } from '#frame/values/ExpireTimerProxy';
import { LayerMgr } from '#frame/window/LayerMgr';
import { LoginProxy } from '#login/account/LoginProxy';
import { ServersVO } from '#login/account/ServersVO';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { Http } from '#net/Http';
import { NetMgr } from '#net/NetMgr';
import type { net } from '#protocol';
import { Surprises } from '../popup/Surprises';
import { AccountRecords } from './AccountRecords';
import { ENOTICE_TYPE } from './ENOTICE_TYPE';
import { NoticeVO } from './NoticeVO';

export interface NoticeReply {
  noticeList?: (Partial<NoticeVO> & { type: ENOTICE_TYPE })[];
}

/** The node that rolls them over the screen. */
export const bannerName = 'noticeRoll';
const askInterval = 3000;
const isRolling = (type: ENOTICE_TYPE) => type === ENOTICE_TYPE.ROLL_SYSTEM || type === ENOTICE_TYPE.ROLL_CUSTOM;
const today = () => TimeUtil.formatTimeHourly(clock.date());

/**
 * What the operators tell: one notice of each type, and the queue of those that roll over the screen. Decides which
 * notices open by themselves; what a player wants in this is kept for his account.
 */
export class NoticeProxy extends BaseProxy {
  static readonly NAME = 'NoticeProxy';

  private readonly notices = new Map<ENOTICE_TYPE, NoticeVO>();
  /** The first one is on the screen. */
  private rollNotices: NoticeVO[] = [];
  /** When the system's notice rolls again, in ms of server time. */
  private nextRoll = 0;
  private readonly autoRecords = new AccountRecords<boolean>('notice_auto_records');
  private readonly openRecords = new AccountRecords<number>('notice_open_records');

  static get re(): NoticeProxy {
    return proxyOf(this);
  }

  override onRegister() {
    NetMgr.it.on(CmdCode.PlayerNoticeNewBc, this, ({ languageCode }) => {
      if (languageCode !== LangMgr.it.langKey) return;
      this.sendHttpNotice(ENOTICE_TYPE.ROLL_SYSTEM);
      this.sendNotification(CmdCode.PlayerNoticeNewBc, undefined);
    });
    AppFacade.dsp.on(NotifyName.LoginNotice, this, this.onLoginNotice);
  }

  /** Nothing of it rolls over the login screen. */
  clear() {
    this.notices.clear();
    this.rollNotices = [];
    clock.clear(this, this.askForBanner);
    this.banner?.destroy();
  }

  // ---- notices by type

  updateNotices(reply: NoticeReply | null | undefined) {
    for (const entry of reply?.noticeList ?? []) {
      const notice = this.notices.get(entry.type) ?? new NoticeVO();
      this.notices.set(entry.type, notice.setData(entry));
    }
  }

  getNoticeVO(type: ENOTICE_TYPE): NoticeVO | null {
    const notice = this.notices.get(type);
    return notice?.isOpen() ? notice : null;
  }

  /** At the player's wish. False when there is none of exactly this type. */
  openNotice(type: ENOTICE_TYPE): boolean {
    const notice = LoginProxy.re.gameConfig?.audit ? null : this.getNoticeVO(type);
    if (notice) this.sendNotification(NotifyName.NoticeOpen, notice);
    else if (type === ENOTICE_TYPE.LOGIN) this.openNotice(ENOTICE_TYPE.GROUP_CHANNEL);
    else UIUtil.showTips(Lang.a6);
    return !!notice;
  }

  /** Asks for the latest, and shows it if it may open by itself. */
  async sendHttpNotice(type: ENOTICE_TYPE, tipWhenEmpty = false): Promise<void> {
    const server = ServersVO.curServer;
    const config = LoginProxy.re.gameConfig;
    if (!server || server.getId() === -1 || !config) return;
    const reply = await Http.post<NoticeReply>(config.noticeUrl, {
      type,
      groupName: config.partitionKey,
      productCode: '', // filled in on the way; the service wants it in this place
      lan: LangMgr.it.langKey,
      ...(type !== ENOTICE_TYPE.GAME && { channelName: config.channelPackCode }),
      ...(type !== ENOTICE_TYPE.LOGIN && { serverId: server.getId() }),
    });
    if (!reply?.noticeList?.length && tipWhenEmpty) return UIUtil.showTips(Lang.a6);
    this.updateNotices(reply);
    const notice = this.getNoticeVO(type);
    if (!notice) this.sendNotification(NotifyName.NoticeNull, type);
    else if (isRolling(type) || !this.notAutoOpen) this.sendNotification(NotifyName.NoticeOpen, notice);
  }

  /** New players have other things to read. */
  private onLoginNotice([noticeData]: [NoticeReply | undefined, number]) {
    this.updateNotices(noticeData);
    const notice = this.getNoticeVO(ENOTICE_TYPE.LOGIN) ?? this.getNoticeVO(ENOTICE_TYPE.GROUP_CHANNEL);
    if (!notice || LoginProxy.re.isEmptyPlayer()) return;
    if (!this.isTodayOpened() || !this.notAutoOpen) this.sendNotification(NotifyName.NoticeOpen, notice);
  }

  // ---- what the account's player has seen and wants

  get notAutoOpen(): boolean {
    return this.autoRecords.get() ?? true;
  }

  set notAutoOpen(value: boolean) {
    this.autoRecords.set(value);
  }

  setOpenTime() {
    this.openRecords.set(today());
  }

  isTodayOpened(): boolean {
    return this.openRecords.get() === today();
  }

  // ---- notices that roll over the screen

  /** What players wrote, or are called, must not become markup. */
  addChatRollNotice({ i18nMsg }: Pick<net.CmdChatVO, 'i18nMsg'>) {
    if (!i18nMsg) return;
    const { refId, content, params } = i18nMsg;
    const text = { refId, content: asPlainText(content ?? ''), params: params?.map(asPlainText) };
    this.addCustomRollNotice(tranS(text, ELangServerType.GameServerMsg), refId);
  }

  addCustomRollNotice(content: string, idOfRef?: number) {
    this.addRollNotice(new NoticeVO().setData({ type: ENOTICE_TYPE.ROLL_CUSTOM, content, idOfRef }));
  }

  /** One without a text would stand in the way of all others. */
  addRollNotice(notice: NoticeVO) {
    if (!notice.isOpen() || !notice.getRollContent()) return;
    if (notice.type === ENOTICE_TYPE.ROLL_SYSTEM)
      ExpireTimerProxy.re.removeByName(this.nextRoll, NotifyName.NoticeOpen);
    this.rollNotices.push(notice);
    this.askForBanner();
    clock.loop(askInterval, this, this.askForBanner);
  }

  getRollNoticeList(): readonly NoticeVO[] {
    return this.rollNotices;
  }

  /** The first one has crossed the screen. */
  removeRollNotice(notice: NoticeVO) {
    if (--notice.rollTimes > 0) return;
    this.rollNotices.shift();
    if (notice.type === ENOTICE_TYPE.ROLL_SYSTEM && !this.rollNotices.includes(notice)) this.rollAgainLater();
  }

  private rollAgainLater() {
    const body = this.getNoticeVO(ENOTICE_TYPE.ROLL_SYSTEM);
    if (!body) return;
    this.nextRoll = TimeUtil.serverTime + body.intervalSecond * TimeUtil.oneSecondMs;
    ExpireTimerProxy.re.add(this.nextRoll, { name: NotifyName.NoticeOpen, body });
  }

  private get banner() {
    return LayerMgr.it.getLayer(ELayerType.Top)?.getNodeByName(bannerName);
  }

  private askForBanner() {
    if (this.rollNotices.length && !this.banner && !Surprises.it.holdUp('event'))
      this.sendNotification(NotifyName.NoticeRoll);
  }
}

const braces: Record<string, string> = { '{': '&#123;', '}': '&#125;' };
const asPlainText = (text: string) => escapeMarkup(text).replace(/[{}]/g, brace => braces[brace]);
