/*
 * Connects the god equipment windows with the server. Notifications from the views either open a
 * window or become a request, and the replies handled here go out again as success events for the
 * windows that listen. Wearing a piece differs: it counts as done when HeroManager reports a
 * change of god equipment. The hero kept when the wear window opens is the target of a later
 * put-on, so that window has to be opened first.
 */
import { Controller } from '#core/bus/Controller';
import { type BusData, EventName } from '#core/bus/EventName';
import { attempt } from '#core/wire/Attempt';
import { HeroManager } from '#hero/own/HeroManager';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { propOf } from '../prop/propOf';
import {
  C_GOD_EQUIP_REBUILD,
  C_GOD_EQUIP_REBUILD_SAVE,
  C_GOD_EQUIP_UPGRADE_STAR,
  C_GOD_EQUIP_UPGRADE_STAR_PREVIEW,
  C_GOD_EQUIP_WEAR,
  M_GOD_EQUIP_REBUILD,
  M_GOD_EQUIP_REBUILD_SAVE,
  M_GOD_EQUIP_UPGRADE_STAR,
  M_GOD_EQUIP_UPGRADE_STAR_PREVIEW,
  WearOp,
} from './commands';
import { GodEquipAddAttrView } from './GodEquipAddAttrView';

/**
 * Called without a receiver below, so `creatPanel` must not depend on `this`.
 */
const { creatPanel } = PopPanelManager;

export class GodEquipController extends Controller {
  /** The hero for whom the wear window was opened last. */
  wearHeroId = 0;

  override clear(): void {
    this.wearHeroId = 0;
  }

  override listNotification(): void {
    // The hero is stored before the window opens, because a put-on event from there is sent for
    // `wearHeroId` and not for a hero named in the event.
    this.addEventListener(EventName.OPEN_GOD_EQUIP_WEAR_PANEL, ({ data: { heroId, type } }) => {
      this.wearHeroId = heroId;
      creatPanel('godEquip.GodEquipWearPanel')?.showPanel(heroId, type);
    });
    this.addEventListener(EventName.OPEN_GOD_EQUIP_REBUILD_PANEL, ({ data }) =>
      creatPanel('godEquip.GodEquipRebuildPanel')?.showPanel(data),
    );
    this.addEventListener(EventName.OPEN_GOD_EQUIP_UPGRADE_STAR_PANEL, ({ data }) =>
      creatPanel('godEquip.GodEquipUpgradeStarPanel')?.showPanel(data),
    );
    this.addEventListener(EventName.OPEN_GOD_EQUIP_UPGRADE_STAR_OVERVIEW_PANEL, ({ data }) =>
      creatPanel('godEquip.GodEquipUpgradeStarOverviewPanel')?.showPanel(data),
    );
    this.addEventListener(EventName.OPEN_GOD_EQUIP_SHOW_ALL_PANEL, () =>
      creatPanel('godEquip.GodEquipShowAllPanel', true),
    );
    this.addEventListener(EventName.OPEN_GOD_EQUIP_SHOP_PANEL, () => creatPanel('godEquip.GodEquipShopPanel', true));
    this.addEventListener(EventName.GOD_EQUIP_WAER, ({ data }) => this.wear(data));
    this.addEventListener(EventName.GOD_EQUIP_REBUILD, ({ data }) =>
      attempt(C_GOD_EQUIP_REBUILD, data).until(M_GOD_EQUIP_REBUILD),
    );
    this.addEventListener(EventName.GOD_EQUIP_REBUILD_SAVE, ({ data }) =>
      attempt(C_GOD_EQUIP_REBUILD_SAVE, data).until(M_GOD_EQUIP_REBUILD_SAVE),
    );
    // A plain request, unlike its neighbours: no attempt waits for the preview, whose reply is
    // simply passed on by the listener below.
    this.addEventListener(EventName.GOD_EQUIP_UPGRADE_STAR_PREVIEW, ({ data }) =>
      this.socket.request(C_GOD_EQUIP_UPGRADE_STAR_PREVIEW, data),
    );
    this.addEventListener(EventName.GOD_EQUIP_UPGRADE_STAR, ({ data }) =>
      attempt(C_GOD_EQUIP_UPGRADE_STAR, data).until(M_GOD_EQUIP_UPGRADE_STAR),
    );
    this.addEventListener(EventName.OPEN_GOD_EQUIP_ADD_ATTR_VIEW, ({ data }) =>
      GodEquipAddAttrView.showTips(HeroManager.getInstance().getOneHeroInfoMsg(data)),
    );
    this.addEventListener(EventName.OPEN_GOD_EQUIP_ONE_KEY_SELL_PANEL, () =>
      creatPanel('godEquip.GodEquipOneKeySellPanel', true),
    );
    this.addEventListener(EventName.OPEN_SELL_RETURN_PRE_PANEL, () =>
      creatPanel('godEquip.GodEquipSellReturnPrePanel', true),
    );
  }

  override registerMsgHandler(): void {
    const { socket } = this;
    socket.addMsgListener(M_GOD_EQUIP_REBUILD, () => this.dispatcherEvent(EventName.GOD_EQUIP_REBUILD_SUCCESS));
    socket.addMsgListener(M_GOD_EQUIP_REBUILD_SAVE, () =>
      this.dispatcherEvent(EventName.GOD_EQUIP_REBUILD_SAVE_SUCCESS),
    );
    // The reply holds the piece in its wire form, so `propOf` turns it into an item record before
    // the views get it.
    socket.addMsgListener(M_GOD_EQUIP_UPGRADE_STAR, ({ piece }) =>
      this.dispatcherEvent(EventName.GOD_EQUIP_UPGRADE_STAR_SUCCESS, propOf(piece)),
    );
    socket.addMsgListener(M_GOD_EQUIP_UPGRADE_STAR_PREVIEW, ({ piece }) =>
      this.dispatcherEvent(EventName.GOD_EQUIP_UPGRADE_STAR_PREVIEW_SUCCESS, propOf(piece)),
    );
  }

  /**
   * Fills in both heroes of the request. Taking a piece off hero 7 arrives with heroId 7 alone, so
   * both fields become 7. Putting on a piece with oldHeroId 9 while `wearHeroId` is 7 sends heroId
   * 7 and oldHeroId 9; with neither hero in the event, oldHeroId is 0.
   */
  private wear({ op, id, type, ...wearer }: BusData['GOD_EQUIP_WAER']): void {
    const oldHeroId = wearer.oldHeroId ?? wearer.heroId ?? 0;
    const heroId = op === WearOp.PUT_ON ? this.wearHeroId : oldHeroId;
    attempt(C_GOD_EQUIP_WEAR, { op, heroId, type, id, oldHeroId }).until(
      HeroManager.getInstance(),
      EventName.HERO_GOD_EQUIP_CHANGE,
    );
  }
}
