/*
 * Adds the controller of the equipment tips and makes `EquipTips.showTips` the tips for props of
 * type `EQUIP`.
 */
import { registerController } from '#core/app/controllers';
import { PropType } from '#core/const/PropType';
import { registerTips } from '#ui/tips/tipsOf';
import { EquipTips } from './EquipTips';
import { EquipTipsController } from './EquipTipsController';

registerController(EquipTipsController);
registerTips(PropType.EQUIP, EquipTips.showTips);
