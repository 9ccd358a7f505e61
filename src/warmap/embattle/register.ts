/*
 * Registers the formation controller and its two windows as a side effect of being imported. The
 * declaration ties each window name to its class and must match the names registered below.
 */
import { registerController } from '#core/app/controllers';
import { registerWindow } from '#ui/window/windows';
import { MapEmbattleController } from './MapEmbattleController';
import { MapEmbattlePanel } from './MapEmbattlePanel';
import { MapHeroSelectPanel } from './MapHeroSelectPanel';

declare module '#ui/window/windows' {
  interface Windows {
    'warMap.MapEmbattlePanel': MapEmbattlePanel;
    'warMap.MapHeroSelectPanel': MapHeroSelectPanel;
  }
}

registerController(MapEmbattleController);
registerWindow('warMap.MapEmbattlePanel', MapEmbattlePanel);
registerWindow('warMap.MapHeroSelectPanel', MapHeroSelectPanel);
