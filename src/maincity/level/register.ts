/*
 * Importing this module is enough to make the level-up known to the game: it registers the
 * controller, the window and the table of levels.
 */
import { registerController } from '#core/app/controllers';
import { registerTable } from '#core/config/tables';
import { registerWindow } from '#ui/window/windows';
import { MainCityPanelController } from './MainCityPanelController';
import { type CityLevelRow, MainCityPanelManager } from './MainCityPanelManager';
import { MainCityUpgradePanel } from './MainCityUpgradePanel';

declare module '#ui/window/windows' {
  interface Windows {
    'mainCityPanel.MainCityUpgradePanel': MainCityUpgradePanel;
  }
}

registerController(MainCityPanelController);
registerWindow('mainCityPanel.MainCityUpgradePanel', MainCityUpgradePanel);
// The manager is fetched when the table is handed over, not during the import.
registerTable('cityLevel', (table: Record<number, CityLevelRow>) =>
  MainCityPanelManager.getInstance().parseAward(table),
);
