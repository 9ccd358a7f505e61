/*
 * Links the field boss's windows to the server: events from the interface open panels or send
 * requests, and the answers go to the manager, which keeps the data. Requests with a result to
 * wait for are sent as attempts, which end with a given message or with a refusal. A refusal is
 * also shown to the player, by a listener of its own. The list of wars is asked for at the start
 * of the game, when the map's centre changes, when the war panel opens and on request.
 */
import { SceneManager } from '#core/app/SceneManager';
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { type Attempt, attempt } from '#core/wire/Attempt';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import { Message } from '#ui/message/Message';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import type { MarchOrder } from '../army/MapArmies';
import { WarfareManager } from '../army/WarfareManager';
import { FieldBossManager } from './FieldBossManager';
import * as wire from './messages';

const TEXT_NO_MASS = 30159;

/**
 * The server also uses this message with code 0, which is no refusal and must not end an attempt.
 */
const isRefusal = ({ code }: wire.M_FIELD_BOSS_PROTO_RETURN) => code !== 0;
const refusable = (sent: Attempt) => sent.unless(wire.M_FIELD_BOSS_PROTO_RETURN, isRefusal);

export class FieldBossController extends Controller {
  private readonly manager = FieldBossManager.getInstance();

  override listNotification(): void {
    const { socket } = this;
    this.addEventListener(EventName.OPEN_FIELD_BOSS_MAIN_PANEL, () =>
      PopPanelManager.creatPanel('fieldBoss.FieldBossMainPanel')?.open(),
    );
    this.addEventListener(EventName.OPEN_FIELD_BOSS_PROP_BUY_PANEL, () =>
      PopPanelManager.creatPanel('fieldBoss.FieldBossPropBuyPanel')?.open(),
    );
    this.addEventListener(EventName.OPEN_FIELD_BOSS_MASS_PANEL, ({ data }) =>
      PopPanelManager.creatPanel('fieldBoss.FieldBossMassPanel')?.showPanel(data),
    );
    this.addEventListener(EventName.OPEN_FIELD_BOSS_WAR_PANEL, ({ data }) => {
      PopPanelManager.creatPanel('fieldBoss.FieldBossWarPanel')?.showPanel(data);
      // The panel is shown at once with the data at hand; the new list comes later through the
      // manager.
      this.askForWars();
    });
    this.addEventListener(EventName.OPEN_FIELD_BOSS_WAR_DETAIL_PANEL, ({ data }) =>
      PopPanelManager.creatPanel('fieldBoss.FieldBossWarDetailPanel')?.showPanel(data),
    );
    this.addEventListener(EventName.REQUEST_FIELD_BOSS_AWARD_RECEIVE, ({ data }) => this.receive(data));
    this.addEventListener(EventName.REQUEST_FIELD_BOSS_AWARD_DELETE, ({ data: id }) =>
      refusable(attempt(wire.C_FIELD_BOSS_AWARD_DELETE, { id })).until(wire.M_FIELD_BOSS_AWARD_DELETE),
    );
    this.addEventListener(EventName.REQUEST_BUY_FIELD_BOSS_PROP, ({ data: count }) => this.buyProps(count));
    this.addEventListener(EventName.REQUEST_FIELD_BOSS_WAR_LIST, () => this.askForWars());
    this.addEventListener(EventName.REQUEST_FIELD_BOSS_WAR_DATA, ({ data }) =>
      this.showMassAfter(attempt(wire.C_FIELD_BOSS_WAR_DATA, data)),
    );
    this.addEventListener(EventName.REQUEST_FIELD_BOSS_MASS, ({ data }) =>
      this.showMassAfter(attempt(wire.C_FIELD_BOSS_MASS, data)),
    );
    this.addEventListener(EventName.REQUEST_FIELD_BOSS_BACK, ({ data: embattleId }) =>
      socket.request(wire.C_FIELD_BOSS_BACK, { embattleId }),
    );
    this.addEventListener(EventName.REQUEST_FIELD_BOSS_JOIN, ({ data }) => this.join(data));
    this.addEventListener(EventName.REQUEST_FIELD_BOSS_TEAM_DETAIL, ({ data: { posX, posY, attackId } }) =>
      socket.request(wire.C_FIELD_BOSS_TEAM_DETAIL, { posX, posY, attackId }),
    );
  }

  override registerMsgHandler(): void {
    const { socket, manager } = this;
    // The manager is passed along as well, so that its methods run with the right `this`.
    socket.addMsgListener(wire.M_FIELD_BOSS_AWARD_INIT, manager.initAwardDataList, manager);
    socket.addMsgListener(wire.M_FIELD_BOSS_AWARD_UPDATE, manager.updateAwardDataList, manager);
    socket.addMsgListener(wire.M_FIELD_BOSS_AWARD_DELETE, manager.deleteAwardDataList, manager);
    socket.addMsgListener(wire.M_FIELD_BOSS_WAR_LIST, manager.updateFieldBossWarVoArray, manager);
    socket.addMsgListener(wire.M_FIELD_BOSS_WAR_DATA, manager.updateFieldBossWarVo, manager);
    socket.addMsgListener(wire.M_FIELD_BOSS_PANEL_INFO, manager.updatePanelInfo, manager);
    socket.addMsgListener(wire.M_FIELD_BOSS_TEAM_DETAIL, manager.updateTeamDetail, manager);
    socket.addMsgListener(wire.M_FIELD_BOSS_PROTO_RETURN, ({ code }) => {
      // Code 0 has no text to show.
      if (code) Message.say(code);
    });
  }

  override gameStartCallBack(): void {
    // Each area has its own masses. The player's record is new after each login, so it is listened to here.
    RoleManager.selfPlayerVo.addEventListener(SelfPlayerVo.MAP_CENTER_POINT_CHANG, this.askForWars, this);
    this.socket.request(wire.C_FIELD_BOSS_PANEL_INFO);
    this.askForWars();
  }

  private askForWars(): void {
    this.socket.request(wire.C_FIELD_BOSS_WAR_LIST);
  }

  private buyProps(count: number): void {
    // Read before sending, as the manager updates this number from the same message that ends the
    // attempt.
    const bought = this.manager.propBoughtCount;
    refusable(attempt(wire.C_FIELD_BOSS_BUY_PROP, { count })).until(
      wire.M_FIELD_BOSS_PANEL_INFO,
      ({ boughtCount }) => boughtCount.value > bought,
    );
  }

  /**
   * Serves both looking at a mass and starting one, since either is answered with the war's data.
   */
  private showMassAfter(sent: Attempt): void {
    refusable(sent)
      .until(wire.M_FIELD_BOSS_WAR_DATA)
      .done(({ posX, posY, bossVoArray }) => {
        // An empty list means that there is no mass at this tile, so a text is shown instead of an
        // empty panel. Otherwise the panel opens through its event, whose listener also asks for
        // the list of wars.
        if (!bossVoArray.length) Message.say(TEXT_NO_MASS);
        else this.dispatcherEvent(EventName.OPEN_FIELD_BOSS_WAR_PANEL, { posX: posX.value, posY: posY.value });
      });
  }

  private receive(id: number): void {
    // The items are looked up before the request, because the message that confirms the receipt
    // also makes the manager delete the award. An unknown id gives an empty list, and the request
    // is still sent.
    const items = this.manager.awards.find((award) => award.id === id)?.propVoArray ?? [];
    // Without a condition, the answer to a deletion of the same award doesn't count for this.
    refusable(attempt(wire.C_FIELD_BOSS_AWARD_RECEIVE, { id }))
      .until(wire.M_FIELD_BOSS_AWARD_DELETE)
      .done(() => GetRewardTipsPanel.show(items));
  }

  private join(order: Required<MarchOrder>): void {
    // The order is stored before the request and before the map can open, so both find it in
    // place.
    WarfareManager.getInstance().mapExpeditionData = order;
    this.socket.request(wire.C_FIELD_BOSS_JOIN, order);
    // On the world map nothing more is needed; from elsewhere the player is taken to the boss's
    // tile. The request has been sent in either case.
    if (SceneManager.getInstance().inWarWorldMap()) return;
    this.dispatcherEvent(EventName.ENTER_WARFARE_MAP, { pos: { x: order.posX, y: order.posY } });
  }
}
