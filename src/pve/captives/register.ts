/*
 * Connects the captives feature to the application as the module loads: it registers the
 * controller, the window and the parsers of two tables.
 */
import { registerController } from '#core/app/controllers';
import { registerTable } from '#core/config/tables';
import { registerWindow } from '#ui/window/windows';
import { CaptivesController } from './CaptivesController';
import { CityHeroCapitalateView } from './CityHeroCapitalateView';
import { CityHeroManager } from './CityHeroManager';
import type { ChatRow, WineRow } from './rows';

declare module '#ui/window/windows' {
  interface Windows {
    'map.CityHeroCapitalateView': CityHeroCapitalateView;
  }
}

/**
 * Called inside the parsers, so the instance is fetched when rows arrive and not while this module
 * loads.
 */
const manager = () => CityHeroManager.getInstance();

registerController(CaptivesController);
registerWindow('map.CityHeroCapitalateView', CityHeroCapitalateView);
registerTable('cityHeroChat', (rows: Record<number, ChatRow>) => manager().parseConfigData(rows));
registerTable('capitalateItem', (rows: Record<number, WineRow>) => manager().parseCapitalateUseItemCfg(rows));
