/** What is changed of a guild. `FreeAdd` comes with "true" or "false". */
export enum EModifyType {
  Badge = 1,
  Name = 2,
  Declaration = 3,
  Notice = 4,
  FreeAdd = 5,
  baseMap = 6,
}

/** What can be done with a member; the texts are `GuildMemberEvent`. */
export enum EMemberEvent {
  VicePresident,
  Demotion,
  PrivateChat,
  AddFriends,
  KickGuild,
  Abdication,
  Impeach,
}

/** The two halves of a flag. */
export enum EGuildIconType {
  Badge = 1,
  BaseMap = 2,
}
