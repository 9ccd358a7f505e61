/*
 * Makes the altar known to the client just by being imported: its controller, its windows, the
 * reader of its summon table and its page in the cultivation panel.
 */
import { registerController } from '#core/app/controllers';
import { registerTable } from '#core/config/tables';
import { HeroUpgradeQualityPanelTab } from '#core/const/HeroUpgradeQualityPanelTab';
import { registerWindow } from '#ui/window/windows';
import { cultivationPages } from '../quality/cultivationPages';
import { HeroAltarController } from './HeroAltarController';
import { HeroAltarManager, type SummonRow } from './HeroAltarManager';
import { HeroAltarPanel } from './HeroAltarPanel';
import { HeroRebirthTabView } from './HeroRebirthTabView';
import { HeroRebirthSelectPanel, HeroRollbackSelectPanel } from './selectPanels';

/**
 * Ties each key to its window class for the type checker. The `registerWindow` calls below do the
 * same at run time, so a key must be spelt alike in both.
 */
declare module '#ui/window/windows' {
  interface Windows {
    'heroAltar.HeroAltarPanel': HeroAltarPanel;
    'heroAltar.HeroRebirthSelectPanel': HeroRebirthSelectPanel;
    'heroAltar.HeroRollbackSelectPanel': HeroRollbackSelectPanel;
  }
}

registerController(HeroAltarController);
registerWindow('heroAltar.HeroAltarPanel', HeroAltarPanel);
registerWindow('heroAltar.HeroRebirthSelectPanel', HeroRebirthSelectPanel);
registerWindow('heroAltar.HeroRollbackSelectPanel', HeroRollbackSelectPanel);
// The manager is fetched inside the function, so only when the rows are handed over.
registerTable('heroSummon', (rows: Record<string, SummonRow>) =>
  HeroAltarManager.getInstance().parseHeroSummonConfig(rows),
);
cultivationPages[HeroUpgradeQualityPanelTab.REBIRTH] = HeroRebirthTabView;
