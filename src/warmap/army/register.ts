/*
 * Connects the army feature to the rest of the program as a side effect of being imported: it
 * registers controllers and windows, and supplies the function that tells which army a hero
 * belongs to.
 */
import { registerController } from '#core/app/controllers';
import { armiesOfHeroes } from '#hero/own/questions';
import { registerWindow } from '#ui/window/windows';
import { MapEmbattleController } from './MapEmbattleController';
import { MapEmbattlePanel } from './MapEmbattlePanel';
import { MapHeroSelectPanel } from './MapHeroSelectPanel';
import { WarfareController } from './WarfareController';
import { WarfareManager } from './WarfareManager';

declare module '#ui/window/windows' {
  interface Windows {
    'warMap.MapEmbattlePanel': MapEmbattlePanel;
    'warMap.MapHeroSelectPanel': MapHeroSelectPanel;
  }
}

registerController(WarfareController);
registerController(MapEmbattleController);
registerWindow('warMap.MapEmbattlePanel', MapEmbattlePanel);
registerWindow('warMap.MapHeroSelectPanel', MapHeroSelectPanel);

// The manager is fetched inside the function, so at each question and not while the modules load.
armiesOfHeroes.armyOf = (heroId) => WarfareManager.getInstance().getHeroEmbattleId(heroId);
