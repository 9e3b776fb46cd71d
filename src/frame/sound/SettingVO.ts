import { host } from '#engine/host';

const key = 'setting';

/** The player's sound settings, as the device keeps them. */
export class SettingVO {
  soundMuted = false;
  musicMuted = false;
  /** From 0 to 1. */
  soundVolume = 1;
  musicVolume = 1;

  constructor() {
    for (const [name, value] of Object.entries(stored()))
      if (value !== null && name !== '__proto__') Object.assign(this, { [name]: value });
  }

  save() {
    host.storage.set(key, JSON.stringify(this));
  }
}

/** What cannot be read counts as never stored. */
function stored(): object {
  try {
    return JSON.parse(host.storage.get(key) || '{}') ?? {};
  } catch {
    return {};
  }
}
