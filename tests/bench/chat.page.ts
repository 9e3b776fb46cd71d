import { clock, Phase } from '#engine/clock';
import type { List } from '#engine/controls/List';
import { stage } from '#engine/Stage';
import { LayerMgr } from '#frame/window/LayerMgr';
import { openWindow } from '#frame/window/openWindow';
import { ViewMgr } from '#frame/window/ViewMgr';
import { CmdCode } from '#net/CmdCode';
import { encodeMessage } from '#net/codec/encodeMessage';
import { NetMgr } from '#net/NetMgr';
import { type SocketEvents, sockets } from '#net/Socket';
import { net } from '#protocol';
import type { Report } from '../../tools/bench/Figure';
import { drawNothing, openLawn } from './game/lawn';

const messages = 10_000;
/** Twelve hundred a second. */
const eachFrame = 20;
/** In so many frames the list is filled anew at least once. */
const stretch = 25;
const runs = 2;
const { World } = net.ChatChannel;

/**
 * Ten thousand messages come through the socket, one after the other, while the chat shows their channel over the main
 * screen; on a processor four times slower than this one, without what the graphics card does. Of each stretch the
 * quickest run counts, in which nobody else wanted the processor. The reference is the same without messages.
 */
export async function run(report: Report) {
  drawNothing();
  await openLawn();
  LayerMgr.it.init();
  ViewMgr.it.init();
  const socket = openSocket();
  openWindow('ChatMain', { tabIndex: 0, data: [World] });
  for (let count = 0; count < 200; count++) socket.onMessage(nextMessage()); // the lists are as full as they get
  await rest(2000);
  const before = await globalThis.weighHeap();
  const calm: Frame[][] = [];
  const busy: Frame[][] = [];
  for (let count = 0; count < runs; count++) {
    calm.push(await watch(socket, []));
    busy.push(await watch(openSocket(), Array.from({ length: messages }, nextMessage)));
  }
  await rest(1000);
  const list = stage.findNode('listChat') as List;
  if (list.getItem(list.length - 1)?.uuid !== `c${said}`) throw new Error('The chat does not show the newest message');
  const named = 'chat while 10,000 messages arrive, processor slowed down 4 times';
  report(`${named}: time from frame to frame`, quickest(busy, 'time'), 'ms', quickest(calm, 'time'));
  report(`${named}: script of a frame, with drawing`, quickest(busy, 'script'), 'ms', quickest(calm, 'script'));
  await rest(2000);
  const megabytes = (bytes: number) => bytes / 1024 ** 2;
  report('heap after 10,000 messages', megabytes(await globalThis.weighHeap()), 'MB', megabytes(before));
}

interface Frame {
  /** Until the next one. */
  time: number;
  script: number;
}

const mean = (values: number[]) => values.reduce((sum, each) => sum + each, 0) / values.length;

function quickest(taken: Frame[][], value: keyof Frame): number {
  const stretches = Array.from({ length: messages / eachFrame / stretch }, (_, index) =>
    Math.min(
      ...taken.map(frames => mean(frames.slice(index * stretch, (index + 1) * stretch).map(each => each[value]))),
    ),
  );
  return mean(stretches);
}

async function watch(socket: SocketEvents, news: Uint8Array[]): Promise<Frame[]> {
  const frames: Frame[] = [];
  let [start, heard] = [0, 0];
  const hear = () => {
    start = clock.stopwatch();
    for (const message of news.slice(heard, heard + eachFrame)) socket.onMessage(message);
    heard += eachFrame;
  };
  await globalThis.slowDown(4);
  clock.frameLoop(1, frames, hear);
  let last = performance.now();
  const stop = clock.each(Phase.Draw, () => {
    const now = performance.now();
    frames.push({ time: now - last, script: now - start });
    last = now;
  });
  while (frames.length < messages / eachFrame || heard < news.length) await new Promise(requestAnimationFrame);
  stop();
  clock.clearAll(frames);
  await globalThis.slowDown(1);
  return frames;
}

/** The client's end, as the page's own would drive it. Nobody answers, so that it is given up after a while. */
function openSocket(): SocketEvents {
  let socket: SocketEvents | undefined;
  sockets.open = (_, events) => {
    socket = events;
    return { send() {}, close() {} };
  };
  NetMgr.it.connect('sea', 80);
  socket!.onOpen();
  return socket!;
}

let said = 0;

/** No two are alike. */
function nextMessage(): Uint8Array {
  const number = ++said;
  const look = { avatarRefId: 0, avatarFrameRefId: 0, title: 0 };
  const chat: net.CmdChatVO = {
    sender: {
      ...{ playerId: 800_000 + (number % 200), playerName: `第${number % 200}位船长`, vipLevel: 0, level: 30 },
      ...{ personality: look, serverId: 1, serverName: '橘子湾', gender: 1 },
    },
    ...{ channel: World, type: net.ChatType.NormalMsg, sendTime: number, data: '', isRead: false, jsonString: '' },
    ...{ uuid: `c${number}`, revocation: false },
    i18nMsg: { refId: 0, content: `第${number}个浪来了，快把帆收好#15#`, params: [] },
  };
  const data = encodeMessage(net.CmdChatBC, { chat }).finish();
  const head = { messageId: Number(CmdCode.ChatBc), clientIndex: 0, serverIndex: number, result: true, errorCode: 0 };
  return encodeMessage(net.ServerCmdData, { ...head, data, compress: false }).finish();
}

const rest = (ms: number) => new Promise<void>(resolve => clock.once(ms, resolve, resolve));
