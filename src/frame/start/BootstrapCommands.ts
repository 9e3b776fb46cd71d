import type { NotificationName } from '#mvc/bodies';
import { SimpleCommand } from '#mvc/Command';
import { AppFacade } from '../AppFacade';
import type { EFnId } from '../enums/EFnId';
import type { CommandClass } from '../Feature';
import { getCloseName, getOpenName } from '../names/openNames';
import { type CommandBinding, commandBindings } from './commandBindings';
import { commandClass } from './registry';

/** Binds every command to what it is told, before any proxy is there. */
export class BootstrapCommands extends SimpleCommand {
  execute() {
    for (const [name, binding] of Object.entries(commandBindings) as [string, CommandBinding][]) {
      const type = commandClass(name);
      if (!type) continue; // a jump to its screens is refused and logged
      for (const fnId of binding.fns ?? []) this.regViewCmd(fnId, type, binding.closes?.includes(fnId));
      for (const notification of binding.names ?? [])
        AppFacade.it.registerCommand(notification as NotificationName, type);
    }
  }

  private regViewCmd(fnId: EFnId, type: CommandClass, closes = false) {
    AppFacade.it.registerCommand(getOpenName(fnId), type);
    if (closes) AppFacade.it.registerCommand(getCloseName(fnId), type);
  }
}
