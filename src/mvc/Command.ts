import type { AnyNotification } from './Notification';
import { Notifier } from './Notifier';

export type CommandClass = new () => SimpleCommand;

/** Acts on one notification; made for it, and forgotten after it. */
export abstract class SimpleCommand extends Notifier {
  abstract execute(notification: AnyNotification): void;
}

/** Runs other commands, each a new instance, in the order in which they were added, with the same notification. */
export class MacroCommand extends SimpleCommand {
  private commands: CommandClass[] = [];

  protected initializeMacroCommand() {}

  protected addSubCommand(type: CommandClass) {
    this.commands.push(type);
  }

  execute(notification: AnyNotification) {
    this.commands = [];
    this.initializeMacroCommand();
    for (const type of this.commands) new type().execute(notification);
  }
}
