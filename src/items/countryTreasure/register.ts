/*
 * Makes the treasures known to the app when this module is loaded: their controller, windows, icon
 * and config tables. The table callbacks hand the rows on to the manager, which the windows later
 * read.
 */
import { registerController } from '#core/app/controllers';
import { registerTable } from '#core/config/tables';
import { SystemIconID } from '#core/const/SystemIconID';
import { registerIcon } from '#guide/functionOpen/icons';
import { registerWindow } from '#ui/window/windows';
import { CountryTreasureController } from './CountryTreasureController';
import { CountryTreasureManager } from './CountryTreasureManager';
import { CountryTreasurePanel } from './CountryTreasurePanel';
import { CountryTreasureTransferPanel } from './CountryTreasureTransferPanel';
import type { CountryTreasureConfigVo, CountryTreasureRow } from './configs';

/**
 * Ties each window name to the class of its panel for the type checker. The keys must match the
 * names given to `registerWindow`.
 */
declare module '#ui/window/windows' {
  interface Windows {
    CountryTreasurePanel: CountryTreasurePanel;
    CountryTreasureTransferPanel: CountryTreasureTransferPanel;
  }
}

type Rows<Row> = Record<string, Row>;

/**
 * A function, so that the manager is looked up when a table is parsed and not at loading.
 */
const manager = () => CountryTreasureManager.getInstance();

registerController(CountryTreasureController);
registerWindow('CountryTreasurePanel', CountryTreasurePanel);
registerWindow('CountryTreasureTransferPanel', CountryTreasureTransferPanel);
registerIcon(SystemIconID.COUNTRY_TREASURE);
// A row may leave fields out; the class declares a default for each.
registerTable('countryTreasure', (rows: Rows<Partial<CountryTreasureConfigVo>>) => manager().configs.parse(rows));
registerTable('countryTreasureLevel', (rows: Rows<CountryTreasureRow>) => manager().parseLevels(rows));
registerTable('countryTreasureStep', (rows: Rows<CountryTreasureRow>) => manager().parseSteps(rows));
