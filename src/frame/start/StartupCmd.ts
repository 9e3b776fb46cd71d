import { MacroCommand, SimpleCommand } from '#mvc/Command';
import { NotifyName } from '../names/NotifyName';
import { BootstrapCommands } from './BootstrapCommands';
import { BootstrapModels } from './BootstrapModels';

/** Hands over to the login chain. */
class BootstrapMain extends SimpleCommand {
  override execute() {
    this.sendNotification(NotifyName.GameInitPre);
  }
}

/** The whole start in one call: commands, proxies, then the first step of the login. */
export class StartupCmd extends MacroCommand {
  protected override initializeMacroCommand() {
    this.addSubCommand(BootstrapCommands);
    this.addSubCommand(BootstrapModels);
    this.addSubCommand(BootstrapMain);
  }
}
