import { ServerStateName } from '#frame/texts/captions';

export enum EServerState {
  WaitOpen = 0,
  Repair = 1,
  Good = 2,
  Full = 3,
  Close = 4,
  Test = 5,
}

/** A game server as the login check describes it. */
export interface ServerRecord {
  id: number;
  name: string;
  state: EServerState;
  /** 1 and 3 change how the state is drawn. */
  newStatus: number;
  /** Above 0: recommended. */
  commend: number;
  /** The group in the list; empty for none. */
  area: string;
  /** Server time in ms. */
  openTime: number;
  sort: number;
  /** JSON. */
  extend: string;
  address: string;
  port: number;
  /** What to say when it is not open. */
  warning: string;
}

/** How a server's state looks in lists. */
export interface ServerLook {
  name: string;
  color: string;
  skin: string;
  icon: string;
  showAni: boolean;
}

const look = (state: EServerState, color: string, picture: number, showAni = true): ServerLook => ({
  name: ServerStateName[state],
  color,
  skin: `ui/login/dl_04_0${picture}.png`,
  icon: '',
  showAni,
});

const looks = {
  repair: look(EServerState.Repair, '#4d4e4f', 4, false),
  full: look(EServerState.Full, '#f92828', 3),
  good: look(EServerState.Good, '#34aa00', 2),
  busy: look(EServerState.Test, '#ff7300', 1),
};

/** One server in the list, with the player's role there. */
export class ServerVO {
  /** The role's name, and so empty for a player who has none here. */
  playerId = '';
  playerName = '';
  level = 0;
  vipLevel = 0;
  /** The role's place among the player's roles. */
  sort = 0;
  readonly openTime: number;

  constructor(readonly data: ServerRecord) {
    this.openTime = data.openTime;
  }

  getId(): number {
    return this.data.id;
  }

  getName(): string {
    return this.data.name;
  }

  getState(): EServerState {
    return this.data.state;
  }

  isOpen(): boolean {
    return [EServerState.Good, EServerState.Full, EServerState.Test].includes(this.data.state);
  }

  getStateObj(): ServerLook {
    const { state, newStatus, commend } = this.data;
    if (state === EServerState.Repair) return looks.repair;
    if (state === EServerState.Full) return looks.full;
    if (newStatus === 3 || commend) return looks.good;
    if (newStatus === 1) return looks.busy;
    return state === EServerState.Good ? looks.good : looks.repair;
  }

  get extend(): string {
    return this.data.extend || '{}';
  }

  get extendJson(): Record<string, unknown> {
    return JSON.parse(this.extend);
  }
}
