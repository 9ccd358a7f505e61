/*
 * Makes the report feature known to the rest of the program, as a side effect of being imported.
 * Controllers listen for events, tags give skins the views by name, windows can be created by
 * name, and the mail gets a row view for each of three tabs. It has to run before any of these are
 * looked up.
 */
import { registerController } from '#core/app/controllers';
import { MailPanelTabType } from '#core/const/MailPanelTabType';
import { registerTag } from '#engine/theme/tags';
import { reportRows } from '#social/mail/reportRows';
import { registerWindow } from '#ui/window/windows';
import { BattleLogController } from './BattleLogController';
import { FightCollectDetailView } from './FightCollectDetailView';
import { FightCountryDetailsPanel } from './FightCountryDetailsPanel';
import { FightMonsterDetailView } from './FightMonsterDetailView';
import { FightKDAColumns } from './kda/FightKDAColumns';
import { MapFieldBossReportPanel } from './MapFieldBossReportPanel';
import { MapFightDetailsPanel } from './MapFightDetailsPanel';
import { MapOutputItemView } from './MapOutputItemView';
import { ReportBanner } from './ReportBanner';
import { ReportController } from './ReportController';
import { ReportSideView } from './ReportSideView';
import { FightCollectItemView } from './row/FightCollectItemView';
import { FightMonsterItemView } from './row/FightMonsterItemView';
import { MapFightReportItemView } from './row/MapFightReportItemView';
import { TileLink } from './TileLink';

/**
 * Adds the window names to the shared interface for the compiler only. Nothing is registered by it
 * at run time, so a new window needs both an entry here and a `registerWindow` call below.
 */
declare module '#ui/window/windows' {
  interface Windows {
    'warMap.FightCollectDetailView': FightCollectDetailView;
    'warMap.FightCountryDetailsPanel': FightCountryDetailsPanel;
    'warMap.FightMonsterDetailView': FightMonsterDetailView;
    'warMap.MapFieldBossReportPanel': MapFieldBossReportPanel;
    'warMap.MapFightDetailsPanel': MapFightDetailsPanel;
  }
}

registerController(BattleLogController);
registerController(ReportController);
// Tags are plain strings, separate from the class names: renaming a class leaves its tag as it
// was.
registerTag('FightKDAColumns', FightKDAColumns);
registerTag('MapOutputItemView', MapOutputItemView);
registerTag('ReportBanner', ReportBanner);
registerTag('ReportSideView', ReportSideView);
registerTag('TileLink', TileLink);
// These names must match the ones that `ReportController` passes to `creatPanel`.
registerWindow('warMap.FightCollectDetailView', FightCollectDetailView);
registerWindow('warMap.FightCountryDetailsPanel', FightCountryDetailsPanel);
registerWindow('warMap.FightMonsterDetailView', FightMonsterDetailView);
registerWindow('warMap.MapFieldBossReportPanel', MapFieldBossReportPanel);
registerWindow('warMap.MapFightDetailsPanel', MapFightDetailsPanel);

// Keyed by tab, so a later assignment for the same tab would replace the row view.
reportRows[MailPanelTabType.MONSTER] = FightMonsterItemView;
reportRows[MailPanelTabType.COLLECT] = FightCollectItemView;
reportRows[MailPanelTabType.FIGHT] = MapFightReportItemView;
