import type { Node } from '#engine/Node';
import type { NotificationBodies } from '#mvc/bodies';
import type { EFnId } from './enums/EFnId';
import type { JumpDataOf } from './JumpData';
import { SysLog } from './log/loggers';
import type { WindowArgs, WindowName } from './window/WindowArgs';

/**
 * What the frame and the connection ask of the features above them, which they may not import. A feature puts its own
 * implementation here by `provide`; until then each answers as if there were nothing to tell.
 */
export const services = {
  /** Floating tips on the top layer. */
  tips: {
    showTextTips(text: string, _repeat = true, _html = false, _second = false) {
      SysLog.info('tip:', text);
    },
    showRewardTips(_item: TipItem) {},
    showRewardTipss(_items: readonly TipItem[]) {},
    showPvpOccupyTips(_who: string, _target: string, _text: string, _own = true) {},
    showPvpKillTips(_player: TipPlayer, _count: number, _own = true) {},
    /** Rolls from the old power to the new one. */
    showPowerTips(_powers: [before: number, now: number]) {},
    /** Takes it away for now; what nobody has read yet comes again. */
    holdPower() {},
  },

  /** The platform kit behind the client: native shell, mini-game host, web channel. */
  kit: {
    copy(_text: string) {},
    exitGame(_done: () => void) {},
    submitData(_record: Record<string, unknown>) {},
    /** Of the kit's account; null without one. */
    wxOpenId: (): string | null => null,
  },

  /** The launch query and the game configuration. */
  config: {
    productCode: (): string => '',
    /** Settings of this channel; nothing before the configuration is there. */
    extConfig: (): Record<string, string> | undefined => undefined,
    /** Tables under test lie beside the real ones under other names. */
    testRefUrl: (path: string): string => path,
    delTestRefUrl: (path: string): string => path,
  },

  /** Who is about to play, and where. */
  login: {
    curServer: (): ServerInfo | null => null,
    /** Advice on healthy playing, above everything, while a host's start takes its time. */
    showHostSplash() {},
    /** The part of the game server's login record that accounts and configuration know. */
    clientFields: (): Record<string, unknown> => ({}),
  },

  /** The client event log. */
  events: {
    sendClientEvent(_type: string, _data: unknown = null, _status: EventStatus = 1) {},
    generateSessionId: (): string => '',
    getSessionId: (): string => '',
    setOpenFlag(_flag: number) {},
  },

  /** Click records: which tap led to which request and window. */
  behaviour: {
    getOperationId: (_cmdCode: string): string | null => null,
    removeCode(_cmdCode: string) {},
    bindView(_view: string, _operationId: string) {},
    removeView(_view: string) {},
    sendResult(_kind: string, _view: string, _viewId: number, _viewList: string, _ms: number) {},
    /** The operation of the tap on this node, made when there is none. */
    operationOf: (_node: Node): string | null => null,
  },

  /** The player who is logged in. */
  player: {
    playerId: (): number => 0,
    /** Server time in ms; 0 without a player. */
    createTime: (): number => 0,
    lastOfflineTime: (): number => 0,
    /** Takes the player's record from the game server's login reply. */
    login(_player: object) {},
    /** What the platform kit is told of him; `kind` says why. */
    report: (_kind: number): Record<string, unknown> => ({}),
    setOpenFunctions(_ids: number[]) {},
  },

  functions: {
    nameOf: (_fnId: number): string => '',
    isUse: (_fnId: number, _tip = false): boolean => true,
  },

  redPoints: {
    /** From entering the game to the logout. */
    start() {},
    setNode(_node: Node, _path: string) {},
    removeNode(_path: string) {},
    isShowByNode: (_node: Node): boolean => false,
    /** The path of a function with all that stands above it. */
    prePath: (fnId: number): string => `RP_${fnId}`,
  },

  /** Targets that the tutorial points at. */
  guide: {
    start() {},
    /** A control, or how to find it when it is needed. */
    set(_id: string, _target: Node | (() => Node | null | undefined), _notify = false) {},
    remove(_id: string, _notify = true) {},
    removeList(_ids: string[]) {},
    sendEvent(_ids: string | string[] | null, _shown: boolean) {},
  },

  /** The map on the screen. */
  map: {
    showNpcMonsterLayer(_shown: boolean) {},
  },

  /** Fights in places of their own. */
  instances: {
    /** What an instance is opened with. */
    argument: (_insId: number, _level: number): NotificationBodies['MapInsOpen'] | null => null,
  },

  /** Item records and names. */
  items: {
    nameOf: (_refId: number): string => '',
    countOf: (_refId: number): number => 0,
    openGoodsTip(_tip: JumpDataOf<EFnId.GoodsTip>) {},
    openCompound(_tip: JumpDataOf<EFnId.GoodsTip>) {},
  },

  /** Dialogs that wait for each other, and for the main screen. */
  popUps: {
    /** One that is not due any more when its turn comes does not show. */
    add<N extends WindowName>(_window: N, _data: WindowArgs[N], _isDue?: () => boolean) {},
    /** Whether the player can take part in that event of the week. */
    isForPlayer: (_eventId: number): boolean => true,
    /** He fights, or the tutorial leads him: not the moment for a dialog. */
    isPlayerBusy: (): boolean => false,
  },
};

type Services = typeof services;

/** Says how some of a service's questions are answered from now on; several features may share one service. */
export function provide<S extends keyof Services>(service: S, answers: Partial<Services[S]>) {
  Object.assign(services[service], answers);
}

/** What a floating tip needs of something that was gained. */
export interface TipItem {
  getIcon(): string;
  getBriefCount(): string;
}

/** What a banner needs of a player's record. */
export interface TipPlayer {
  name: string;
  personality?: { avatarRefId: number; avatarFrameRefId: number } | null;
}

/** 1 success, 2 failed, 3 unknown. */
export type EventStatus = 1 | 2 | 3;

export interface ServerInfo {
  id: number;
  name: string;
  address: string;
  port: number;
}
