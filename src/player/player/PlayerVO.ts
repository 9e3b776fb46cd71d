import { EAttrType } from '#frame/enums/EAttrType';
import { PersonalityRefMgr, type PlayerLevelRef } from '#frame/tables/PersonalityRefMgr';
import { MiscUtil } from '#frame/util/MiscUtil';
import { net } from '#protocol';

const defaults = () => ({
  playerId: 0,
  level: 0,
  vipLevel: 0,
  nickname: '',
  attrs: null as net.CmdPlayerAttrVO[] | null,
  gender: net.CmdGenderEnum.UNKNOWN,
  /** What he shows of himself: rows of `PersonalityRef`. */
  personality: null as net.CmdPersonalityVO | null,
  maxSpyCapacity: 1,
  isReceivePay: false,
  desc: '',
  createTime: 0,
  openServerTime: 0,
  lastOfflineTime: 0,
  loginDays: 0,
  /** Functions whose preview reward has been taken. */
  rewardPreviewIds: [] as number[],
  cumulativeChargeDailyVipExp: 0,
  /** The first change of the name costs nothing. */
  changeNameCount: 0,
  job: 1,
  guild: null as net.CmdPlayerGuildVO | null,
});

type Fields = ReturnType<typeof defaults>;

export interface PlayerVO extends Fields {}

/** Who plays. The record stays for the whole run; at logout its fields go back to what they were. Times are ms. */
// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: the constructor sets all fields
export class PlayerVO {
  constructor() {
    this.init();
  }

  init() {
    Object.assign(this, defaults());
  }

  clear() {
    this.init();
  }

  copy(source: object) {
    MiscUtil.mergeSrc(this, source);
  }

  getAttr(type: number): number {
    return this.attrs?.find(({ attrType }) => attrType === type)?.attrValue ?? 0;
  }

  getPower(): number {
    return this.getAttr(EAttrType.power);
  }

  isReceiveFn(fnId: number): boolean {
    return this.rewardPreviewIds.includes(fnId);
  }

  getPlayerLevelRef(): PlayerLevelRef | null {
    return PersonalityRefMgr.it.getPlayerLevelRef(this.level);
  }

  /** As the chat shows who has written. */
  toChatPlayer(): net.CmdChatPlayer {
    const { playerId, nickname, vipLevel, level, personality, gender } = this;
    return {
      playerId,
      playerName: nickname,
      vipLevel,
      level,
      personality: personality ?? { avatarRefId: 0, avatarFrameRefId: 0, title: 0 },
      serverId: 1,
      serverName: '',
      gender,
    };
  }
}

/** The player who is logged in. */
export const C_Player = new PlayerVO();
