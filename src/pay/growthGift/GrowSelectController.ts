/*
 * Receives the four messages about growth packs and hands each to the manager, which owns the
 * data. The list message replaces all packs, while the others update, add or remove some of them.
 */
import { Controller } from '#core/bus/Controller';
import { GrowSelectManager } from './GrowSelectManager';
import {
  M_ACT_GROW_GIFT_DELETE,
  M_ACT_GROWUP_GIFT_ADD,
  M_ACT_GROWUP_GIFT_LIST,
  M_ACT_GROWUP_GIFT_UPDATE,
} from './messages';

/**
 * Looks the manager up at each use, not when the module loads.
 */
const packs = () => GrowSelectManager.getInstance();

export class GrowSelectController extends Controller {
  override registerMsgHandler(): void {
    // The handlers are passed with `this` as their context, like the three below.
    this.socket.addMsgListener(M_ACT_GROWUP_GIFT_LIST, this.initGrowSelectListHandler, this);
    this.socket.addMsgListener(M_ACT_GROWUP_GIFT_UPDATE, this.updateGrowSelectHandler, this);
    this.socket.addMsgListener(M_ACT_GROWUP_GIFT_ADD, this.addGrowSelectHandler, this);
    this.socket.addMsgListener(M_ACT_GROW_GIFT_DELETE, this.delGrowSelectHandler, this);
  }

  private initGrowSelectListHandler(message: M_ACT_GROWUP_GIFT_LIST): void {
    packs().initGrowSelectListData(message);
  }

  private updateGrowSelectHandler(message: M_ACT_GROWUP_GIFT_UPDATE): void {
    packs().updateGrowSelectData(message);
  }

  private addGrowSelectHandler(message: M_ACT_GROWUP_GIFT_ADD): void {
    packs().addGrowSelectData(message);
  }

  private delGrowSelectHandler(message: M_ACT_GROW_GIFT_DELETE): void {
    packs().delGrowSelectData(message);
  }
}
