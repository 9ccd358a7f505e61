/*
 * Makes the star pages known to the rest of the client. It exports nothing: importing it runs the
 * registrations.
 */
import { registerController } from '#core/app/controllers';
import { registerWindow } from '#ui/window/windows';
import { markHeroPage, registerHeroPage } from '../info/heroPages';
import { PanelTabType } from '../info/PanelTabType';
import { HeroManager } from '../own/HeroManager';
import { HeroStarController } from './HeroStarController';
import { HeroUpgradeStagePreviewPanel } from './HeroUpgradeStagePreviewPanel';
import { HeroUpgradeStarTabView } from './HeroUpgradeStarTabView';
import { HeroChangeTalentPanel } from './talent/HeroChangeTalentPanel';

/**
 * Merges the two names into the shared interface, which ties each name to its window's type.
 */
declare module '#ui/window/windows' {
  interface Windows {
    'hero.HeroChangeTalentPanel': HeroChangeTalentPanel;
    'hero.HeroUpgradeStagePreviewPanel': HeroUpgradeStagePreviewPanel;
  }
}

registerController(HeroStarController);
registerWindow('hero.HeroChangeTalentPanel', HeroChangeTalentPanel);
registerWindow('hero.HeroUpgradeStagePreviewPanel', HeroUpgradeStagePreviewPanel);
registerHeroPage(PanelTabType.HERO_UPGRADESTAR, HeroUpgradeStarTabView);
// The manager is fetched when the mark is checked, not while this module loads.
markHeroPage(PanelTabType.HERO_UPGRADESTAR, (hero) => HeroManager.getInstance().checkHeroCanUpgradeStar(hero));
