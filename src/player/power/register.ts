/*
 * Makes the power controller and its window known to the game, and gives SelfPlayerVo the function
 * that shows a rise.
 */
import { registerController } from '#core/app/controllers';
import { registerWindow } from '#ui/window/windows';
import { SelfPlayerVo } from '../role/SelfPlayerVo';
import { FightingPowerController } from './FightingPowerController';
import { FightingPowerPanel } from './FightingPowerPanel';
import { PromotionTips } from './PromotionTips';

declare module '#ui/window/windows' {
  interface Windows {
    'fightingPower.FightingPowerPanel': FightingPowerPanel;
  }
}

registerController(FightingPowerController);
registerWindow('fightingPower.FightingPowerPanel', FightingPowerPanel);
// The static method can be handed over unbound, as it does not use `this`.
SelfPlayerVo.showRise = PromotionTips.delaySetData;
