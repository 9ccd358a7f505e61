import { Controller } from '#core/bus/Controller';
import { CompoundManager } from '../forge/CompoundManager';
import { M_EQUIPPED_TREASURE_LIST } from './messages';

export class TreasureController extends Controller {
  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_EQUIPPED_TREASURE_LIST, this.onList, this);
  }

  /** Nobody reads the cells yet. @awaits treasures */
  private onList({ compoundList }: M_EQUIPPED_TREASURE_LIST): void {
    CompoundManager.getInstance().updateTreasureCompoundingList(compoundList);
  }
}
