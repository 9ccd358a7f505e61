/*
 * Connects the invasion's windows, messages and map effects. Events open windows and send
 * requests; replies go to the manager, which keeps the data. When a state message announces a
 * wave, the controller makes up a march towards the player's city, draws it and shows a red
 * border. `march` is the one record of that warning: while it is null, the methods that draw or
 * follow do nothing, and showing and removing the warning must stay a pair because of the listener
 * on the player.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import { mayUse } from '#guide/functionOpen/mayUse';
import { RoleMsgManager } from '#player/looks/RoleMsgManager';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import { Message } from '#ui/message/Message';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { RedBorder } from '#ui/widget/RedBorder';
import { RedBorderType } from '#ui/widget/RedBorderType';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { marchKeyOf } from '../march/marchRules';
import { MapAttackVo } from '../tile/MapAttackVo';
import * as wire from './messages';
import { NanbanInvasionManager } from './NanbanInvasionManager';

/** An id for the client's own march. It can't clash, since the server's ids begin at 1. */
const NANBAN_INVASION_QUEUE_ID = -1;
const TEXT_BARBARIANS = 32720;
const BORDER = RedBorderType.NANBAN_INVASION_WARNING;

/**
 * A whole number from 10 to 19; a random value of 0.5 gives 15.
 */
const drawDistance = () => Math.floor(10 + 10 * Math.random());

export class NanbanInvasionController extends Controller {
  private readonly manager = NanbanInvasionManager.getInstance();
  /** The server sends only the time of a wave. The client makes up the march that is seen on the map. */
  private march: MapAttackVo | null = null;

  override listNotification(): void {
    this.addEventListener(EventName.IS_SHOW_MAINCITY_EFFECT, () => this.showWarningEffect());
    // Draws the existing march again once the map shows its marches.
    this.addEventListener(EventName.MAP_MARCHES_SHOWN, () => this.drawMarch());
    this.addEventListener(EventName.OPEN_NANBAN_INVASION_PANEL, () => {
      if (!mayUse(SystemIconID.NANBAN_INVASION)) return;
      PopPanelManager.creatPanel('nanban.NanbanInvasionPanel')?.open();
      this.dispatcherEvent(EventName.REQUEST_NANBAN_INVASION_DATA);
    });
    this.addEventListener(EventName.OPEN_NANBAN_INVASION_RANK_PANEL, () => {
      PopPanelManager.creatPanel('nanban.NanbanInvasionRankPanel')?.open();
      this.socket.request(wire.C_NANBAN_RANK);
    });
    this.addEventListener(EventName.OPEN_NANBAN_INVASION_AWARD_PANEL, () =>
      PopPanelManager.creatPanel('nanban.NanbanInvasionAwardPanel')?.showPanel(0),
    );
    this.addEventListener(EventName.CLOSE_NANBAN_INVASION_AWARD_PANEL, () =>
      PopPanelManager.closePanel('nanban.NanbanInvasionAwardPanel'),
    );
    this.addEventListener(EventName.OPEN_NANBAN_SHOP_PANEL, ({ data }) =>
      PopPanelManager.creatPanel('nanban.NanbanShopPanel')?.showShop(data),
    );
    this.addEventListener(EventName.REQUEST_NANBAN_INVASION_DATA, () => this.socket.request(wire.C_NANBAN_INVASION));
    this.addEventListener(EventName.SEND_NANBAN_INVASION_GET_SCORE_AWARD, ({ data }) => this.claim(data));
  }

  override registerMsgHandler(): void {
    const { socket, manager } = this;
    socket.addMsgListener(wire.M_NANBAN_INVASION, (state) => {
      // The manager has to be updated first, since the checks below compare the old march with the
      // new wave. If the end time is unchanged, the march is kept and the call that shows the
      // warning returns at once.
      manager.updateNanbanInvasionData(state);
      // There is only one march at a time, so the last wave's is removed before the next one's is shown.
      if (this.march && (!manager.isWaveComing || this.march.endTime !== manager.nextAttackTime)) {
        this.removeNanbanInvasionWarning();
      }
      if (manager.isWaveComing) this.showNanbanInvasionWarning();
    });
    socket.addMsgListener(wire.M_NANBAN_SCORE_AWARD, (reply) => manager.updateScoreAward(reply));
    socket.addMsgListener(wire.M_NANBAN_RANK, (ranks) => manager.updateRank(ranks));
  }

  override gameStartCallBack(): void {
    this.dispatcherEvent(EventName.REQUEST_NANBAN_INVASION_DATA);
  }

  override clear(): void {
    // Without a march there is no listener or border to undo.
    if (this.march) this.removeNanbanInvasionWarning();
  }

  showNanbanInvasionWarning(): void {
    if (this.march) return;
    const player = RoleManager.selfPlayerVo;
    const { x, y } = player.mapCenterPt;
    // One sign serves both axes, so the march comes from a diagonal direction. For a city at (100,
    // 200), the sign -1 and distances of 12 and 17 it starts at (88, 183).
    const sign = Math.random() < 0.5 ? 1 : -1;
    this.march = Object.assign(new MapAttackVo(), {
      queueId: NANBAN_INVASION_QUEUE_ID,
      playerName: LanguageUtil.getLanguage(TEXT_BARBARIANS),
      startTime: Math.round(GameManager.getInstance().clientTime),
      endTime: this.manager.nextAttackTime,
      posX: x,
      posY: y,
      endX: x,
      endY: y,
      startX: x + sign * drawDistance(),
      startY: y + sign * drawDistance(),
    });
    // The march ends at the city, so it has to follow when the city moves.
    // `removeNanbanInvasionWarning` takes this listener off again with the same function and
    // context.
    player.addEventListener(SelfPlayerVo.MAP_CENTER_POINT_CHANG, this.followCity, this);
    this.manager.isShowWarning = true;
    this.drawMarch();
    this.dispatcherEvent(EventName.MAP_WARNING_UPDATE);
    this.showWarningEffect();
  }

  removeNanbanInvasionWarning(): void {
    // Must come before `march` is set to null, because the key that names the path is made from
    // the march.
    if (this.march) this.dispatcherEvent(EventName.REMOVE_MAP_ATTACK_PATH, marchKeyOf(this.march));
    this.march = null;
    RoleManager.selfPlayerVo.removeEventListener(SelfPlayerVo.MAP_CENTER_POINT_CHANG, this.followCity, this);
    this.manager.isShowWarning = false;
    this.dispatcherEvent(EventName.MAP_WARNING_UPDATE);
    RedBorder.hide(BORDER);
  }

  /**
   * Also called when the player's setting for effects is announced, so the border can come and go
   * while a wave is on its way.
   */
  private showWarningEffect(): void {
    if (!this.march) return;
    if (RoleMsgManager.getInstance().isShowEffect) RedBorder.show(BORDER);
    else RedBorder.hide(BORDER);
  }

  private drawMarch(): void {
    if (this.march) this.dispatcherEvent(EventName.SHOW_MAP_ATTACK_PATH, this.march);
  }

  private followCity(): void {
    const { march } = this;
    const { x, y } = RoleManager.selfPlayerVo.mapCenterPt;
    // Nothing is redrawn if the centre is still where the march ends.
    if (!march || (march.endX === x && march.endY === y)) return;
    // The old path is removed before the march changes, so that the key is made from the values it
    // was drawn with.
    this.dispatcherEvent(EventName.REMOVE_MAP_ATTACK_PATH, marchKeyOf(march));
    // Shifts the start by as much as the city has moved, which keeps the march's length and
    // direction. With a start at x 88 and an end at 100, a move to 130 gives a start at 118. It is
    // worked out before the old end is overwritten.
    const start = { startX: march.startX + x - march.endX, startY: march.startY + y - march.endY };
    Object.assign(march, start, { posX: x, posY: y, endX: x, endY: y });
    this.drawMarch();
  }

  private claim(id: number): void {
    // Waits for the reply with the same id, so that the answer to another claim isn't taken for
    // this one.
    attempt(wire.C_NANBAN_SCORE_AWARD, { id })
      .until(wire.M_NANBAN_SCORE_AWARD, (reply) => reply.id === id)
      .done(({ result }) => {
        // A result other than 0 is the id of the text that says why the claim failed. On 0 the
        // award is looked up in the table, as this code takes only the result from the reply.
        if (result) Message.say(result);
        else GetRewardTipsPanel.show(this.manager.scoreAwards.get(id)?.award ?? []);
      });
  }
}
