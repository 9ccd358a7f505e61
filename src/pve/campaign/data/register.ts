/*
 * Runs when it is imported: it registers the campaign's controller and tells the core where each
 * table goes. Regions and guards are parsed by `MapManager`, while the other tables are kept as
 * plain rows in `CampaignTables`.
 */
import { registerController } from '#core/app/controllers';
import { registerTable } from '#core/config/tables';
import { CampaignDataController } from './CampaignDataController';
import { CampaignTables } from './CampaignTables';
import { MapManager } from './MapManager';
import type { GuardRow, RegionRow } from './rows';

/**
 * `Field` ties the rows to their field in `CampaignTables`, but `name` is a plain string that the
 * compiler does not check.
 */
function keep<Field extends keyof CampaignTables>(name: string, field: Field): void {
  registerTable(name, (rows: CampaignTables[Field]) => {
    CampaignTables.getInstance()[field] = rows;
  });
}

registerController(CampaignDataController);
registerTable('cityRegion', (rows: Record<number, RegionRow>) => MapManager.getInstance().parseRegionConfigData(rows));
registerTable('cityGuard', (rows: Record<number, GuardRow>) => MapManager.getInstance().parseGuardConfigData(rows));
keep('city', 'cities');
keep('cityPassAward', 'passAwards');
keep('cityChapterAward', 'chapterAwards');
keep('cityStarAward', 'starAwards');
keep('citySweepAward', 'sweepAwards');
keep('battlePre', 'milestones');
