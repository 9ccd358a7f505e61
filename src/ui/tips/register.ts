/*
 * Importing this module has the effect: it registers the controller of the tips and the tips for
 * debris.
 */
import { registerController } from '#core/app/controllers';
import { PropType } from '#core/const/PropType';
import { DebrisTips } from './DebrisTips';
import { GlobalTips } from './GlobalTips';
import { registerTips } from './tipsOf';

registerController(GlobalTips);
registerTips(PropType.DEBRIS, (item, { showCost }) => DebrisTips.showTips(item, showCost));
