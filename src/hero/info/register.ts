/*
 * Connects the hero's window to the rest of the client as a side effect of being imported. It
 * registers the controller, the windows by key, the pages of the first two tabs and the tags for
 * custom elements. Nothing is exported, so an import is all that is needed to run it.
 */
import { registerController } from '#core/app/controllers';
import { registerTag } from '#engine/theme/tags';
import { registerWindow } from '#ui/window/windows';
import { HeroAttrDetailPanel } from './HeroAttrDetailPanel';
import { HeroEquipGrid } from './HeroEquipGrid';
import { HeroEquipSelectPanel } from './HeroEquipSelectPanel';
import { HeroFactsView } from './HeroFactsView';
import { HeroInfoController } from './HeroInfoController';
import { HeroInfoPanel } from './HeroInfoPanel';
import { HeroInfoTabView } from './HeroInfoTabView';
import { HeroLevelUpTabView } from './HeroLevelUpTabView';
import { HeroPropertyView } from './HeroPropertyView';
import { HeroSoulWeaponSlot } from './HeroSoulWeaponSlot';
import { registerHeroPage } from './heroPages';
import { OtherHeroInfoPanel } from './OtherHeroInfoPanel';
import { PanelTabType } from './PanelTabType';

/**
 * Merges the keys into the shared interface for the type checker only. They have to match the
 * strings registered below.
 */
declare module '#ui/window/windows' {
  interface Windows {
    'hero.HeroAttrDetailPanel': HeroAttrDetailPanel;
    'hero.HeroEquipSelectPanel': HeroEquipSelectPanel;
    'hero.HeroInfoPanel': HeroInfoPanel;
    'hero.HeroPropertyView': HeroPropertyView;
    'hero.OtherHeroInfoPanel': OtherHeroInfoPanel;
  }
}

registerController(HeroInfoController);
registerWindow('hero.HeroAttrDetailPanel', HeroAttrDetailPanel);
registerWindow('hero.HeroEquipSelectPanel', HeroEquipSelectPanel);
registerWindow('hero.HeroInfoPanel', HeroInfoPanel);
registerWindow('hero.HeroPropertyView', HeroPropertyView);
registerWindow('hero.OtherHeroInfoPanel', OtherHeroInfoPanel);
// `tabsOf` leaves out a tab without a page, so dropping one of these lines would hide its tab
// rather than raise an error.
registerHeroPage(PanelTabType.HERO_INFO_TAB, HeroInfoTabView);
registerHeroPage(PanelTabType.HERO_LEVEL_UP, HeroLevelUpTabView);
registerTag('HeroEquipGrid', HeroEquipGrid);
registerTag('HeroFactsView', HeroFactsView);
registerTag('HeroSoulWeaponSlot', HeroSoulWeaponSlot);
