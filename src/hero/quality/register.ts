/*
 * Connects the quality step to the game when it is imported: its table, page, controller, window
 * and jump. The table's rows go to the manager, while the jump just sends the event that asks for
 * the window.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { registerTable } from '#core/config/tables';
import { HandlerType } from '#core/const/HandlerType';
import { HeroUpgradeQualityPanelTab } from '#core/const/HeroUpgradeQualityPanelTab';
import { registerJump } from '#guide/functionOpen/jumps';
import { registerWindow } from '#ui/window/windows';
import { cultivationPages } from './cultivationPages';
import { HeroUpgradeQualityController } from './HeroUpgradeQualityController';
import { HeroUpgradeQualityManager } from './HeroUpgradeQualityManager';
import { HeroUpgradeQualityTabPanel } from './HeroUpgradeQualityTabPanel';
import { HeroUpgradeQualityTabView } from './HeroUpgradeQualityTabView';
import type { QualityRow } from './QualityRow';

/**
 * Adds the window's name to the shared `Windows` type. The name must be the same as in
 * `registerWindow` below.
 */
declare module '#ui/window/windows' {
  interface Windows {
    'heroUpgradeQuality.HeroUpgradeQualityTabPanel': HeroUpgradeQualityTabPanel;
  }
}

registerTable('heroQuality', (rows: Record<string, QualityRow>) =>
  HeroUpgradeQualityManager.getInstance().parseData(rows),
);
// Fills this feature's entry in the shared record of pages.
cultivationPages[HeroUpgradeQualityPanelTab.QUALITY] = HeroUpgradeQualityTabView;
registerController(HeroUpgradeQualityController);
registerWindow('heroUpgradeQuality.HeroUpgradeQualityTabPanel', HeroUpgradeQualityTabPanel);
// The event goes out without data, so a jump names neither a tab nor a hero.
registerJump(HandlerType.OPEN_UPGRADE_QUALITY, () => GameDispatcher.send(EventName.OPEN_HERO_UPGRADE_QUALITY_PANEL));
