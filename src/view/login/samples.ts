import type { WindowSamples } from '#gallery/windows';

export const samples: WindowSamples = { LoginMain: null, LoginSdk: null, ServerMain: null };
