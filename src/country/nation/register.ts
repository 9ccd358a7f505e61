/*
 * Connects the nation's data to the rest of the program as a side effect of being imported;
 * nothing is exported. Config tables on donations and nobility go to `CampSystemManager`, the
 * others to `CountryManager`. The last step supplies the map with the names of nations.
 */
import { registerController } from '#core/app/controllers';
import { registerRows, registerTable } from '#core/config/tables';
import { escapeMarkup } from '#engine/text/markup';
import { nationOfMap } from '#warmap/tile/questions';
import { CampSystemManager } from './CampSystemManager';
import { CountryController } from './CountryController';
import { CountryManager } from './CountryManager';
import type { CountryLevelRow, CountryTaskRow, DonateCfgVo, NobilityBonusRow, NobilityRow, OfficeRow } from './configs';

type Table<Row> = Record<string, Row>;

/**
 * A function, not a constant, so the singleton is fetched when a callback runs and not while this
 * module loads.
 */
const country = () => CountryManager.getInstance();
const nobility = () => CampSystemManager.getInstance();

registerController(CountryController);

// `registerRows` is given a getter for where the rows belong, while `registerTable` passes the
// whole table to a parser.
registerRows('countryConfig', () => country().tables.mainCityRows);
registerRows('countryHonourStep', () => country().tables.honourSteps);
registerRows('countryHonourRank', () => country().tables.honourRankAwards);
registerRows('countryHonourBox', () => country().tables.honourBoxRows);
registerTable('countryLevel', (table: Table<CountryLevelRow>) => country().tables.parseLevelCfg(table));
registerTable('countryOffice', (table: Table<OfficeRow>) => country().tables.parseOfficeCfg(table));
registerTable('countryTask', (table: Table<CountryTaskRow>) => country().tables.parseCountryTaskCfg(table));
registerTable('countryTaskMerged', (table: Table<CountryTaskRow>) =>
  country().tables.parseCountryTaskMergeAfterCfg(table),
);
registerTable('countryDonate', (table: Table<DonateCfgVo>) => nobility().parseDonateCfg(table));
registerTable('nobility', (table: Table<NobilityRow>) => nobility().parseNobilityCFG(table));
registerTable('nobilityBonus', (table: Table<NobilityBonusRow>) => nobility().parseAddProduceCfg(table));

// Escaped here because nations can choose their names; a caller that puts the result into markup
// mustn't escape it again.
nationOfMap.getCampName = (camp) => escapeMarkup(country().getCampName(camp));
