import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { type Attempt, attempt } from '#core/wire/Attempt';
import { M_SYSTEM_ERROR } from '#core/wire/messages';
import { HeroRebirthGetPropPanel } from '#hero/altar/HeroRebirthGetPropPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { EquipDecomposeManager, returnsOf } from './EquipDecomposeManager';
import {
  C_EQUIP_REBIRTH,
  C_EQUIP_REBITTH_PRIVIEW,
  M_EQUIP_REBIRTH_RETRUN,
  M_EQUIP_REBITTH_PRIVIEW_RETURN,
} from './messages';

const WINDOW = 'equipdecompose.EquipDecomposePanel';

export class EquipDecompseController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.OPEN_EQUIP_DECOMPSE_PANEL, ({ data }) =>
      PopPanelManager.creatPanel(WINDOW, true)?.setData(data),
    );
  }

  override registerMsgHandler(): void {
    const manager = EquipDecomposeManager.getInstance();
    this.socket.addMsgListener(M_EQUIP_REBITTH_PRIVIEW_RETURN, (preview) =>
      manager.equipDecomposePreviewReturn(preview),
    );
    this.socket.addMsgListener(M_SYSTEM_ERROR, ({ cmdId }) => {
      if (cmdId === C_EQUIP_REBITTH_PRIVIEW.CMD && manager.previewRefused()) PopPanelManager.closePanel(WINDOW);
    });
    this.socket.addMsgListener(M_EQUIP_REBIRTH_RETRUN, ({ awardList }) =>
      HeroRebirthGetPropPanel.getInstance().showPanel2(returnsOf(awardList)),
    );
  }

  /** Forgets the requests of the last connection, which the server never answers. */
  override gameStartCallBack(): void {
    EquipDecomposeManager.getInstance().forgetRequests();
    PopPanelManager.closePanel(WINDOW);
  }

  getDecomposeMaterial(itemId: number): void {
    EquipDecomposeManager.getInstance().awaitPreview(itemId);
    this.socket.request(C_EQUIP_REBITTH_PRIVIEW, { itemId });
  }

  sendDecomposeCMD(itemId: number): Attempt<unknown> {
    return attempt(C_EQUIP_REBIRTH, { itemId }).until(M_EQUIP_REBIRTH_RETRUN);
  }
}
