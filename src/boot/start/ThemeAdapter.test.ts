/*
 * Starts the client with a theme that is fetched as a file, and waits until a text from that
 * theme's skin is on the screen.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { ResourceManager } from '#engine/res/ResourceManager';
import { fetchContent } from '#test/game/network';
import { startClient } from '#test/game/startClient';
import { TestGame } from '#test/game/TestGame';
import { Label } from '#ui/text/Label';
import { WebInterfaceUtil } from '../host/WebInterfaceUtil';

afterEach(() => {
  vi.restoreAllMocks();
});

test('a host can bring skins of its own beside the program, and they are built of our labels and buttons', async () => {
  vi.spyOn(WebInterfaceUtil, 'isUseJsThm').mockReturnValue(false);
  const game = new TestGame();
  const skin =
    '<Skin><Label id="gTxtAgreement"/><Label id="gTxtPrivacy"/><Image id="gBtnRefuse"/><Image id="gBtnAgree"/><Label text="别样"/></Skin>';
  const theme = JSON.stringify({ skins: { 'skins.protocolView': skin } });
  // Just the request for the theme gets the made-up answer, and other URLs go on to fetchContent.
  // This is set before the client starts, so that no request for the theme can slip past it.
  ResourceManager.getInstance().setFetch(async (url) =>
    url.includes('default.thm.json') ? new Response(theme) : fetchContent(url),
  );
  startClient(game);
  await game.until(() => game.texts().includes('别样'), 'the other skin');
  expect(game.find(Label)).not.toBeNull();
});
