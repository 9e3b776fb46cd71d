import { existsSync } from 'node:fs';
import { pathToFileURL } from 'node:url';

/** A part of the project that need not be there: its module by its path from the project's folder, or nothing. */
export async function optional<Module>(path: string): Promise<Partial<Module>> {
  return existsSync(path) ? await import(pathToFileURL(path).href) : {};
}
