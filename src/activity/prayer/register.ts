/*
 * Connects the prayers to the rest of the client and exports nothing: importing the module runs
 * the registrations. They cover the controller, the config tables, the windows and the mark on the
 * hero page.
 */
import { registerController } from '#core/app/controllers';
import { registerRows } from '#core/config/tables';
import { markHeroPage } from '#hero/info/heroPages';
import { PanelTabType } from '#hero/info/PanelTabType';
import { registerWindow } from '#ui/window/windows';
import { GodEquipmentPrayController } from './GodEquipmentPrayController';
import { GodEquipmentPrayMainView } from './GodEquipmentPrayMainView';
import { GodEquipmentPrayManager } from './GodEquipmentPrayManager';
import { GodEquipmentPrayResultPanel } from './GodEquipmentPrayResultPanel';
import { GodEquipmentPrayTips } from './GodEquipmentPrayTips';
import { GodEquipmentPrayWishPanel } from './GodEquipmentPrayWishPanel';
import { GodEquipmentStageRewardPanel } from './GodEquipmentStageRewardPanel';
import { PrayType } from './messages';

/**
 * Adds the window names to the shared interface, so that code opening a window by name gets its
 * type. `PrayPage` relies on this when it calls `setTips` on the result.
 */
declare module '#ui/window/windows' {
  interface Windows {
    GodEquipmentPrayMainView: GodEquipmentPrayMainView;
    GodEquipmentPrayResultPanel: GodEquipmentPrayResultPanel;
    GodEquipmentPrayTips: GodEquipmentPrayTips;
    GodEquipmentPrayWishPanel: GodEquipmentPrayWishPanel;
    GodEquipmentStageRewardPanel: GodEquipmentStageRewardPanel;
  }
}

/**
 * A function, so that the manager is fetched when it is needed and not while modules are still
 * loading.
 */
const prayers = () => GodEquipmentPrayManager.getInstance();

registerController(GodEquipmentPrayController);
registerRows('godEquipPray', () => prayers().prices);
// The two wish lists share a record class but fill separate tables, as an id is looked up within
// its type.
registerRows('godEquipPrayFirst', () => prayers().wishes[PrayType.FIRST]);
registerRows('godEquipPraySecond', () => prayers().wishes[PrayType.SECOND]);
registerWindow('GodEquipmentPrayMainView', GodEquipmentPrayMainView);
registerWindow('GodEquipmentPrayResultPanel', GodEquipmentPrayResultPanel);
registerWindow('GodEquipmentPrayTips', GodEquipmentPrayTips);
registerWindow('GodEquipmentPrayWishPanel', GodEquipmentPrayWishPanel);
registerWindow('GodEquipmentStageRewardPanel', GodEquipmentStageRewardPanel);
// Evaluated at each call, so the mark follows the current state.
markHeroPage(PanelTabType.GOD_EQUIP, () => GodEquipmentPrayManager.getInstance().isGodEquipShowBubble());
