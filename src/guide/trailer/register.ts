/*
 * Registers the controller, the hall page and the config table as soon as the module is imported.
 * The table's callback fills the manager, from whose list the page builds its cards.
 */
import { registerHallPage } from '#activity/hall/hallPages';
import { registerController } from '#core/app/controllers';
import { registerTable } from '#core/config/tables';
import { CampaignType } from '#core/const/CampaignType';
import type { ModuleTrailerRow } from './ModuleTrailerConfigVo';
import { ModuleTrailerController } from './ModuleTrailerController';
import { ModuleTrailerManager } from './ModuleTrailerManager';
import { ModuleTrailerView } from './ModuleTrailerView';

registerController(ModuleTrailerController);
registerHallPage(CampaignType.MODULE_TRAILER, ModuleTrailerView);
registerTable('moduleTrailer', (table: Record<string, ModuleTrailerRow>) =>
  ModuleTrailerManager.getInstance().parseConfig(table),
);
