/*
 * Sets up texts, font, theme and tables, puts the first view on the stage, and loads what it
 * needs. A failure is reported and shown in the view, whose RETRY event runs the whole loading
 * again.
 */
import skins from 'virtual:skins';
import { GameConfigController } from '#core/config/GameConfigController';
import { GameManager } from '#core/state/GameManager';
import { FontManager } from '#core/text/FontManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { reportFault } from '#engine/base/fault';
import { Engine } from '#engine/Engine';
import { ResourceManager } from '#engine/res/ResourceManager';
import { installTheme } from '#engine/theme/theme';
import { FirstView } from './FirstView';

/** What each feature brings: windows, tables, tags. */
import.meta.glob('../**/register.ts', { eager: true });

/** Brings the client from a bare stage to its first screen. */
export async function startClient(): Promise<void> {
  LanguageUtil.initStaticLanguage();
  FontManager.getInstance().setFontByCSSStyle();
  installTheme(skins);
  GameConfigController.getInstance().init();
  const view = new FirstView();
  // The listener doesn't need to wait for the promise, since load catches its own errors. For the
  // same reason, startClient also resolves after a failed attempt.
  view.addEventListener(FirstView.RETRY, () => load(view));
  Engine.getInstance().stage.addChild(view);
  await load(view);
}

async function load(view: FirstView): Promise<void> {
  const resources = ResourceManager.getInstance();
  const game = GameManager.getInstance();
  try {
    await resources.loadConfig('default.res.json', 'resource/');
    await resources.loadGroup('preload', (loaded, total) => view.showProgress(loaded, total));
    await resources.load('res_mpt');
    // The listener has to be there before the flag below is set. If decoding ended first, the
    // event would be missed and the wait would never end.
    const decoded = new Promise<void>((done) => game.once(GameManager.DECODED_CONFIG, done));
    game.isLoadedMustRes = true;
    await decoded;
    view.open();
  } catch (error) {
    reportFault(error, 'loading the first screen');
    view.showFailure();
  }
}
