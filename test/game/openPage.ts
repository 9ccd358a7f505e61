import { WebInterfaceUtil } from '#boot/host/WebInterfaceUtil';
import { servicesIn } from '#boot/page/files';
import { network } from '#boot/page/http';
import { checkEnterGame, nativeSdkLoginSuccess } from '#boot/page/nativeLogin';
import { page } from '#boot/page/page';
import { webServices } from '#sandbox/web/webServices';
import { EXAMPLE, readSettings } from '../../tools/settings';
import { holdClock } from './network';
import type { TestGame } from './TestGame';

/**
 * Opens the boot page for a test's client, up to where the page has the player's account and waits for the client. Then
 * start the client and call `enterGame`. The web services answer from `game.server.world`.
 */
export function openPage(game: TestGame, { account = 'player', app = false } = {}): void {
  // The client loads the features during the login. The first test of a worker reads them from a file, which takes real
  // time.
  holdClock(import('#boot/start/features'));
  // Tests name the addresses of the example, also on a machine with other settings.
  const settings = readSettings(EXAMPLE);
  const ask = webServices(settings, game.server.world);
  network.fetch = async (url) => ask(url, 0) ?? new Response(null, { status: 404 });
  page.gameAppType = app ? 2 : 1;
  page.windowLocationStr = settings.pages.release.query;
  page.parameters = { isDebug: 0, isUpdatePackage: 1, isLoadSubPackage: 0, devOS: 1 };
  Object.assign(page.parameters, servicesIn(JSON.stringify(settings.services)));
  page.client = WebInterfaceUtil;
  nativeSdkLoginSuccess(JSON.stringify({ uid: account, key: '' }));
}

/** Tells the page that the engine runs, so that it hands the login over to the client. */
export function enterGame(): void {
  page.webLoadConfigComplete = true;
  checkEnterGame();
}
