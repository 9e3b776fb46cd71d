import { host } from '#engine/host';

/** Constants that the whole client shares. World and battle times are agreed with the server: never tune them alone. */
export const ClientVerName = '1.9.0';
export let ClientVerCode = '13000';

// ---- the host, read by `readHost` once at start

export let onMTMiniGame = false;
export let onRYMiniGame = false;
export let isMiniGame = false;
/** The native app shell's runtime object. */
export let conch: object | null = null;
export let isNative = false;
export let iosNative = false;

// ---- time in ms

export const Second = 1000;
export const Minute = 60 * Second;
export const Hour = 60 * Minute;
export const Day = 24 * Hour;

// ---- the world; lengths in map pixels

export const CellPixel = 32;
/** One cell of the area-of-interest grid; smaller on weak hosts, as the scene tick is slower there. */
export let AoiWidth = 48 * CellPixel;
export let AoiHeight = 64 * CellPixel;
export let SceneTick = 50;
/** Queued hits go to the server this often. */
export const PushDmgTick = 25;
/** An actor counts as fighting this long after its last fight. */
export const OutOfFight = 5 * Second;
export const SafeRecHpInterval = 250;
export const DefaultSeekInterval = 500;
/** After it has decided to return home, an actor does not ask again for this time. */
export const CheckInterval = 500;
export const CheckReturnKey = 'lastCheckTime';
export const WanderInterval = 2 * Second;
export const ChaseInterval = 3 * Second;
export const BossChaseInterval = Second;
export const LootCasting = 800;
export const LootDis = 2 * CellPixel;
/** In cells. */
export const FenceRadius = 20;

// ---- animations that the skeleton files contain

export const animAtk = 'attack';
export const damaged = 'damaged';
export const animDead = 'dead';
export const animIdle = 'idle';
export const animMove = 'move';
export const animSkill = 'skill1';
export const animSuperSkill = 'skill2';
export const openBox = '1baoxiang';
export const felled = '2kanshu';
export const mining = '3wakuang';
export const animSit = 'zuoqi';

// ---- directions: angles with y pointing up

export const DIR_RIGHT = 0;
export const DIR_RIGHT_UP = Math.PI / 4;
export const DIR_UP = Math.PI / 2;
export const DIR_LEFT_UP = (3 * Math.PI) / 4;
export const DIR_LEFT = Math.PI;
export const DIR_LEFT_DOWN = (-3 * Math.PI) / 4;
export const DIR_DOWN = -Math.PI / 2;
export const DIR_RIGHT_DOWN = -Math.PI / 4;

/** Reads page globals and device into the flags above. What the page sets later has no effect. */
export function readHost() {
  const { globals } = host;
  ClientVerCode = globals.clientVerCode ? String(globals.clientVerCode) : '13000';
  onMTMiniGame = globals.MTMiniGame === 1;
  onRYMiniGame = globals.RYMiniGame === 1;
  isMiniGame = onMTMiniGame || onRYMiniGame || host.miniGame !== '';
  conch = host.native ? ((globals.conch as object) ?? {}) : null;
  isNative = conch !== null;
  iosNative = isNative && host.ios;
  AoiWidth = (iosNative ? 32 : 48) * CellPixel;
  AoiHeight = (iosNative ? 48 : 64) * CellPixel;
  SceneTick = iosNative ? 75 : 50;
}

readHost();
