import '#engine/headless';

import { mkdir, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { unzlibSync, zlibSync } from 'fflate';
import protobuf from 'protobufjs/minimal';
import { serveFiles } from '#engine/load/testFiles';
import { pass } from '#engine/testing';
import { NetLog, SysLog } from '#frame/log/loggers';
import { RefLoader } from '#frame/tables/RefLoader';
import { CmdCode } from '#net/CmdCode';
import { encodeMessage } from '#net/codec/encodeMessage';
import { NetMgr } from '#net/NetMgr';
import { type SocketEvents, sockets } from '#net/Socket';
import { net } from '#protocol';
import type { Report } from '../../tools/bench/Figure';
import { sideBySide } from '../../tools/bench/sideBySide';
import { readSchema } from '../../tools/generate/protocol/readSchema';
import { makeSamples } from './protocol/samples';
import { writeStaticCode } from './protocol/staticCode';

type StaticClass = { decode(bytes: Uint8Array): { data: Uint8Array } };

const root = join(import.meta.dirname, '../..');

/** What a push costs from the socket to its subscriber, beside what protobufjs and the inflating alone would cost. */
export async function run(report: Report) {
  NetLog.level = SysLog.level = 'silent';
  const classes = await loadStaticCode();
  const socket = await openSocket();
  let heard = 0;
  NetMgr.it.on(CmdCode.SceneAoiBc, null, () => heard++);
  const body = encodeMessage(net.CmdSceneAoiBC, makeSamples().CmdSceneAoiBC).finish();
  for (const compress of [true, false]) {
    const data = compress ? zlibSync(body) : body;
    const frame = encodeMessage(net.ServerCmdData, { ...envelope, data, compress }).finish();
    const [ours, reference] = sideBySide(
      60,
      100,
      () => socket.onMessage(frame),
      () => {
        const { data } = classes.ServerCmdData.decode(frame);
        classes.CmdSceneAoiBC.decode(compress ? unzlibSync(data) : data);
      },
    );
    report(`message: from socket to subscriber, ${compress ? 'compressed' : 'plain'}`, ours, 'µs', reference);
  }
  if (!heard) throw new Error('nobody heard the messages');
}

const envelope = { messageId: Number(CmdCode.SceneAoiBc), clientIndex: 0, serverIndex: 70, result: true, errorCode: 0 };

/** The client's end, as the page's socket would drive it. Pushes are told once the tables are there. */
async function openSocket(): Promise<SocketEvents> {
  serveFiles(Object.fromEntries([0, 1, 2, 3, 4].map(number => [`ref/ref${number}.json`, {}])));
  const loading = RefLoader.it.loadMainRef();
  await pass(1000);
  await loading;
  let socket: SocketEvents | undefined;
  sockets.open = (_, events) => {
    socket = events;
    return { send() {}, close() {} };
  };
  NetMgr.it.connect('sea', 80);
  socket!.onOpen();
  return socket!;
}

async function loadStaticCode(): Promise<Record<string, StaticClass>> {
  // Plain numbers for 64-bit fields, as in our own codec.
  protobuf.util.Long = undefined as never;
  protobuf.configure();
  const file = join(root, '.cache/net-static.mjs');
  await mkdir(join(root, '.cache'), { recursive: true });
  await writeFile(file, writeStaticCode(await readSchema(join(root, 'protocol'), [])));
  return (await import(pathToFileURL(file).href)).default;
}
