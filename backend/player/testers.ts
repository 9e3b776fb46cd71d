import { CmdCode } from '#net/CmdCode';
import { CmdProto, net } from '#protocol';
import type { Messages } from '../Context';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import { newKey } from '../login/secrets';

/** Commands that testers give, in the game's own window for it, and what the console and tests can do to all servers. */
export const testersFeature = new Feature('testers');

testersFeature.handle(CmdCode.GmCommand, (player, { command, arg }, context) => {
  if (!context.world.isGmAllowed) return context.fail(ErrorCode.NotAllowed);
  const run = context.world.registry.commands.get(command);
  if (!run) return context.fail(ErrorCode.UnknownCommand);
  run(player, arg ?? '', context);
  context.world.registry.answered(command, context);
});

testersFeature.command('sendSystemMsg', (_, text, context) => {
  const chat: net.CmdChatVO = {
    channel: net.ChatChannel.System,
    type: net.ChatType.GameServerMsg,
    sendTime: context.now(),
    data: '',
    isRead: false,
    jsonString: '',
    uuid: newKey(),
    i18nMsg: { refId: 0, content: text, params: [] },
    revocation: false,
  };
  for (const player of context.world.online()) context.for(player).push(CmdCode.ChatBc, { chat });
});

/** Sends any message, as `{ code, fields }`: what a feature would tell that is not there yet. */
testersFeature.command('push', (_, text, context) => {
  let message: { code: keyof Messages; fields: never };
  try {
    message = JSON.parse(text);
  } catch {
    return context.fail(ErrorCode.BadRequest);
  }
  if (!CmdProto[message.code]) return context.fail(ErrorCode.NotFound);
  context.push(message.code, message.fields);
});

/** Sets the servers' time: a number moves it by so many ms, a text or date names the moment. Returns it. */
testersFeature.control('clock', (world, to: number | string | Date | null) => {
  const time = to ? new Date(typeof to === 'number' ? world.now() + to : to).getTime() : world.now();
  if (Number.isNaN(time)) throw new Error(`"${to}" is no time`);
  world.setTime(time);
  for (const player of world.online())
    world.act(player, context => context.push(CmdCode.HeartBeat, { systemStamp: world.now() }));
  return world.now();
});

/** Cuts all connections, and takes none for so many ms. */
testersFeature.control('cut', (world, ms = 0) => world.goDown(ms));
