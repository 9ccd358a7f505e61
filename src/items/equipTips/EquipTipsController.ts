/*
 * Opens the tip of another player's piece when the bus asks for it, passing on the piece and its
 * wearer.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { OtherEquipTips } from './OtherEquipTips';

export class EquipTipsController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.TIPS_OTHER_EQUIP_TIPS, ({ data }) =>
      OtherEquipTips.showTips(data.propVo, data.heroVo),
    );
  }
}
