import type { ChatVO } from './ChatVO';

/** Far more than a window shows, so that it always finds the newest. */
const most = 100;

/** The newest messages of a channel or a talk, by time; of the same moment, as they came. Older ones are forgotten. */
export class MessageLog {
  private chats: ChatVO[] = [];

  get list(): readonly ChatVO[] {
    return this.chats;
  }

  get newest(): ChatVO | undefined {
    return this.chats.at(-1);
  }

  add(chat: ChatVO) {
    let place = this.chats.length;
    while (place > 0 && this.chats[place - 1].sendTime > chat.sendTime) place--;
    this.chats.splice(place, 0, chat);
    if (this.chats.length > most) this.chats.shift();
  }

  /** Takes over what the server has. What has come since it answered, and is not among it, stays. */
  merge(chats: readonly ChatVO[]) {
    const known = new Set(chats.map(({ uuid }) => uuid));
    const later = this.chats.filter(({ uuid }) => !known.has(uuid));
    this.chats = [];
    for (const chat of [...chats, ...later]) this.add(chat);
  }
}
