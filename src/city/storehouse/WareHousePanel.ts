/*
 * Keeps a list of rows in step with the storehouse records of the manager. When the window opens,
 * it listens, draws what the manager already holds and then asks for new data on the bus.
 * `wareHouseController` turns that into a request, and the reply returns through the manager's
 * update event to `updateView`. Changes of the player's money or plundered amounts redraw the rows
 * without a request.
 */
import { EventName } from '#core/bus/EventName';
import { HandlerType } from '#core/const/HandlerType';
import type { Point } from '#engine/display/DisplayObject';
import type { Group } from '#engine/layout/Group';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { WareHouseItem } from './WareHouseItem';
import { wareHouseManager } from './wareHouseManager';

const PLAYER_CHANGES = [
  SelfPlayerVo.MONEY_UPDATE,
  SelfPlayerVo.UPDATE_PLUNDER_WOOD,
  SelfPlayerVo.UPDATE_PLUNDER_FORAGE,
  SelfPlayerVo.UPDATE_PLUNDER_IRONORE,
];

/** The window that shows what the storehouse protects from plunderers. */
export class WareHousePanel extends PopPanel {
  static readonly GET_WAREHOUSE_DATA = EventName.GET_WAREHOUSE_DATA;

  gGroupItems: Group;
  private readonly rows: WareHouseItem[] = [];

  constructor() {
    super('skins.wareHousePanel', Frame.MAIN_RISING);
    this.setImgTitle(58);
  }

  override active(): void {
    super.active();
    this.listen(wareHouseManager.getInstance(), EventName.WAREHOUSE_DATA_UPDATE, this.updateView);
    for (const type of PLAYER_CHANGES) this.listenPerFrame(RoleManager.selfPlayerVo, type, this.updateView);
    // Draws the records of the last reply first, so the window needn't wait for the server to show
    // them.
    this.updateView();
    this.appDispatcher(WareHousePanel.GET_WAREHOUSE_DATA);
  }

  override deActive(): void {
    super.deActive();
    // `splice(0)` empties the array as it hands out the rows, so the next opening can't reuse rows
    // that are back in the pool.
    for (const row of this.rows.splice(0)) row.dispose();
  }

  override getCloseTargetPos(): Point | null {
    return MainCityManager.getInstance().getClosePointByopenId(HandlerType.OPEN_STOREHOUSE);
  }

  private updateView(): void {
    const list = wareHouseManager.getInstance().getWareHouseList();
    // With four rows and three records, this removes and disposes the last row. With enough
    // records for all rows, it removes nothing.
    for (const row of this.rows.splice(list.length)) row.dispose();
    list.forEach((vo, i) => {
      // Takes a row from the pool only where this position has none; existing rows are refilled in
      // place.
      this.rows[i] ??= this.gGroupItems.addChild(WareHouseItem.getWareHouseItemView());
      this.rows[i].setData(vo);
    });
  }
}
