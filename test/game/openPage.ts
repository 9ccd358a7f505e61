import { WebInterfaceUtil } from '#boot/host/WebInterfaceUtil';
import { servicesIn } from '#boot/page/files';
import { network } from '#boot/page/http';
import { checkEnterGame, nativeSdkLoginSuccess } from '#boot/page/nativeLogin';
import { page } from '#boot/page/page';
import { webServices } from '#sandbox/web/webServices';
import { readSettings } from '../../tools/settings';
import { holdClock } from './network';
import type { TestGame } from './TestGame';

/**
 * Opens the boot page around a test's client, up to where it has the player's account and waits for the client:
 * start that, then `enterGame`. The web services answer from `game.server.world`.
 */
export function openPage(game: TestGame, { account = 'player', app = false } = {}): void {
  // The client fetches it during the login, and a worker's first one reads it from a file.
  holdClock(import('#boot/start/features'));
  const settings = readSettings();
  const ask = webServices(settings, game.server.world);
  network.fetch = async (url) => ask(url, 0) ?? new Response(null, { status: 404 });
  page.gameAppType = app ? 2 : 1;
  page.windowLocationStr = settings.pages.release.query;
  page.parameters = { isDebug: 0, isUpdatePackage: 1, isLoadSubPackage: 0, devOS: 1 };
  Object.assign(page.parameters, servicesIn(JSON.stringify(settings.services)));
  page.client = WebInterfaceUtil;
  nativeSdkLoginSuccess(JSON.stringify({ uid: account, key: '' }));
}

/** The engine runs: the page hands the login over to the client. */
export function enterGame(): void {
  page.webLoadConfigComplete = true;
  checkEnterGame();
}
