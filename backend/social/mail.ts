import { ConditionType } from '#frame/enums/ConditionType';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { CmdCode } from '#net/CmdCode';
import type { Context } from '../Context';
import { captainsOf } from '../captains/captains';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import { gearIn, roomForGear } from '../items/gear';
import { profile } from '../player/player';
import {
  describeLetter,
  emptyLetter,
  holdsGoods,
  keepLetter,
  type Letter,
  lettersOf,
  readLetter,
  sendLetter,
  throwAway,
} from './letters';

/** The player's letters. Whoever has something to write calls `sendLetter`. */
export const mailFeature = new Feature('mail');

const data = mailFeature.data({ isWelcomed: false, lastGift: 0 });

enum Text {
  Welcome = 1,
  Compensation = 2,
  Gift = 10,
  Word = 13,
}

const welcome = `1_${EItemRefId.bDiamond}_50`;

const find = (context: Context, id: string): Letter =>
  lettersOf(context).find(letter => letter.id === id) ?? context.refuse('这封信已经不在了');

mailFeature.handle(CmdCode.EmailList, (player, _, context) => {
  const own = data(player);
  if (!own.isWelcomed)
    keepLetter(context, { refId: Text.Welcome, title: [profile(player).nickname], attachment: welcome, days: 30 });
  own.isWelcomed = true;
  return { email: lettersOf(context).map(describeLetter) };
});

mailFeature.handle(CmdCode.EmailRead, (_, { emailId }, context) => readLetter(find(context, emailId)));

/** Equipment for which there is no room stays in its letter. */
mailFeature.handle(CmdCode.EmailReceive, (_, { emailId }, context) => {
  const letters = (emailId ? [find(context, emailId)] : lettersOf(context)).filter(holdsGoods);
  if (!letters.length) return context.fail(ErrorCode.NothingToTake);
  let room = roomForGear(context);
  const taken = letters.filter(({ attachment }) => {
    const pieces = gearIn(context, attachment);
    const fits = !pieces || pieces <= room;
    if (fits) room -= pieces;
    return fits;
  });
  if (!taken.length) return context.refuse('装备放不下了，先分解几件');
  for (const letter of taken) emptyLetter(letter);
  const reward = context.give(taken.map(({ attachment }) => attachment).join('#'));
  return { receiveIds: taken.map(({ id }) => id), reward };
});

mailFeature.handle(CmdCode.EmailDelete, (_, { emailId }, context) => {
  const letters = emailId ? [find(context, emailId)] : lettersOf(context).filter(letter => !holdsGoods(letter));
  if (letters.some(holdsGoods)) return context.refuse('先把附件取出来');
  throwAway(context, letters);
  return { deleteIds: letters.map(({ id }) => id) };
});

/** Now and then somebody on his server is glad of a captain who comes up in the world. */
mailFeature.on('progressed', (player, context, type) => {
  const { level, serverId } = profile(player);
  const own = data(player);
  const step = Math.floor(level / 10);
  if (type !== ConditionType.Level || !own.isWelcomed || step <= own.lastGift) return;
  own.lastGift = step;
  const here = captainsOf(context.world).here(serverId);
  const giver = here[Math.floor(context.random() * here.length)];
  if (!giver) return;
  const attachment = `1_${EItemRefId.Meat}_${level * 20}`;
  sendLetter(context, { refId: Text.Gift, text: [giver.nickname], attachment });
});

/** A letter to himself: with goods, or with some words. */
mailFeature.command('addMail', (_, argument, context) =>
  sendLetter(
    context,
    /^\d+_\d+_\d+/.test(argument)
      ? { refId: Text.Compensation, attachment: argument }
      : { refId: Text.Word, text: [argument] },
  ),
);
