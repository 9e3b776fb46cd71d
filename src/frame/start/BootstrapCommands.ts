import { type HearingCommandClass, SimpleCommand } from '#mvc/Command';
import { interestsOf } from '#mvc/Reactions';
import { AppFacade } from '../AppFacade';
import { throwErr } from '../log/loggers';
import { commandClasses } from './registry';

/** Binds every command to what it hears, before any proxy is there. */
export class BootstrapCommands extends SimpleCommand {
  override execute() {
    bindCommands(commandClasses());
  }
}

export function bindCommands(types: Iterable<HearingCommandClass>) {
  const { it } = AppFacade;
  for (const type of types)
    for (const name of interestsOf(type.hears)) {
      if (it.hasCommand(name)) throwErr(`Two commands hear ${name}; the second is ${type.name}`);
      it.registerCommand(name, type);
    }
}
