import type { Feature } from '../Feature';
import { bindCommands } from './BootstrapCommands';
import { registerProxies } from './BootstrapModels';
import { installFeatures } from './registry';

/** Takes in the features that are not there yet, as if they had been from the start. */
export function joinFeatures(features: readonly Feature[]) {
  const added = installFeatures(features);
  bindCommands(added.flatMap(feature => feature.commands ?? []));
  registerProxies();
}
