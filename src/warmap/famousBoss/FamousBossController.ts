/*
 * Links the boss hunt's windows, its manager and the server. Events from the game open a window
 * and request its data; the answers go straight to the manager, which the windows read. Buying an
 * attack is the one exchange that waits here for its result before telling the player.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { MoneyType } from '#core/money/MoneyType';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { attempt } from '#core/wire/Attempt';
import { mayUse } from '#guide/functionOpen/mayUse';
import { Message } from '#ui/message/Message';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { FamousBossManager } from './FamousBossManager';
import * as wire from './messages';

const TEXT_BOUGHT = 7622104;

export class FamousBossController extends Controller {
  private readonly manager = FamousBossManager.getInstance();

  override listNotification(): void {
    const { socket, manager } = this;
    this.addEventListener(EventName.OPEN_FAMOUS_BOSS_PANEL, () => {
      if (!mayUse(SystemIconID.FAMOUS_BOSS)) return;
      PopPanelManager.creatPanel('famousBoss.FamousBossMainPanel')?.open();
      socket.request(wire.C_FAMOUS_BOSS_LIST);
    });
    this.addEventListener(EventName.OPEN_FAMOUS_BOSS_DETAIL_PANEL, ({ data: { tile, details } }) => {
      if (!mayUse(SystemIconID.FAMOUS_BOSS)) return;
      // The ranks of the boss viewed before are dropped before the window opens, so it does not
      // show them while the new ones are on their way.
      manager.forgetRanks();
      PopPanelManager.creatPanel('famousBoss.FamousBossDetailPanel')?.showPanel(tile, details);
      socket.request(wire.C_FAMOUS_BOSS_RANK, { posX: tile.posX, posY: tile.posY });
    });
    this.addEventListener(EventName.OPEN_FAMOUS_BOSS_AWARD_PANEL, ({ data: { posX, posY } }) => {
      // As for the detail window, old ranks must go before this one opens for another boss.
      manager.forgetRanks();
      PopPanelManager.creatPanel('famousBoss.FamousBossRankAwardPanel')?.open();
      socket.request(wire.C_FAMOUS_BOSS_RANK_AWARD, { posX, posY });
    });
  }

  override registerMsgHandler(): void {
    const { socket, manager } = this;
    // The manager is passed along as the receiver, since its methods are handed over unbound.
    socket.addMsgListener(wire.M_FAMOUS_BOSS_LIST, manager.initBossVoArray, manager);
    socket.addMsgListener(wire.M_FAMOUS_BOSS_INFO_LIST, manager.initBossInfoVoArray, manager);
    socket.addMsgListener(wire.M_FAMOUS_BOSS_INFO, manager.updateBossInfoVo, manager);
    socket.addMsgListener(wire.M_FAMOUS_BOSS_RANK, manager.updateBossRankVoArray, manager);
    socket.addMsgListener(wire.M_FAMOUS_BOSS_RANK_AWARD, manager.updateBossRankAwardVoArray, manager);
  }

  override gameStartCallBack(): void {
    // The list is fetched at the start of the game, so boss data can be there before any of the
    // windows is opened.
    this.socket.request(wire.C_FAMOUS_BOSS_LIST);
  }

  buyAttackCount(posX: number, posY: number): void {
    const { manager } = this;
    // Without enough gold for the current price, nothing is sent.
    if (!MoneyUtil.judgeMeetMoneyCount(MoneyType.GOLD_COIN_CONFIG, manager.getAttackBossBuyPrice(posX, posY))) return;
    // This must be read before the request, as it is the mark to compare with. With 3 purchases
    // left, a message that still leaves 3 is passed over, and one that leaves 2 completes the
    // purchase.
    const left = manager.getAttackBossLeftBuyCount(posX, posY);
    attempt(wire.C_FAMOUS_BOSS_BUY, { posX, posY })
      // `M_FAMOUS_BOSS_INFO` also comes when an attack ends. The purchase has succeeded only if fewer purchases are
      // left.
      .until(wire.M_FAMOUS_BOSS_INFO, () => manager.getAttackBossLeftBuyCount(posX, posY) < left)
      .done(() => Message.say(TEXT_BOUGHT));
  }
}
