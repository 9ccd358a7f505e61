import skins from 'virtual:skins';
import { GameView } from '#core/app/GameView';
import { readTables } from '#core/config/readTables';
import { parserOf } from '#core/config/tables';
import { FontManager } from '#core/text/FontManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Stage } from '#engine/display/Stage';
import { ResourceManager } from '#engine/res/ResourceManager';
import { installTheme } from '#engine/theme/theme';
import type { TestGame } from './TestGame';

const registers = import.meta.glob('../../src/**/register.ts');

/**
 * Gives a stage all that widgets and windows need: layers, skins, texts, tables and resources. Pages of the gallery and
 * tests begin with it when they don't need the whole client.
 */
export async function furnish(stage: Stage): Promise<void> {
  await findFeatures();
  LanguageUtil.initStaticLanguage();
  FontManager.getInstance().setFontByCSSStyle();
  installTheme(skins);
  stage.addChild(new GameView());
  const resources = ResourceManager.getInstance();
  await resources.loadConfig('default.res.json', 'resource/');
  await resources.loadGroup('preload');
  await readTables(await resources.load('res_mpt'), (name, table) => parserOf(name)?.(table));
}

/** Calls `furnish` for the stage of a test. The test's clock runs until everything is loaded. */
export async function furnishGame(game: TestGame): Promise<void> {
  // Loaded before the game's clock runs, since this takes a different time on each machine.
  await findFeatures();
  let ready = false;
  const done = furnish(game.engine.stage).finally(() => {
    ready = true;
  });
  await game.until(() => ready, 'skins and tables');
  await done;
}

async function findFeatures(): Promise<void> {
  for (const [file, load] of Object.entries(registers)) {
    // A half-written feature is left out, and the others still load.
    await load().catch((error) => console.warn(`${file} is left out: ${error}`));
  }
}
