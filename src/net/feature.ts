import type { Feature } from '#frame/Feature';
import { passOverFailedRequests } from './forgotten';
import { LoginGameProxy } from './LoginGameProxy';
import { RemoteProxy } from './RemoteProxy';

export const netFeature: Feature = { proxies: [LoginGameProxy, RemoteProxy], install: passOverFailedRequests };
