/*
 * Hooks the treasure code into the client through calls that run once when this module is loaded.
 * The table parser and the two questions fetch `TreasureManager` inside their callbacks, so it is
 * looked up when they are called and not during loading.
 */
import { registerController } from '#core/app/controllers';
import { registerTable } from '#core/config/tables';
import { PropType } from '#core/const/PropType';
import { hudQuestions } from '#maincity/hud/hudQuestions';
import { itemQuestions } from '#ui/item/itemQuestions';
import { registerTips } from '#ui/tips/tipsOf';
import { registerWindow } from '#ui/window/windows';
import { TreasureBagPanel } from './TreasureBagPanel';
import type { TreasureCellRow } from './TreasureCellConfigVo';
import { TreasureController } from './TreasureController';
import { TreasureManager } from './TreasureManager';
import { TreasureReplacePanel } from './TreasureReplacePanel';
import { TreasureTips } from './TreasureTips';
import { TreasureWarehousePanel } from './TreasureWarehousePanel';

/**
 * This merges the window names into the shared interface for the type checker and does nothing at
 * run time.
 */
declare module '#ui/window/windows' {
  interface Windows {
    'treasure.TreasureBagPanel': TreasureBagPanel;
    'treasure.TreasureReplacePanel': TreasureReplacePanel;
    'treasure.TreasureWarehousePanel': TreasureWarehousePanel;
  }
}

registerController(TreasureController);
// If `showEquipBtn` is undefined, the default of `showTips` applies and the button is shown.
registerTips(PropType.TREASURE, (item, { showEquipBtn }) => TreasureTips.showTips(item, showEquipBtn));
registerWindow('treasure.TreasureBagPanel', TreasureBagPanel);
registerWindow('treasure.TreasureReplacePanel', TreasureReplacePanel);
registerWindow('treasure.TreasureWarehousePanel', TreasureWarehousePanel);
registerTable('treasureCell', (rows: Record<string, TreasureCellRow>) =>
  TreasureManager.getInstance().parseCells(rows),
);

itemQuestions.wearsTreasure = (tid) => TreasureManager.getInstance().isEquippedTreasureByTid(tid);
// This check joins a list, whereas `wearsTreasure` above is a single slot that a second assignment
// would overwrite.
hudQuestions.dots.avatar.push(() => TreasureManager.getInstance().isAddBubble());
