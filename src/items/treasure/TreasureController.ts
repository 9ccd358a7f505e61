/*
 * Connects the treasure windows, the server and TreasureManager. Events from the interface open
 * panels or become requests; the answers from the server update the manager, which then sends its
 * own events. Worn treasures therefore change only after an answer, never at the tap. The same
 * events make the main screen check its bubble again.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { MainCityInfoVo } from '#maincity/level/MainCityInfoVo';
import { MainCityPanelManager } from '#maincity/level/MainCityPanelManager';
import { Message } from '#ui/message/Message';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { BagManager } from '../bag/BagManager';
import { CompoundManager } from '../forge/CompoundManager';
import {
  C_EQUIP_TREASURE,
  C_UNDRESS_TREASURE,
  M_EQUIP_TREASURE,
  M_EQUIPPED_TREASURE_LIST,
  M_UNDRESS_TREASURE,
} from './messages';
import { TreasureManager } from './TreasureManager';

const TEXT_PUT_IN = 33134;
const TEXT_TAKEN_OFF = 33135;
const TEXT_REPLACED = 33136;

export class TreasureController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.OPEN_TREASURE_BAG_PANEL, ({ data }) =>
      PopPanelManager.creatPanel('treasure.TreasureBagPanel')?.showPanel(data),
    );
    this.addEventListener(EventName.OPEN_TREASURE_WAREHOUSE_PANEL, () =>
      PopPanelManager.creatPanel('treasure.TreasureWarehousePanel')?.showPanel(),
    );
    this.addEventListener(EventName.OPEN_TREASURE_REPLACE_PANEL, ({ data }) =>
      PopPanelManager.creatPanel('treasure.TreasureReplacePanel')?.showPanel(data),
    );
    this.addEventListener(EventName.EQUIP_TREASURE, ({ data }) => this.socket.request(C_EQUIP_TREASURE, data));
    this.addEventListener(EventName.UNDRESS_TREASURE, ({ data }) => this.socket.request(C_UNDRESS_TREASURE, data));

    // Whether a cell waits for a treasure depends on what is worn, on the bag and on the city
    // level, so a change in any of these has to refresh the mark.
    const refreshDot = () => this.dispatcherEvent(EventName.REFRESH_MAIN_UI_HEAD_BUBBLE);
    this.addEventListener(EventName.EQUIPPED_TREASURE_LIST_UPDATE, refreshDot);
    this.addEventListener(EventName.EQUIPPED_TREASURE_UPDATE, refreshDot);
    BagManager.getInstance().addEventListener(BagManager.UPDATE, refreshDot);
    MainCityPanelManager.getInstance().mainCityInfoVo.addEventListener(MainCityInfoVo.MAINCITY_EXP_CHANGE, refreshDot);
  }

  override registerMsgHandler(): void {
    const manager = TreasureManager.getInstance();
    // One message feeds two managers: the worn treasures go to this one, the treasures still being
    // made to CompoundManager.
    this.socket.addMsgListener(M_EQUIPPED_TREASURE_LIST, (message) => {
      manager.updateEquippedTreasureList(message);
      CompoundManager.getInstance().updateTreasureCompoundingList(message.compoundList);
    });
    this.socket.addMsgListener(M_EQUIP_TREASURE, ({ cellId: { value: cellId }, itemInfo }) => {
      // The text must be chosen before the update. Afterwards the cell is filled in either case,
      // and the player would read that he had replaced something even if the cell was empty.
      Message.say(manager.getEquippedTreasureByCellId(cellId) ? TEXT_REPLACED : TEXT_PUT_IN);
      manager.updateEquippedTreasure(cellId, itemInfo);
    });
    this.socket.addMsgListener(M_UNDRESS_TREASURE, ({ cellId }) => {
      Message.say(TEXT_TAKEN_OFF);
      // Without an item record the manager empties the cell.
      manager.updateEquippedTreasure(cellId.value);
    });
  }
}
