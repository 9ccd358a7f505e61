/*
 * Links the adventure's windows, its manager and the server. Events open and close windows;
 * messages from the server go into HeroRiskManager or are shown at once; the `send` methods carry
 * the player's actions out. Most of these go through `ask`, whose attempt succeeds on a return
 * code of zero, and only then tell the player what he got. Error codes are spoken in one place,
 * the listener for M_HERO_RISK_PROTO_RETURN, so the `send` methods handle success alone.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { SystemIconID } from '#core/const/SystemIconID';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { type Attempt, attempt } from '#core/wire/Attempt';
import type { BaseCmd, CommandClass } from '#core/wire/BaseCmd';
import type { ValuesOf } from '#core/wire/values';
import { FightController } from '#fight/control/FightController';
import { M_CITY_ATTACK } from '#fight/data/messages';
import { mayUse } from '#guide/functionOpen/mayUse';
import { AttConst } from '#hero/att/AttConst';
import { amountsOf } from '#items/prop/amounts';
import type { PropBaseMsgVo } from '#items/prop/messages';
import { PropManager } from '#items/prop/PropManager';
import type { PropVo } from '#items/prop/PropVo';
import { awardOf } from '#items/prop/propOf';
import { finestFirst } from '#items/treasure/TreasureManager';
import { Message } from '#ui/message/Message';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { victoryOf } from '../stage/stages';
import { RiskItem, RiskStatus } from './constants';
import { HeroRiskManager } from './HeroRiskManager';
import * as wire from './messages';
import { type HeroRiskGridVo, type HeroRiskShopItemVo, type HeroRiskStageReward, offersOf } from './records';

const TEXT_BOUGHT = 20001;
const TEXT_BUFF = 33376;
const TEXT_USED = 33377;
const TEXT_OVER = 33381;
const TEXT_CLOSED = 1000192;
const TEXT_SWEPT = 1020272;
const TEXT_SWEPT_NOBODY = 1020273;
const TEXT_WON = 7621100;

/** The windows that need no data, with the events that open them. */
const DIALOGS = [
  ['OPEN_HERO_RISK_STAGE_AWARD_PANEL', 'heroRisk.HeroRiskStageAwardPanel'],
  ['OPEN_HERO_RISK_RECOVERY_PANEL', 'heroRisk.HeroRiskRecoveryPanel'],
  ['OPEN_HERO_RISK_KILL_GUARD_PANEL', 'heroRisk.HeroRiskKillGuardPanel'],
  ['OPEN_HERO_RISK_SHOP_PANEL', 'heroRisk.HeroRiskShopPanel'],
  ['OPEN_HERO_RISK_QUICK_BATTLE_PANEL', 'heroRisk.HeroRiskQuickBattlePanel'],
  ['OPEN_HERO_RISK_RANK_PANEL', 'heroRisk.HeroRiskRankPanel'],
] as const;

/**
 * Kept apart from DIALOGS because these windows need data to open: a grid with its guard, or a
 * peddler's goods.
 */
const GRID_WINDOWS = ['heroRisk.HeroRiskBattlePanel', 'heroRisk.HeroRiskPeddlerPanel'] as const;

/**
 * `map` builds a new array, so the sort leaves the message's own list in its order.
 */
const inOrder = (awards: readonly PropBaseMsgVo[]): PropVo[] => awards.map(awardOf).sort(finestFirst);

/**
 * Gives an empty string for an unknown item, so a message can still be built.
 */
export const itemNameOf = (tid: number): string => PropManager.getInstance().props.get(tid)?.colorName ?? '';

export class HeroRiskController extends Controller {
  private readonly manager = HeroRiskManager.getInstance();

  override listNotification(): void {
    const windows = PopPanelManager.getInstance();
    this.addEventListener(EventName.OPEN_HERO_RISK_PANEL, this.openAdventure, this);
    this.addEventListener(EventName.HERO_RISK_END, this.closeAdventure, this);
    this.addEventListener(EventName.CLOSE_HERO_RISK_PANEL, () => windows.closePanel('heroRisk.HeroRiskPanel'));
    this.addEventListener(EventName.CLOSE_HERO_RISK_STAGE_AWARD_PANEL, () =>
      windows.closePanel('heroRisk.HeroRiskStageAwardPanel'),
    );
    // The loop below adds a second listener to this event, which opens the window. This one drops
    // the old ranking and asks for a new one, so outdated places don't pass for current ones; the
    // answer fills rankList and sends HERO_RISK_RANK_UPDATE.
    this.addEventListener(EventName.OPEN_HERO_RISK_RANK_PANEL, () => {
      this.manager.rankList = null;
      this.socket.request(wire.C_HERO_RISK_RANK);
    });
    for (const [event, name] of DIALOGS) this.addEventListener(event, () => windows.creatPanel(name, true));
    this.addEventListener(EventName.OPEN_HERO_RISK_BATTLE_PANEL, ({ data }) =>
      windows.creatPanel('heroRisk.HeroRiskBattlePanel')?.showPanel(data.grid, data.guardId, data.guardVo),
    );
    this.addEventListener(EventName.OPEN_HERO_RISK_PEDDLER_PANEL, ({ data }) =>
      windows.creatPanel('heroRisk.HeroRiskPeddlerPanel')?.showPanelByGrid(data),
    );
  }

  override registerMsgHandler(): void {
    const { socket, manager } = this;
    socket.addMsgListener(wire.M_HERO_RISK_DATA, (message) => {
      // Has to be read before refreshData, which may bring another floor. A message that stays on
      // floor 3 leaves the grid windows open; one that goes from 3 to 4 closes them.
      const floor = manager.data?.id;
      manager.refreshData(message);
      // These windows are about a grid, which has another guard or peddler on the next floor.
      if (manager.data?.id !== floor) for (const name of GRID_WINDOWS) PopPanelManager.closePanel(name);
    });
    socket.addMsgListener(wire.M_HERO_RISK_GRID_UPDATE, manager.updateGrid, manager);
    socket.addMsgListener(wire.M_HERO_RISK_HERO_UPDATE, manager.updateHero, manager);
    // The new list replaces the old one as a whole. Without an adventure there is nothing to
    // update, and the message is dropped.
    socket.addMsgListener(wire.M_HERO_RISK_BUFF_UPDATE, ({ buffList }) => {
      if (manager.data) manager.data.buffList = buffList;
    });
    socket.addMsgListener(wire.M_HERO_RISK_STAGE_AWARD, manager.refreshStageAward, manager);
    socket.addMsgListener(wire.M_HERO_RISK_SHOP, manager.refreshShop, manager);
    socket.addMsgListener(wire.M_HERO_RISK_SHOP_UPDATE, manager.updateShopItem, manager);
    socket.addMsgListener(wire.M_HERO_RISK_OPEN_SHOP, ({ list }) => {
      // If the player has left, he finds these goods in the adventure's shop.
      if (PopPanelManager.getPanel('heroRisk.HeroRiskPanel')?.isPop)
        PopPanelManager.creatPanel('heroRisk.HeroRiskPeddlerPanel')?.showPanelByList(offersOf(list));
    });
    socket.addMsgListener(wire.M_HERO_RISK_DATA_UPDATE, manager.updateData, manager);
    // A code of 0 means success and stays silent. This listener works beside the attempts made by
    // `ask`, which read the same message to settle their own command.
    socket.addMsgListener(wire.M_HERO_RISK_PROTO_RETURN, ({ errcode }) => errcode && Message.say(errcode));
    socket.addMsgListener(wire.M_HERO_RISK_RANK, ({ list }) => {
      manager.rankList = list;
      this.dispatcherEvent(EventName.HERO_RISK_RANK_UPDATE);
    });
    // Only stores the victory for later use; nothing is shown here.
    socket.addMsgListener(wire.M_HERO_RISK_BATTLE_REPORT, ({ awardList }) => {
      manager.fightSuccessVo = victoryOf(LanguageUtil.getLanguage(TEXT_WON), awardList);
    });
    // A sweep without awards shows just a message, not an empty reward window. The finish event
    // goes out in both cases, so whoever waits for the end of the sweep hears of it.
    socket.addMsgListener(wire.M_HERO_RISK_QUICK_BATTLE, ({ awardList }) => {
      if (awardList.length) GetRewardTipsPanel.show(awardList);
      Message.say(awardList.length ? TEXT_SWEPT : TEXT_SWEPT_NOBODY);
      this.dispatcherEvent(EventName.HERO_RISK_QUICK_BATTLE_FINISH);
    });
  }

  sendDispatchCmd(heroIdList: number[]): void {
    this.ask(wire.C_HERO_RISK_DISPATCH, { heroIdList }).until(wire.M_HERO_RISK_DATA);
  }

  /**
   * The collected awards are taken before the command goes out, since the manager's data may
   * already describe the next floor when the answer arrives. With none collected, no window opens.
   */
  sendEnterNextCmd(): void {
    const awards = inOrder(this.manager.data?.accAwardList ?? []);
    this.ask(wire.C_HERO_RISK_ENTER_NEXT).done(() => {
      if (awards.length) PopPanelManager.creatPanel('heroRisk.HeroRiskAccAwardPanel')?.show(awards);
    });
  }

  /**
   * The answer holds just a result code, so the rewards come from the grid that the caller passed
   * in.
   */
  sendGainBoxCmd({ gridId, boxInfo }: HeroRiskGridVo): void {
    this.ask(wire.C_HERO_RISK_GAIN_BOX, { gridId }).done(() =>
      GetRewardTipsPanel.show(inOrder(boxInfo), null, null, false),
    );
  }

  /**
   * Shows one message for each buff of the grid, then plays the animation if the adventure's panel
   * exists.
   */
  sendGainBuffCmd({ gridId, buffInfo }: HeroRiskGridVo): void {
    this.ask(wire.C_HERO_RISK_GAIN_BUFF, { gridId }).done(() => {
      for (const { type, value } of buffInfo) {
        const amount = AttConst.getAttValue(type.value, value, ColorUtil.GREEN_STR, 22, '');
        Message.say(TEXT_BUFF, `${AttConst.getAttName(type.value)}+${amount}`);
      }
      PopPanelManager.getInstance().getPanel('heroRisk.HeroRiskPanel')?.showBuffAnimation(gridId);
    });
  }

  /**
   * A peddler's offer is found by its grid and its index; the adventure's own shop below needs the
   * index alone.
   */
  sendGridBuyCmd(gridId: number, offer: HeroRiskShopItemVo): void {
    this.ask(wire.C_HERO_RISK_GRID_BUY, { gridId, index: offer.index }).done(() => this.tellBought(offer));
  }

  sendShopBuyCmd(offer: HeroRiskShopItemVo): void {
    this.ask(wire.C_HERO_RISK_SHOP_BUY, { index: offer.index }).done(() => this.tellBought(offer));
  }

  /**
   * The award comes from a config record rather than a message, so amountsOf converts it instead
   * of `inOrder`.
   */
  sendStageAwardGetCmd({ id, award }: HeroRiskStageReward): void {
    this.ask(wire.C_HERO_RISK_STAGE_AWARD_GET, { id }).done(() =>
      GetRewardTipsPanel.show(amountsOf(award), null, null, false),
    );
  }

  /**
   * The message names the item that was used up, not the hero who recovered.
   */
  sendRecoveryCmd(heroId: number): void {
    this.ask(wire.C_HERO_RISK_HERO_RECOVERY, { heroId }).done(() =>
      Message.say(TEXT_USED, itemNameOf(RiskItem.RECOVERY)),
    );
  }

  sendKillGuardCmd(gridId: number): void {
    this.ask(wire.C_HERO_RISK_KILL_GUARD, { gridId }).done(() =>
      Message.say(TEXT_USED, itemNameOf(RiskItem.KILL_GUARD)),
    );
  }

  /**
   * Hands the attempt to FightController, with M_CITY_ATTACK named as the message to wait for, so
   * the fight is taken over there.
   */
  sendBattleCmd(gridId: number, heroId: number): void {
    const request = this.ask(wire.C_HERO_RISK_BATTLE, { gridId, heroId });
    FightController.getInstance().awaitFight(request.until(M_CITY_ATTACK));
  }

  /**
   * Returns the attempt so that the caller can follow it. The rewards are shown by the listener
   * for M_HERO_RISK_QUICK_BATTLE, not here.
   */
  sendQuickBattleCmd(): Attempt<unknown> {
    return this.ask(wire.C_HERO_RISK_QUICK_BATTLE).until(wire.M_HERO_RISK_QUICK_BATTLE);
  }

  /**
   * The goods are shown by the listener for M_HERO_RISK_OPEN_SHOP, and only if the adventure's
   * panel is up.
   */
  sendOpenShopCmd(): void {
    this.ask(wire.C_HERO_RISK_OPEN_SHOP).until(wire.M_HERO_RISK_OPEN_SHOP);
  }

  /**
   * Goes straight to the socket without an attempt, as nothing here depends on the answer.
   */
  sendCloseGridCmd(gridId: number): void {
    this.socket.request(wire.C_HERO_RISK_CLOSE_GRID, { gridId });
  }

  /** Sends a command, and waits for its answer, which contains only the command's id and a result code. */
  private ask<Command extends BaseCmd>(Class: CommandClass<Command>, ...values: ValuesOf<Command>): Attempt<unknown> {
    // The return message is shared by the commands, so protoId has to match before it counts. With
    // a matching id, an errcode of 0 fulfils the attempt and another value ends it as failed; a
    // return for a different command leaves it waiting.
    const { CMD } = Class;
    return attempt(Class, ...values)
      .until(wire.M_HERO_RISK_PROTO_RETURN, ({ protoId, errcode }) => protoId === CMD && !errcode)
      .unless(wire.M_HERO_RISK_PROTO_RETURN, ({ protoId, errcode }) => protoId === CMD && !!errcode);
  }

  /**
   * An offer carries the id of a shop record, and the item and its count come from that record.
   * Without a record nothing is said.
   */
  private tellBought({ id }: HeroRiskShopItemVo): void {
    const goods = this.manager.getShopConfigById(id);
    if (goods) Message.say(TEXT_BOUGHT, itemNameOf(goods.tid), goods.count);
  }

  /**
   * Picks the window by status. Missing data counts as CLOSED, and so does a status below it,
   * which gives a message instead of a window. DISPATCH leads to the choice of heroes, and a
   * status beyond these opens the adventure itself.
   */
  private openAdventure(): void {
    if (!mayUse(SystemIconID.HERO_RISK)) return;
    const status = this.manager.data?.status ?? RiskStatus.CLOSED;
    if (status <= RiskStatus.CLOSED) Message.say(TEXT_CLOSED);
    else if (status === RiskStatus.DISPATCH) PopPanelManager.creatPanel('heroRisk.HeroRiskDispatchPanel', true);
    else {
      // The dispatch window may still be open from the step before, and would otherwise stay
      // beside the adventure.
      PopPanelManager.getInstance().closePanel('heroRisk.HeroRiskDispatchPanel');
      PopPanelManager.creatPanel('heroRisk.HeroRiskPanel', true);
    }
  }

  private closeAdventure(): void {
    const windows = PopPanelManager.getInstance();
    // Has to be asked before the panel is closed below. A player who isn't in the adventure gets
    // no message that it is over.
    if (windows.getPanel('heroRisk.HeroRiskPanel')?.isPop) Message.say(TEXT_OVER);
    for (const [, name] of DIALOGS) windows.closePanel(name);
    windows.closePanel('heroRisk.HeroRiskBuffTips');
    for (const name of GRID_WINDOWS) windows.closePanel(name);
    windows.closePanel('heroRisk.HeroRiskPanel');
  }
}
