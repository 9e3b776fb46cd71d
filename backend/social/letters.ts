import { EEmailState } from '#frame/enums/shared';
import { CmdCode } from '#net/CmdCode';
import type { net } from '#protocol';
import type { Context } from '../Context';
import { dayLength, dayStart } from '../calendar';
import { writeGoods } from '../items/rewardKey';

export interface Letter {
  id: string;
  /** A row of `MailRef`. */
  refId: number;
  /** What is filled into its title and into its text. */
  title: string[];
  text: string[];
  /** Goods, as tables write them. */
  attachment: string;
  state: EEmailState;
  sendTime: number;
  expireTime: number;
}

export interface Sending {
  refId: number;
  title?: (string | number)[];
  text?: (string | number)[];
  attachment?: string;
  /** At the midnight after so many it is thrown away, with all that is in it. Then clients ask what is left. */
  days?: number;
}

/** The row of `MailRef` that comes with equipment for which there is no room. */
export const surplus = 3;

const mailbox = ({ player }: Context) => player.part('mailbox', { letters: [] as Letter[], written: 0 });

export const holdsGoods = ({ attachment, state }: Letter): boolean => !!attachment && state !== EEmailState.Received;

/** What has expired is gone, also when nobody has looked for days. */
export function lettersOf(context: Context): Letter[] {
  const box = mailbox(context);
  const now = context.now();
  if (box.letters.some(({ expireTime }) => expireTime <= now))
    box.letters = box.letters.filter(({ expireTime }) => expireTime > now);
  return box.letters;
}

/** For so many days nobody could fetch anything: letters wait as much longer. */
export function prolong(context: Context, days: number) {
  const before = dayStart(context.now()) - (days + 1) * dayLength;
  for (const letter of mailbox(context).letters) if (letter.expireTime > before) letter.expireTime += days * dayLength;
}

/** Puts a letter into the box of somebody whose client asks for all of them next. */
export function keepLetter(context: Context, { refId, title = [], text = [], attachment = '', days = 7 }: Sending) {
  const box = mailbox(context);
  const letter: Letter = {
    id: String(++box.written),
    refId,
    title: title.map(String),
    text: text.map(String),
    attachment: writeGoods(attachment), // the steps of a pass give the same things again and again
    state: EEmailState.Unread,
    sendTime: context.now(),
    expireTime: dayStart(context.now()) + (days + 1) * dayLength,
  };
  const letters = [letter, ...lettersOf(context)];
  const most = context.world.tables.GlobalRef?.[0].emailMaxCount ?? letters.length;
  const cheapest = letters.length > most ? cheapestOf(letters.slice(1)) : undefined;
  box.letters = letters.filter(each => each !== cheapest);
  return letter;
}

/** Which one makes way in a full box: the oldest that holds nothing, or surplus equipment. All other goods stay until they expire. */
const cheapestOf = (letters: readonly Letter[]) =>
  letters.findLast(letter => !holdsGoods(letter)) ?? letters.findLast(({ refId }) => refId === surplus);

/** Writes to a player: `sendLetter(context, { refId: 4, text: [rank], attachment: '1_101_50' })`. */
export function sendLetter(context: Context, sending: Sending) {
  context.push(CmdCode.EmailAddBc, { email: describeLetter(keepLetter(context, sending)) });
}

export const readLetter = (letter: Letter) => {
  if (letter.state === EEmailState.Unread) letter.state = EEmailState.Read;
};

export const emptyLetter = (letter: Letter) => {
  letter.state = EEmailState.Received;
};

export function throwAway(context: Context, letters: readonly Letter[]) {
  const box = mailbox(context);
  box.letters = box.letters.filter(letter => !letters.includes(letter));
}

export const describeLetter = ({ id, refId, title, text, ...letter }: Letter): net.CmdEmailVO => ({
  ...letter,
  emailId: id,
  i18n: { title: { refId, content: '', params: title }, content: { refId, content: '', params: text } },
});
