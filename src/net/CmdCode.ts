/**
 * The commands of the game server, named in `protocol/`. A code names, as text, the push's event, the notification after a
 * reply and the row of `CmdProto`; on the wire it travels as a number.
 */
export { CmdCode } from '#commands';
