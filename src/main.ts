import 'pixi.js/unsafe-eval';
import { Text } from 'pixi.js';
import { startHost } from '#engine/browser/startHost';
import { startStage } from '#engine/browser/startStage';
import { host } from '#engine/host';
import { idle } from '#engine/idle';
import { findSight, shownTexts } from '#engine/inspect';
import { stage } from '#engine/Stage';
import { isRelease } from '#frame/settings/build';

startHost();
host.globals.loadingView = { hide: () => document.getElementById('loading')?.remove() };
if (!isRelease) host.globals.game = { find: findSight, texts: shownTexts, idle, windows: () => [] };

await startStage(stage, { size: () => ({ width: 720, height: 1280 }) });
const title = new Text({ text: '橘帆奇航', style: { fontSize: 72, fontWeight: 'bold', fill: '#ffd23f' } });
title.anchor.set(0.5);
title.position.set(stage.width / 2, stage.height / 2);
stage.addChild(title);
document.getElementById('loading')?.remove();
