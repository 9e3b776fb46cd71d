import type { AnyNotification } from './Notification';
import { Notifier } from './Notifier';
import type { AnyReactions, Reactions } from './Reactions';

export type CommandClass = new () => SimpleCommand;

/** A command that says by itself what it is bound to: `static readonly hears: Reactions = {...}`. */
export interface HearingCommandClass extends CommandClass {
  readonly hears: Reactions;
}

/** Acts on one notification, as its class's `hears` says; made for it, and forgotten after it. */
export abstract class SimpleCommand extends Notifier {
  execute({ name, body, type }: AnyNotification) {
    const hears = (this.constructor as HearingCommandClass).hears as AnyReactions;
    hears[name]?.(body, type);
  }
}

/** Runs other commands, each a new instance, in the order in which they were added, with the same notification. */
export class MacroCommand extends SimpleCommand {
  private commands: CommandClass[] = [];

  protected initializeMacroCommand() {}

  protected addSubCommand(type: CommandClass) {
    this.commands.push(type);
  }

  override execute(notification: AnyNotification) {
    this.commands = [];
    this.initializeMacroCommand();
    for (const type of this.commands) new type().execute(notification);
  }
}
