/*
 * Connects the funds' managers with the event bus and the server. Each controller turns requests
 * from the views into commands and hands the server's messages to its manager, which keeps the
 * state. The controllers also have the red dots checked again when time or progress may change
 * them, such as on a new day. The tower and monthly funds have no command for buying here, while
 * the level up fund has one.
 */
import { App } from '#core/app/App';
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { attempt } from '#core/wire/Attempt';
import { TapGuard } from '#ui/widget/TapGuard';
import { BuildingFundManager, LevelFundManager, LevelUpFundManager } from './levelFunds';
import * as wire from './messages';
import { OverFundManager } from './OverFundManager';
import { TowerInvestManager } from './TowerInvestManager';

/**
 * The update event whose data is the id of a claimed reward. Claims of both the level up fund and
 * the building fund wait for it.
 */
const { UPDATE } = LevelFundManager;
/**
 * The managers are fetched at each use, so importing this module doesn't create them.
 */
const tower = () => TowerInvestManager.getInstance();
const monthly = () => OverFundManager.getInstance();
const levelUp = () => LevelUpFundManager.getInstance();
const building = () => BuildingFundManager.getInstance();

export class TowerInvestController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.REQUEST_TOWER_INVEST_DRAW, ({ data }) =>
      attempt(wire.C_TOWER_INVEST_STAGE_DRAW, data).until(wire.M_TOWER_INVEST_STAGE_DRAW),
    );
    // isCanDraw does nothing while the tower is closed. An upgrade of the main city may open it,
    // so the dot is checked again.
    this.addEventListener(EventName.MAIN_CITY_UPGRADE_LEVEL, () => tower().isCanDraw());
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(wire.M_TOWER_INVEST_CFG, (message) => tower().onItemCfgHandler(message));
    this.socket.addMsgListener(wire.M_TOWER_INVEST_INFO, (message) => tower().onBaseInfoHandler(message));
    this.socket.addMsgListener(wire.M_TOWER_INVEST_STAGE_DRAW, (message) => tower().onStageDrawHandler(message));
  }

  override gameStartCallBack(): void {
    // Checks the dot once more at the start of the game, as an info message may have come while
    // the tower still counted as closed.
    tower().isCanDraw();
  }
}

export class OverFundController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.REQUEST_OVER_FUND_AWARD, ({ data }) =>
      attempt(wire.C_MONTH_INVEST_DRAW, data).until(wire.M_MONTH_INVEST_DRAW),
    );
    // The manager only sends this event after a change and leaves the dots to this listener.
    // checkBubble doesn't send the event itself, so there is no loop.
    this.addEventListener(EventName.OVER_FUND_ITEM_UPDATE, () => monthly().checkBubble());
    // On a new day another award can be claimed, which the red dot has to show.
    this.addEventListener(EventName.NEW_DAY, () => this.dispatcherEvent(EventName.OVER_FUND_ITEM_UPDATE));
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(wire.M_MONTH_INVEST_CFG_INFO, (message) => monthly().initOverFundConfigHandler(message));
    this.socket.addMsgListener(wire.M_MONTH_INVEST_INFO, (message) => monthly().initOverFundHandler(message));
    this.socket.addMsgListener(wire.M_MONTH_INVEST_DRAW, (message) => monthly().updateAwardHandler(message));
  }

  override gameStartCallBack(): void {
    monthly().checkBubble();
  }
}

export class LevelUpFundController extends Controller {
  /**
   * Drops claims that follow too soon after the last one. Each of the two controllers has its own
   * guard, so a claim from one fund doesn't hold up the other.
   */
  private readonly claims = new TapGuard(App.getAwardDelayTime);

  override listNotification(): void {
    this.addEventListener(EventName.BUY_LEVEL_UP_FUND, () =>
      attempt(wire.C_ACTIVITY_GROW_INVEST_ROLL).until(wire.M_ACTIVITY_GROW_INVEST_INFO),
    );
    this.addEventListener(EventName.GET_LEVEL_UP_FUND_REWARD, ({ data: id }) => {
      if (!this.claims.pass()) return;
      // The update has to carry the id of this claim. With id 3, an update for id 2 doesn't end
      // the attempt.
      attempt(wire.C_ACTIVITY_GROW_INVEST_GET, { id }).until(levelUp(), UPDATE, ({ data }) => data === id);
    });
    this.addEventListener(EventName.LEVEL_UP_FUND_REDICON, () => levelUp().IsFirstOpen());
    this.addEventListener(EventName.NEW_DAY, () => levelUp().remind());
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(wire.M_ACTIVITY_GROW_INVEST_CFG, (message) => levelUp().parseConfigData(message));
    this.socket.addMsgListener(wire.M_ACTIVITY_GROW_INVEST_INFO, (message) => levelUp().parseStateData(message));
  }
}

export class BuildingFundController extends Controller {
  private readonly claims = new TapGuard(App.getAwardDelayTime);

  override listNotification(): void {
    this.addEventListener(EventName.GET_BUILDING_FUND_REWARD, ({ data: id }) => {
      // The guard comes before the attempt, so a dropped tap sends no command at all.
      if (!this.claims.pass()) return;
      // Works like the claim of the level up fund, but waits for the update of the building fund's
      // own manager.
      attempt(wire.C_BUILDING_FUND_GET, { id }).until(building(), UPDATE, ({ data }) => data === id);
    });
    this.addEventListener(EventName.BUILDING_FUND_REDICON, () => building().IsFirstOpen());
    // A new day needs no message from the server here, as the manager is told directly.
    this.addEventListener(EventName.NEW_DAY, () => building().remind());
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(wire.M_BUILDING_FUND_CFG, (message) => building().parseConfigData(message));
    this.socket.addMsgListener(wire.M_BUILDING_FUND_INFO, (message) => building().parseStateData(message));
  }
}
