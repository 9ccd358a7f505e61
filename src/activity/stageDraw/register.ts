/*
 * Makes both draw reward events known to the client, each with its controller and its page under
 * the operate activities.
 */
import { registerController } from '#core/app/controllers';
import { registerOperatePage } from '../operate/operatePages';
import { TreasureSilverController, WisdomGoldController } from './controllers';
import { TREASURE_SILVER, WISDOM_GOLD } from './kinds';
import { TreasureSilverManager, WisdomGoldManager } from './StageDrawManager';
import { TreasureSilverView, WisdomGoldView } from './views';

registerController(TreasureSilverController);
registerController(WisdomGoldController);
registerOperatePage(TREASURE_SILVER.activity, TreasureSilverView, {
  // Looks at the rewards of all cycles, not just those shown. The info message sends the event
  // that goes with it.
  hasDot: () => TreasureSilverManager.getInstance().isCanGet(),
  on: TREASURE_SILVER.dotUpdate,
});
registerOperatePage(WISDOM_GOLD.activity, WisdomGoldView, {
  hasDot: () => WisdomGoldManager.getInstance().isCanGet(),
  on: WISDOM_GOLD.dotUpdate,
});
