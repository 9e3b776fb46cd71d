import type { MessageConstructor } from './Layout';
import { RecordType, ReplyType, RequestType } from './MessageType';

export interface CommandTypes {
  /** None for a push. */
  request?: RequestType<object>;
  /** The reply's class, or the push's. */
  reply: ReplyType<object>;
}

/** Builds the namespace of all classes and enumerations, and the classes of each command code, from the generated table. */
export function defineProtocol(table: string, constructors: unknown[]) {
  const net: Record<string, unknown> = Object.create(null);
  const commands: Partial<Record<string, CommandTypes>> = Object.create(null);
  let records = 0;
  for (const line of table.split('\n')) {
    const [head, fields, replyFields] = line.split(';') as [string, string, string?];
    const code = Number.parseInt(head, 10);
    if (head.startsWith('=')) {
      net[head.slice(1)] = readMembers(fields);
    } else if (!code) {
      net[head] = new RecordType(head, fields, net, constructors[records++] as MessageConstructor);
    } else {
      const name = `Cmd${head.slice(String(code).length)}`;
      const reply = replyFields === undefined ? `${name}BC` : `${name}RspMsg`;
      commands[code] = { reply: (net[reply] = new ReplyType(reply, replyFields ?? fields, net)) };
      if (replyFields !== undefined) {
        commands[code].request = net[`${name}ReqMsg`] = new RequestType(`${name}ReqMsg`, fields, net);
      }
    }
  }
  return { net, commands };
}

/** Both ways: from a name to its value and from a value to its name. */
function readMembers(source: string): Record<string | number, string | number> {
  const members: Record<string | number, string | number> = {};
  let value = -1;
  for (const text of source.split(',')) {
    const [name, ownValue] = text.split('=') as [string, string?];
    value = ownValue ? Number(ownValue) : value + 1;
    members[name] = value;
    members[value] = name;
  }
  return members;
}
