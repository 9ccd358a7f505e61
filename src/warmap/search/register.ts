/*
 * Hooks the map search into the game as a side effect of being loaded: its controller, its table
 * of searchable tiles and its award window. The table goes in as a function, so the manager is
 * fetched only when that runs.
 */
import { registerController } from '#core/app/controllers';
import { registerRows } from '#core/config/tables';
import { registerWindow } from '#ui/window/windows';
import { WarfareMapManager } from '../store/WarfareMapManager';
import { MapMonsterSweepAwardPanel } from './MapMonsterSweepAwardPanel';
import { MapSearchController } from './MapSearchController';

declare module '#ui/window/windows' {
  interface Windows {
    MapMonsterSweepAwardPanel: MapMonsterSweepAwardPanel;
  }
}

registerController(MapSearchController);
registerRows('searchPointRes', () => WarfareMapManager.getInstance().land.pointResRows);
registerWindow('MapMonsterSweepAwardPanel', MapMonsterSweepAwardPanel);
