import { host } from '#engine/host';

/** Takes away the page's own picture, which would cover what must be read before the login screen is there. */
export const uncoverPage = () => (host.globals.loadingView as { remove?(): void } | undefined)?.remove?.();
