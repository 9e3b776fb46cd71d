import { random, randomInt, randomOf } from '#engine/random';
import { CmdCode } from '#net/CmdCode';
import type { Field, Layout } from '#net/codec/Layout';
import { CmdProto, net } from '#protocol';
import { plannedActivities } from '../../backend/activity/activities';
import { regrowth } from '../../backend/items/regrowth';
import { MemoryStore } from '../../backend/store/MemoryStore';
import { readEnvelopeBody, TestGame, TestPlayer, unpacked } from '../../backend/testing';
import { allTables } from '../../content/tables/all';
import { aims } from './aims';
import { type Counts, Guest, subjectOf, type Values } from './Guest';

const tables = Object.entries(allTables() as Record<string, Values[]>).filter(([, rows]) => rows?.length > 0);
const hour = 3_600_000;

const oddNumbers = [-1, 0, 2, 99, 1e4, 2 ** 31 - 1, -(2 ** 31), 2 ** 53 - 1, 1 - 2 ** 53, 0.5, Number.NaN, 1 / 0];
const oddTexts = [
  '',
  ' ',
  '-1',
  '__proto__',
  'constructor',
  '<b onclick=alert(1)>x</b>',
  '{0}',
  '\u202e\u0000\ud800',
].concat(['1_101_-5', '1_0.5#2_0.5', '1_101_1e9', '../1', 'ORANGE', '😀'.repeat(3000)]);

/** Commands that give requests something to work with, each with some arguments. */
const favours: readonly (readonly [command: string, ...words: (string | number)[]])[] = [
  ['level', 1, 12, 35, 60],
  ['openAllFunc', ''],
  ['crew', 3, 5],
  ['generalMax', '', 20],
  ['addEquip', ''],
  ['task', 0, 1, 2, 3, 4, 5, 6],
  ['doVoyage', ''],
  ['tower', 9, 30],
  ['arena', 1500, 4000],
  ['friends', 5, 25],
  ['letters', 1, 9],
  ['askLetter', ''],
  ['passPoints', 5],
  ['applicants', 4],
  ['privilege', ''],
  ['freePacks', 5],
  ['answer', ''],
  ['capsules', 1, 150],
  ['lightSky', ''],
  ['guildGather', ''],
  ['guildApply', 2],
  ['guildRole', 1, 2, 3],
  ['guildExp', 900],
  ['guildBuy', 4],
  ['guildBoss', 1, 'start', 0.01],
  ['siege', 'open', 0.01],
  ['limitedGift', 1, 2, 3],
  ['teamJoin', '', 'mates'],
  ['teamApply', 1, 3],
  ['teamLead', '', 'back'],
  ['teamKick', ''],
  ['teamExp', 900],
  ['teamFight', ''],
  ['camps', 'open', 'found', 'decline', 'end'],
  ['addMail', '1_101_5', '1_105_1#1_101_2'],
];

/** These are meant for two. */
const shared: Record<string, string> = {
  ...{ FriendApply: 'friends', FriendApplyOpera: 'friends', FriendOpera: 'friends', FriendSendGift: 'friends' },
  ...{ SendChat: 'chat', CollectWordSendChip: 'chat', CollectWordAsk: 'chat' },
  ...{ GuildKickMember: 'mailbox', GuildProcessApply: 'mailbox' },
};
/** What belongs to a team is everybody's in it: a level makes all heroes stronger, a week pays all by mail. */
const ofTeams = ['team', 'teamTower', 'player', 'crew', 'mailbox'];
const isShared = (name: string, part: string) =>
  shared[name] === part || (name.startsWith('Team') && ofTeams.includes(part));
/** Nobody may send these, or the monkey sends them in its own way. */
const leftOut = ['GmCommand', 'PlayerLogin', 'PlayerReg', 'PlayerReconnect'];

/** Requests and favours of one subject alone, as in `ONLY=Team`. */
const only = new RegExp(process.env.ONLY ?? '', 'i');
const usual = favours.slice(0, 4);
const offered = process.env.ONLY ? [...usual, ...favours.filter(([command]) => only.test(command))] : favours;

/** A store that tells which features' books have changed. */
class Books extends MemoryStore {
  private readonly before = new Map<string, string>();

  override write(key: string, text: string) {
    if (!this.before.has(key)) this.before.set(key, this.read(key) ?? '{}');
    super.write(key, text);
  }

  /** By player, since it was asked last. A book that has just been opened is no change. */
  changes(): Map<number, string[]> {
    const entries = [...this.before].filter(([key]) => key.startsWith('players/'));
    this.before.clear();
    return new Map(
      entries.map(([key, text]) => {
        const [old, now] = [text, this.read(key)!].map(each => JSON.parse(each) as Values);
        const isChanged = (part: string) => part in old && JSON.stringify(old[part]) !== JSON.stringify(now[part]);
        return [Number(key.slice(8)), Object.keys(now).filter(isChanged)];
      }),
    );
  }
}

/**
 * Some players who send whatever a hostile client could: all requests in any order, with fields that fit, nearly fit or
 * are absurd, over lines that break, while days pass. `fault` is told what must never happen.
 */
export class Monkey {
  /** How often each request was carried out. */
  static readonly accepted = new Map<string, number>();
  private readonly books = new Books();
  private readonly game: TestGame;
  private readonly guests: Guest[];
  private readonly requests: { name: string; code: string }[];
  /** What was accepted of late, by request. */
  private readonly worked = new Map<string, Values>();
  private products: Values[] = [];
  private deeds: string[] = [];

  constructor(
    accounts: ReadonlyMap<string, string>,
    openIds: readonly string[],
    private readonly tell: (fault: string, deeds: string) => void,
  ) {
    for (const [key, text] of accounts) this.books.write(key, text);
    this.game = new TestGame({ store: this.books, random });
    this.guests = openIds.map((id, place) => new Guest(`guest ${place}`, id, place === 2 ? 2 : 1, `<secret ${place}>`));
    const { handlers, guestHandlers } = this.game.backend.world.registry;
    this.requests = Object.entries(CmdCode).flatMap(([name, code]) => {
      const isAnswered = handlers.has(code) || guestHandlers.has(code);
      return isAnswered && !leftOut.includes(name) && only.test(name) ? { name, code } : [];
    });
  }

  private fault(what: string) {
    this.tell(what, this.deeds.slice(-3).join(' | '));
  }

  async run(steps: number) {
    this.products = (await this.game.post('/pay/products')).map(({ id, payType, payConfig }: Values) => {
      const { price } = JSON.parse(String(payConfig));
      return { productId: id, payType, payAmount: String(price), buyNum: 1 };
    });
    const endTime = this.game.backend.world.now() + 60 * 24 * hour;
    for (const { id: activityId, type: activityType } of plannedActivities())
      this.game.backend.command('activity', { activityId, activityType, endTime, closeTime: endTime });
    for (const guest of this.guests) {
      await this.enter(guest);
      this.enrich(guest);
      this.favour(guest, 'addMail', guest.secret);
      const append = { key: 'own', value: guest.secret };
      guest.player.ask(CmdCode.PlayerAppendInfoSave, { append });
    }
    for (let step = 0; step < steps; step++) await this.act(randomOf(this.guests));
    for (const guest of this.guests) this.compare(guest);
  }

  private async act(guest: Guest) {
    const luck = random();
    if (luck < 0.02) this.skip(randomOf([0.01, 0.2, 1, 9, 14, 24, 80]));
    else if (luck < 0.03) await this.enter(guest);
    else if (luck < 0.06) await this.reconnect(guest);
    else if (luck < 0.12) {
      if (random() < 0.1) return this.enrich(guest);
      const [command, ...words] = randomOf(offered);
      this.favour(guest, command, String(randomOf(words)));
    } else this.ask(guest, this.choose());
    if (guest.player.isCutOff) await this.reconnect(guest);
  }

  // ---- coming and going

  private async enter(guest: Guest) {
    this.deeds.push(`${guest.name} logs in`);
    const { openId, serverId } = guest;
    const { serverSign: sign, loginCheckTime } = await this.game.post('/login/check', { openId });
    const clientVO = { serverId, openId, sign, loginCheckTime } as net.CmdClientVO;
    const player = new TestPlayer(this.game.backend);
    const { player: role } = player.ask(CmdCode.PlayerLogin, { clientVO });
    if (!role) {
      player.ask(CmdCode.PlayerReg, { clientVO, nickname: '', gender: 1, avatarRefId: 0 });
      // Most have come far: behind closed doors there is little to break.
      if (random() < 0.8) for (const command of ['level 60', 'openAllFunc']) player.ask(CmdCode.GmCommand, gm(command));
    }
    player.ask(CmdCode.PlayerAllData, { cmdCode: [], last: true });
    player.pushes.length = 0;
    const { item } = player.ask(CmdCode.ItemList);
    guest.bag = Object.fromEntries(item.map(({ refId, count }) => [refId, count]));
    player.ask(CmdCode.TaskInfoList);
    guest.move(player);
    this.check('login');
  }

  /** The line breaks; he goes on where he had read to. */
  private async reconnect(guest: Guest) {
    this.deeds.push(`${guest.name} loses his line`);
    guest.listen();
    guest.player.line.closed();
    this.game.pass(random() < 0.3 ? randomInt(0, 60_000) : 0);
    const player = new TestPlayer(this.game.backend);
    const { result, messages } = player.reconnect(guest.player);
    if (!result) return this.enter(guest);
    for (const message of messages) player.read(message);
    guest.move(player);
    this.check('reconnect');
  }

  private skip(hours: number) {
    this.deeds.push(`${hours} hours pass`);
    this.game.skip(hours * hour);
    this.check('time');
    for (const guest of this.guests) guest.listen();
  }

  private favour(guest: Guest, command: string, arg: string) {
    this.deeds.push(`${guest.name} is helped: ${command} ${arg.slice(0, 50)}`);
    guest.player.refusal(CmdCode.GmCommand, { command, arg });
    this.check(command);
    guest.listen();
  }

  private enrich(guest: Guest) {
    const goods = tables.find(([name]) => name === 'ItemRef')![1].filter(() => random() < 0.5);
    this.favour(guest, 'addItem', goods.map(({ refId }) => `1_${refId}_${randomInt(1, 9) ** 4}`).join('#'));
  }

  // ---- requests

  /** Those that have not been accepted yet are tried more often. */
  private choose() {
    if (random() < 0.05) return order;
    const untried = this.requests.filter(({ name }) => !this.worked.has(name));
    return randomOf(untried.length && random() < 0.6 ? untried : this.requests);
  }

  private ask(guest: Guest, { name, code }: { name: string; code: string }) {
    const { layout } = CmdProto[code]!.request!;
    const fields =
      (random() < 0.4 && this.aimOf(name, guest)) ||
      (random() < 0.3 && this.worked.get(name)) ||
      this.fieldsOf(layout, name, guest);
    this.deeds.push(`${guest.name} ${name} ${JSON.stringify(fields).slice(0, 300)}`);
    const frame = this.frameOf(guest, code, fields, random() < 0.03);
    let gains = this.send(guest, name, frame);
    if (gains) this.worked.set(name, fields);
    Monkey.accepted.set(name, (Monkey.accepted.get(name) ?? 0) + (gains ? 1 : 0));
    if (random() < 0.1) this.repeat(guest, name, frame);
    if (gains && name === order.name) this.ask(guest, payment);
    // What gives and takes nothing must come to an end.
    for (let count = 0; gains && isGift(gains); count++) {
      if (count > 50) return this.fault(`${name} gives for ever`);
      gains = this.send(guest, name, this.frameOf(guest, code, fields));
    }
  }

  private aimOf(name: string, { player }: Guest): Values | undefined {
    const ids = this.guests.map(each => each.player.playerId);
    const others = ids.filter(each => each !== player.playerId);
    return aims[name as keyof typeof aims]?.({ world: this.game.backend.world, id: player.playerId, others });
  }

  /** Made of one record: of one that he was told, of a table that belongs to it, or of a product. */
  private fieldsOf(layout: Layout, name: string, guest: Guest): Values {
    const word = subjectOf(name);
    const own = tables.filter(([table]) => table.startsWith(word));
    const [main] = tables.filter(
      ([table]) => table === `${word}Ref` || table === `${name.replace(/[A-Z][a-z]+$/, '')}Ref`,
    );
    const isOrder = layout.fields.some(field => field.name === 'payType');
    const luck = random();
    const isInActivity = layout.fields.some(({ name }) => /^activity(Ref)?Id$/.test(name));
    const record =
      (isInActivity && luck < 0.8 && rowFor(name)) ||
      (isOrder && luck < 0.6 && randomOf(this.products)) ||
      (luck < 0.3 && main && randomOf(main[1])) ||
      (luck < 0.6 && own.length && randomOf(randomOf(own)[1])) ||
      (luck < 0.95 ? guest : randomOf(this.guests)).recordFor(layout, word) ||
      {};
    return Object.fromEntries(
      layout.fields.flatMap(field => {
        const { type, required, repeated } = field;
        if (!required && !repeated && random() < 0.4) return [];
        const one = () => (type ? this.fieldsOf(type.layout, name, guest) : this.valueOf(field, record, word, guest));
        return [[field.name, repeated ? Array.from({ length: randomOf([0, 1, 1, 2, 5]) }, one) : one()]];
      }),
    );
  }

  private valueOf({ name, kind, fallback }: Field, record: Values, word: string, guest: Guest): unknown {
    if (kind === 'bytes') return new Uint8Array(3);
    const isApt = random() < 0.9;
    // First data are asked for by the codes of their requests, and nothing keeps others from being asked for.
    if (name === 'cmdCode' && isApt) return Number(randomOf([...this.game.backend.world.registry.handlers.keys()]));
    if (name === 'gameOrderId' && isApt) return guest.recordFor(orderLayout, 'Game')?.gameOrderId ?? '1';
    if (kind === 'bool') return name !== 'last' && random() < 0.5; // after the last of the first data he has entered
    const isText = kind === 'string';
    const fits = (value: unknown) => isText || kind === 'double' || Number.isSafeInteger(value);
    if (random() < 0.08) return randomOf<unknown>(isText ? oddTexts : oddNumbers.filter(fits));
    if (/^(target)?(player)?id$/i.test(name) && random() < 0.5) return randomOf(this.guests).player.playerId;
    // A list of "equipIds" or "generals" holds what records call "equipId" and "generalId".
    const single = name.replace(/(Id)?s$/, 'Id');
    const hero = /^general/.test(name) && random() < 0.7 ? guest.recordFor(heroLayout, 'General') : undefined;
    const isId = /id$/i.test(single);
    const known = [hero?.generalId, record[name], record[single]].find(each => each && typeof each !== 'object');
    const own = record.refId ?? record.insId ?? record.id;
    const id = () => (random() < 0.5 ? (own ?? this.idOf(single, word)) : (this.idOf(single, word) ?? own));
    const told = known ?? (isId ? id() : fallback || undefined);
    if (isText) return String(told ?? '1');
    if (/count|num/i.test(name) && random() < 0.8) return randomOf([1, 1, 2, 10]);
    return fits(Number(told)) ? Number(told) + (random() < 0.04 ? 1 : 0) : randomInt(0, 9);
  }

  /** "slotRefId" of a request about gems is a row of `GemSlotRef`, "npcId" one of `NpcRef`. */
  private idOf(name: string, word: string): unknown {
    const kind = /^(\w+?)(Ref)?Id$/.exec(name)?.[1] ?? '';
    const subject = kind && kind[0].toUpperCase() + kind.slice(1);
    const wanted = [`${word}${subject}Ref`, subject === 'Item' ? `${word}Ref` : '', `${subject}Ref`];
    const rows = wanted.flatMap(each => tables.find(([table]) => table === each)?.[1] ?? []);
    const row = rows.length ? randomOf(rows) : {};
    return row.refId ?? row.id;
  }

  private frameOf(guest: Guest, code: string, fields: Values, isCut = false): Uint8Array {
    const whole = CmdProto[code]!.request!.encode(fields).finish();
    const data = isCut ? whole.subarray(0, randomInt(0, whole.length)) : whole;
    const clientIndex = ++guest.index;
    return net.ClientCmdData.encode({ messageId: Number(code), clientIndex, clientTime: 1, data }).finish();
  }

  // ---- what must always be

  /** Returns what he has won or lost, or null for a refusal. */
  private send(guest: Guest, name: string, frame: Uint8Array): Counts | null {
    const { player, index } = guest;
    const had = { ...guest.bag };
    player.line.receive(frame);
    const answers = player.envelopes.filter(({ clientIndex }) => clientIndex === index);
    if (answers.length !== 1) this.fault(`${name} got ${answers.length} answers`);
    const isDone = !!answers[0]?.result && !isEmptyHanded(answers[0]);
    this.check(name, guest, isDone);
    if (answers[0] && this.isTelling(guest, answers[0])) this.fault(`${name} tells a secret`);
    guest.listen();
    const ids = Object.keys({ ...had, ...guest.bag }).map(Number);
    const changes = ids.map(id => [id, (guest.bag[id] ?? 0) - (had[id] ?? 0)]);
    return isDone ? Object.fromEntries(changes.filter(([, change]) => change)) : null;
  }

  /** Something that only another player may know. */
  private isTelling(guest: Guest, answer: net.ServerCmdData): boolean {
    const appended = answer.appendData?.appendItem.map(({ data }) => data) ?? [];
    const message = Buffer.concat([unpacked(answer), ...appended]);
    const others = this.guests.filter(each => each !== guest);
    return others.some(({ secret, openId, player }) =>
      [secret, openId, player.session.sessionId].some(each => message.includes(each)),
    );
  }

  /** A request comes twice when its sender's line broke. */
  private repeat(guest: Guest, name: string, frame: Uint8Array) {
    const { player } = guest;
    player.line.receive(frame);
    player.envelopes.pop();
    this.game.backend.save();
    if (this.books.changes().get(player.playerId)?.length) this.fault(`${name} is done twice`);
  }

  private check(name: string, guest?: Guest, isDone = true) {
    for (const error of this.game.errors.splice(0))
      this.fault(
        `${name} throws ${String((error as Error).stack)
          .split('\n')
          .slice(0, 3)
          .join(' ')}`,
      );
    const polluted = Object.keys(Object.prototype);
    if (polluted.length) this.fault(`${name} gives all objects ${polluted}`);
    for (const key of polluted) delete (Object.prototype as Values)[key];
    this.game.backend.save();
    for (const [id, parts] of this.books.changes()) {
      const { counts } = (JSON.parse(this.books.read(`players/${id}`)!).bag ?? { counts: {} }) as { counts: Counts };
      const isAmount = (count: number) => Number.isSafeInteger(count) && count > 0;
      if (!Object.values(counts).every(isAmount)) this.fault(`${name} leaves an amount that is none`);
      if (!guest) continue;
      const isOwn = id === guest.player.playerId;
      const wrong = parts.filter(part => !isDone || !(isOwn || isShared(name, part)));
      if (wrong.length)
        this.fault(`${name}${isDone ? '' : ', refused,'} changes ${isOwn ? 'his' : 'another’s'} ${wrong}`);
    }
  }

  /** What he was told is what he would be told anew. */
  private compare(guest: Guest) {
    guest.listen();
    const told = new Map(guest.tasks);
    const { item } = guest.player.ask(CmdCode.ItemList);
    const held: Counts = Object.fromEntries(item.map(({ refId, count }) => [refId, count]));
    const ids = Object.keys({ ...held, ...guest.bag }).map(Number);
    const isKnown = (id: number) => grown.includes(id) || (held[id] ?? 0) === (guest.bag[id] ?? 0);
    if (!ids.every(isKnown)) this.fault(`he was told another bag: ${ids.filter(id => !isKnown(id)).slice(0, 5)}`);
    guest.player.ask(CmdCode.TaskInfoList);
    guest.listen();
    const late = [...guest.tasks].filter(([task, state]) => told.get(task) !== state);
    if (late.length) this.fault('he was not told how his tasks stand');
  }
}

function gm(words: string) {
  const [command, arg = ''] = words.split(' ');
  return { command, arg };
}

/** A row that an activity brings along: one of the kind that a request is about, if its name tells. */
function rowFor(name: string): Values {
  const isMeant = ({ type }: { type: number }) =>
    name.toLowerCase().startsWith(String(net.CmdEnumActivityType[type]).replace('Activity', '').toLowerCase());
  const all = plannedActivities();
  const meant = all.filter(isMeant);
  const { id: activityId, type, tables } = randomOf(meant.length ? meant : all);
  const row = (randomOf(randomOf(Object.values<readonly object[]>(tables))) as Values) ?? {};
  const letters = String(row.exchangeItem ?? '').split('#');
  // Games of chance are asked for one draw or ten.
  return {
    itemId: randomOf(letters),
    ...row,
    activityId,
    activityRefId: activityId,
    type: randomOf([type, 1, 10]),
    id: row.refId,
    taskRefId: row.refId,
    processId: row.refId,
  };
}

/** First data were asked for, and all of it was refused. */
function isEmptyHanded(answer: net.ServerCmdData): boolean {
  if (String(answer.messageId) !== CmdCode.PlayerAllData) return false;
  return !(readEnvelopeBody(answer) as net.CmdPlayerAllDataRspMsg).data.length;
}

const order = { name: 'GetGameOrderId', code: CmdCode.GetGameOrderId };
const payment = { name: 'PayToken', code: CmdCode.PayToken };
const orderLayout = CmdProto[CmdCode.GetGameOrderId]!.reply.layout;
const heroLayout = CmdProto[CmdCode.GeneralDown]!.request!.layout;
/** The client counts by itself what comes back with time. */
const grown = regrowth.map(({ refId }) => refId);
const isGift = (gains: Counts) => Object.keys(gains).length > 0 && Object.values(gains).every(more => more > 0);
