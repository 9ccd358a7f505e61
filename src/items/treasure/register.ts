import { registerController } from '#core/app/controllers';
import { PropType } from '#core/const/PropType';
import { registerTips } from '#ui/tips/tipsOf';
import { TreasureController } from './TreasureController';
import { TreasureTips } from './TreasureTips';

registerController(TreasureController);
registerTips(PropType.TREASURE, (item, { showEquipBtn }) => TreasureTips.showTips(item, showEquipBtn));
