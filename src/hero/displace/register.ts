/*
 * Hooks displacing into the game on import: its controller, its page among the cultivation pages,
 * its parser for the star table, and the answers about the hero or card that is held.
 */
import { registerController } from '#core/app/controllers';
import { registerTable } from '#core/config/tables';
import { HeroUpgradeQualityPanelTab } from '#core/const/HeroUpgradeQualityPanelTab';
import { cultivationOfHeroes } from '../own/questions';
import { cultivationPages } from '../quality/cultivationPages';
import { HeroDisplaceController } from './HeroDisplaceController';
import { HeroDisplaceManager } from './HeroDisplaceManager';
import { HeroOperateTabView } from './HeroOperateTabView';
import { SourceType, type StarMapRow } from './rules';

/**
 * This is a function so that the manager is looked up at the time of a call and not while modules
 * are being loaded.
 */
const manager = () => HeroDisplaceManager.getInstance();

registerController(HeroDisplaceController);
cultivationPages[HeroUpgradeQualityPanelTab.DISPLACE] = HeroOperateTabView;
registerTable('heroStarMap', (table: Record<string, StarMapRow>) => manager().parseStarMap(table));
cultivationOfHeroes.displacedHeroId = () => manager().heldId(SourceType.HERO);
cultivationOfHeroes.displacedCardId = () => manager().heldId(SourceType.CARD);
