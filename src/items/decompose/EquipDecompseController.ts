/*
 * Opens the dialog and speaks with the server for it. A preview's answer goes to the manager, and
 * the awards of a finished decomposition go to the window of gains. Both requests return their
 * attempt, so that the panel can react to its end.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { type Attempt, attempt, attemptFreely } from '#core/wire/Attempt';
import { HeroRebirthGetPropPanel } from '#hero/altar/HeroRebirthGetPropPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { EquipDecomposeManager, returnsOf } from './EquipDecomposeManager';
import {
  C_EQUIP_REBIRTH,
  C_EQUIP_REBITTH_PRIVIEW,
  M_EQUIP_REBIRTH_RETRUN,
  M_EQUIP_REBITTH_PRIVIEW_RETURN,
} from './messages';

export class EquipDecompseController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.OPEN_EQUIP_DECOMPSE_PANEL, ({ data }) =>
      PopPanelManager.creatPanel('equipdecompose.EquipDecomposePanel', true)?.setData(data),
    );
  }

  override registerMsgHandler(): void {
    // Listens apart from the attempt, so showing the gains doesn't depend on the panel that sent
    // the command.
    this.socket.addMsgListener(M_EQUIP_REBIRTH_RETRUN, ({ awardList }) =>
      HeroRebirthGetPropPanel.getInstance().showPanel2(returnsOf(awardList)),
    );
  }

  /** Asks for a piece's price and returns. The answer doesn't name the piece, but answers come in order. */
  getDecomposeMaterial(itemId: number): Attempt<unknown> {
    const manager = EquipDecomposeManager.getInstance();
    manager.forgetPreview();
    // The answer is stored under the id of its own request. If piece A is asked for and then B,
    // A's terms are filed under A, and a panel that shows B goes on waiting.
    return attemptFreely(C_EQUIP_REBITTH_PRIVIEW, { itemId })
      .until(M_EQUIP_REBITTH_PRIVIEW_RETURN)
      .done((preview) => manager.equipDecomposePreviewReturn(itemId, preview));
  }

  sendDecomposeCMD(itemId: number): Attempt<unknown> {
    return attempt(C_EQUIP_REBIRTH, { itemId }).until(M_EQUIP_REBIRTH_RETRUN);
  }
}
