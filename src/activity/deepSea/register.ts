/*
 * Makes the event known to the game merely by being imported: its controller, its shop window and
 * its page among the operate activities.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { registerWindow } from '#ui/window/windows';
import { OPERATE_ACTIVITY_TYPE } from '../operate/OPERATE_ACTIVITY_TYPE';
import { registerOperatePage } from '../operate/operatePages';
import { DeepSeaShopPanel } from './DeepSeaShopPanel';
import { DeepSeaTreasureController } from './DeepSeaTreasureController';
import { DeepSeaTreasureManager } from './DeepSeaTreasureManager';
import { DeepSeaTreasureView } from './DeepSeaTreasureView';

/**
 * Adds the window's name to the shared type, so that opening it by name yields the right class.
 */
declare module '#ui/window/windows' {
  interface Windows {
    DeepSeaShopPanel: DeepSeaShopPanel;
  }
}

registerController(DeepSeaTreasureController);
registerWindow('DeepSeaShopPanel', DeepSeaShopPanel);
registerOperatePage(OPERATE_ACTIVITY_TYPE.DEEP_SEA_TREASURE, DeepSeaTreasureView, {
  // The dot shows while a free draw is left.
  hasDot: () => DeepSeaTreasureManager.getInstance().isShowBubble(),
  on: EventName.UPDATE_DEEP_SEA_BUBBLE,
});
