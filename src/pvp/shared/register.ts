/*
 * Registers the controller, the windows and the tags of the shared PvP code as a side effect of
 * being imported. The declaration adds the same window names to `Windows`, so each name must match
 * in both places.
 */
import { registerController } from '#core/app/controllers';
import { registerTag } from '#engine/theme/tags';
import { registerWindow } from '#ui/window/windows';
import { ArenaCoinBuyView } from './ArenaCoinBuyView';
import { FightDrawLotteryPanel, LotteryCard } from './FightDrawLotteryPanel';
import { PvpController } from './PvpController';
import { PvpHead } from './PvpHead';

declare module '#ui/window/windows' {
  interface Windows {
    'arena.ArenaCoinBuyView': ArenaCoinBuyView;
    'fight.FightDrawLotteryPanel': FightDrawLotteryPanel;
  }
}

registerController(PvpController);
registerWindow('arena.ArenaCoinBuyView', ArenaCoinBuyView);
registerWindow('fight.FightDrawLotteryPanel', FightDrawLotteryPanel);
registerTag('LotteryCard', LotteryCard);
registerTag('PvpHead', PvpHead);
