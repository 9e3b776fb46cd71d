import { host } from '#engine/host';

const key = 'account_records';

/**
 * The names that were used on this device, the last one last. They are the keys of a JSON object, whose order counts:
 * JavaScript would put names of digits first, so both ways have code of their own. There are only names here, and
 * nothing else that may stand beside them is read.
 */
export const accountNames = {
  read(): string[] {
    const text = host.storage.get(key);
    return text && isRecord(text) ? keysOf(text) : [];
  },

  write(names: readonly string[]) {
    host.storage.set(key, `{${names.map(name => `${JSON.stringify(name)}:""`).join(',')}}`);
  },
};

function isRecord(text: string): boolean {
  try {
    const record = JSON.parse(text);
    return typeof record === 'object' && record !== null && !Array.isArray(record);
  } catch {
    return false;
  }
}

/** The outermost keys of valid JSON, in their order. */
function keysOf(text: string): string[] {
  const names: string[] = [];
  let depth = 0;
  for (const [token] of text.matchAll(/"(?:[^"\\]|\\.)*"(\s*:)?|[[\]{}]/g)) {
    if (token === '{' || token === '[') depth++;
    else if (token === '}' || token === ']') depth--;
    else if (depth === 1 && token.endsWith(':')) names.push(JSON.parse(token.replace(/\s*:$/, '')));
  }
  return [...new Set(names)];
}
