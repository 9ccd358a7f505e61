/*
 * Hooks god equipment into the game when the module is imported: the code runs for its side
 * effects and exports nothing. It hands the controller, windows, hero page, tips, theme tags and
 * config tables to the registries of the core and the UI. Windows are registered under names, and
 * the jump opens the shop by sending an event instead of creating the window itself. Callbacks
 * fetch the managers at the time they run, so importing this module does not ask for their
 * instances.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { registerRows, registerTable } from '#core/config/tables';
import { HandlerType } from '#core/const/HandlerType';
import { PropType } from '#core/const/PropType';
import { registerTag } from '#engine/theme/tags';
import { registerJump } from '#guide/functionOpen/jumps';
import { markHeroAndPage, registerHeroPage } from '#hero/info/heroPages';
import { PanelTabType } from '#hero/info/PanelTabType';
import { HeroManager } from '#hero/own/HeroManager';
import { itemQuestions } from '#ui/item/itemQuestions';
import { registerTips } from '#ui/tips/tipsOf';
import { registerWindow } from '#ui/window/windows';
import type { GodEquipRow, ShowAllRow } from './configs';
import { DropUpSelector } from './DropUpSelector';
import { GodEquipController } from './GodEquipController';
import { GodEquipManager } from './GodEquipManager';
import { GodEquipOneKeySellPanel } from './GodEquipOneKeySellPanel';
import { GodEquipRebuildPanel } from './GodEquipRebuildPanel';
import { GodEquipRows } from './GodEquipRows';
import { GodEquipSellReturnPrePanel } from './GodEquipSellReturnPrePanel';
import { GodEquipShopPanel } from './GodEquipShopPanel';
import { GodEquipShowAllPanel } from './GodEquipShowAllPanel';
import { GodEquipTips } from './GodEquipTips';
import { GodEquipUpgradeStarOverviewPanel } from './GodEquipUpgradeStarOverviewPanel';
import { GodEquipUpgradeStarPanel } from './GodEquipUpgradeStarPanel';
import { GodEquipWearPanel } from './GodEquipWearPanel';
import { HeroGodEquipTabView } from './HeroGodEquipTabView';
import { StarSide } from './StarSide';
import { SuitSkillView } from './SuitSkillView';

/**
 * Merges the window names into the shared `Windows` interface, which ties each name to its class
 * for the type checker. This has no effect at run time, so a new window needs both an entry here
 * and a `registerWindow` call with the same name.
 */
declare module '#ui/window/windows' {
  interface Windows {
    'godEquip.GodEquipOneKeySellPanel': GodEquipOneKeySellPanel;
    'godEquip.GodEquipRebuildPanel': GodEquipRebuildPanel;
    'godEquip.GodEquipSellReturnPrePanel': GodEquipSellReturnPrePanel;
    'godEquip.GodEquipShopPanel': GodEquipShopPanel;
    'godEquip.GodEquipShowAllPanel': GodEquipShowAllPanel;
    'godEquip.GodEquipUpgradeStarOverviewPanel': GodEquipUpgradeStarOverviewPanel;
    'godEquip.GodEquipUpgradeStarPanel': GodEquipUpgradeStarPanel;
    'godEquip.GodEquipWearPanel': GodEquipWearPanel;
  }
}

/**
 * Fetches the instance at each use, so nothing here holds on to an old one.
 */
const rows = () => GodEquipRows.getInstance();

registerController(GodEquipController);
registerWindow('godEquip.GodEquipOneKeySellPanel', GodEquipOneKeySellPanel);
registerWindow('godEquip.GodEquipRebuildPanel', GodEquipRebuildPanel);
registerWindow('godEquip.GodEquipSellReturnPrePanel', GodEquipSellReturnPrePanel);
registerWindow('godEquip.GodEquipShopPanel', GodEquipShopPanel);
registerWindow('godEquip.GodEquipShowAllPanel', GodEquipShowAllPanel);
registerWindow('godEquip.GodEquipUpgradeStarOverviewPanel', GodEquipUpgradeStarOverviewPanel);
registerWindow('godEquip.GodEquipUpgradeStarPanel', GodEquipUpgradeStarPanel);
registerWindow('godEquip.GodEquipWearPanel', GodEquipWearPanel);
registerHeroPage(PanelTabType.GOD_EQUIP, HeroGodEquipTabView);
// The cheap order matters little to the result, but both conditions do: a hero outside the battle
// line-up gets no mark, even when the manager finds something to do for it.
markHeroAndPage(
  PanelTabType.GOD_EQUIP,
  (hero) =>
    HeroManager.getInstance().checkHeroIsBattle(hero.heroId) &&
    GodEquipManager.getInstance().checkHeroGodEquipBubble(hero),
);
registerJump(HandlerType.OPEN_GOD_EQUIP_SHOP, () => GameDispatcher.send(EventName.OPEN_GOD_EQUIP_SHOP_PANEL));
registerTips(PropType.GOD_EQUIP, (piece, { isShowGodEquipBtn }) => GodEquipTips.showTips(piece, isShowGodEquipBtn));
registerTag('DropUpSelector', DropUpSelector);
registerTag('GodEquipStarSide', StarSide);
registerTag('SuitSkillView', SuitSkillView);
// These two tables go whole to a parser that builds its own records. The four below only name the
// collection in which their rows belong.
registerTable('godEquip', (table: Record<string, GodEquipRow>) => rows().parseKinds(table));
registerTable('godEquipShowAll', (table: Record<string, ShowAllRow>) =>
  GodEquipManager.getInstance().parseShowAllConfig(table),
);
// A function is passed and not the collection itself, so `suits` is read when the registry asks
// for it.
registerRows('godEquipSuit', () => rows().suits);
registerRows('godEquipSuitName', () => rows().suitNames);
registerRows('godEquipRebuild', () => rows().rebuilds);
registerRows('godEquipStar', () => rows().steps);

// Fills a slot that general item code can call, so that code can ask for the suit of a template
// without depending on this feature.
itemQuestions.suitOf = (tid) => rows().suitOf(tid);
