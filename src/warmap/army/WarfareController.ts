import { TroopsType } from '#city/camp/messages';
import { Controller } from '#core/bus/Controller';
import { type BusData, EventName } from '#core/bus/EventName';
import { attempt, attemptFreely } from '#core/wire/Attempt';
import { filled } from '#core/wire/values';
import { C_FAMOUS_CITY_GIVE_UP, M_FAMOUS_CITY_GIVE_UP } from '#country/city/messages';
import { ArmySaves } from '#hero/army/ArmySaves';
import { HeroManager } from '#hero/own/HeroManager';
import { DefenceController } from '../defence/DefenceController';
import { C_BATTLE_LOG_SHARE, C_GET_MAP_BATTLE_LOG, M_BATTLE_LOG_SHARE } from '../report/messages';
import { C_MAP_DETECT, M_MAP_DETECT } from '../scout/messages';
import { WarfareMapManager } from '../store/WarfareMapManager';
import type { MapVo } from '../tile/MapVo';
import {
  C_MANOR_LIST,
  C_MAP_BATTLE,
  C_MAP_DEPLOY,
  C_MAP_DEPLOY_LIST,
  C_MAP_DEPLOY_SWITCH,
  C_MAP_MARCH_RECALL,
  C_MAP_REPATRIATE,
  C_MAP_SEIZE,
  C_QUEUE_TIME,
  C_SOLDIER_DISTRIBUTE,
  HeroSoldierCmdVo,
  M_MANOR_LIST,
  M_MAP_DEPLOY,
  M_MAP_DEPLOY_LIST,
  M_QUEUE_TIME,
  M_SOLDIER_DISTRIBUTE,
  M_UNLOCK_DEPLOY_IDS,
  MapEmbattleCmdVo,
} from './messages';
import { WarfareManager } from './WarfareManager';

/**
 * Sends the commands about armies, and handles the server's messages about them. The other data of `WarfareManager`
 * comes from the controllers of other features.
 */
export class WarfareController extends Controller {
  /** Whether field armies are topped up without a question. */
  mapEmbattleAutoAddSoldier = true;
  /** The place, from 0, for which a hero is being picked. */
  mapEmbatteSelectItemIndex = 0;

  private readonly warfare = WarfareManager.getInstance();
  private readonly saves = new ArmySaves();

  override listNotification(): void {
    const { socket } = this;
    this.addEventListener(EventName.SEND_MAP_EMBATTLE, ({ data }) => this.saveArmy(data));
    this.addEventListener(EventName.MAP_DEPLOY_SWITCH, ({ data }) => socket.request(C_MAP_DEPLOY_SWITCH, data));
    this.addEventListener(EventName.REQUEST_SAVE_SOLDIER_DISTRIBUTE, ({ data }) => this.saveSoldiers(data));
    this.addEventListener(EventName.MAP_START_ATTACK, ({ data }) => this.march(data));
    this.addEventListener(EventName.REQUEST_MAP_MARCH_RECALL, ({ data }) =>
      attempt(C_MAP_MARCH_RECALL, data).until(M_MAP_DEPLOY, ({ embattle }) => embattle.embattleId === data.embattleId),
    );
    this.addEventListener(EventName.REPATRIATE_TEAM, ({ data: embattleId }) =>
      attempt(C_MAP_REPATRIATE, { embattleId }).until(
        M_MAP_DEPLOY,
        ({ embattle }) => embattle.embattleId === embattleId,
      ),
    );
    this.addEventListener(EventName.REQUEST_TARGET_QUEUE_TIME, ({ data }) => socket.request(C_QUEUE_TIME, data));
    this.addEventListener(EventName.MAP_MY_LANDS_SEND, () => socket.request(C_MANOR_LIST));
  }

  override registerMsgHandler(): void {
    const { socket, warfare } = this;
    socket.addMsgListener(M_MAP_DEPLOY_LIST, (list) => warfare.armies.updateEmbattleList(list, this.saves.unanswered));
    socket.addMsgListener(M_MAP_DEPLOY, this.onArmy, this);
    socket.addMsgListener(M_MANOR_LIST, ({ list }) => warfare.updateLands(list));
    socket.addMsgListener(M_UNLOCK_DEPLOY_IDS, ({ ids }) => {
      warfare.armies.updateUnlockDeploy(ids.map(({ value }) => value));
      this.dispatcherEvent(EventName.UPDATE_UNLOLCK_DEPLOY);
    });
    socket.addMsgListener(M_QUEUE_TIME, ({ time }) =>
      this.dispatcherEvent(EventName.TARGET_QUEUE_TIME_UPDATE, { time }),
    );
    socket.addMsgListener(M_SOLDIER_DISTRIBUTE, ({ type }) =>
      this.dispatcherEvent(EventName.DISTRIBUTE_SOLDIER_TO_HERO_UPDATE, type.value),
    );
  }

  /**
   * Asks for the armies at the start, since the heroes' windows and the overview need them before the player has
   * entered the map.
   */
  override gameStartCallBack(): void {
    this.askForArmies();
  }

  /** Asks for a battle log that a player has shared. The shared link has both values. */
  sendMapBattleLog(key: string | number, logId: string): void {
    this.socket.request(C_GET_MAP_BATTLE_LOG, { key: `${key}`, logId });
  }

  sendMapBattleLogShare(logId: string, channel: number): boolean {
    return attempt(C_BATTLE_LOG_SHARE, { logId, channel }).until(M_BATTLE_LOG_SHARE).isSent;
  }

  sendInvestigateCMDHandler(posX: number, posY: number): void {
    attempt(C_MAP_DETECT, { posX, posY }).until(M_MAP_DETECT);
  }

  showInvestigatePanelHandler(logId: number): void {
    this.dispatcherEvent(EventName.OPEN_INVESTIGATE_DETAILS_PANEL, logId);
  }

  showInvestigateSelfPanelHandler(logId: number): void {
    this.dispatcherEvent(EventName.OPEN_INVESTIGATE_SELF_DETAILS_PANEL, logId);
  }

  requestCoDefenseData(playerId: string): void {
    DefenceController.getInstance().requestCoDefenseData(playerId);
  }

  showWarPanel(city: MapVo): void {
    this.dispatcherEvent(EventName.OPEN_MAP_COUNTRY_WAR, city);
  }

  sendFamousCityGiveUp(posX: number, posY: number): void {
    attempt(C_FAMOUS_CITY_GIVE_UP, { posX, posY }).until(M_FAMOUS_CITY_GIVE_UP);
  }

  private saveArmy({ embattleId, heroIds, godWeaponId = 0, petlist }: BusData['SEND_MAP_EMBATTLE']): void {
    const order = attemptFreely(C_MAP_DEPLOY, {
      embattleId,
      godWeaponId,
      heroList: heroIds.map((heroId, at) => filled(MapEmbattleCmdVo, { place: at + 1, heroId })),
      petPosList: petlist?.map((pet) => pet.toCommand()) ?? [],
    }).until(M_MAP_DEPLOY, ({ embattle }) => embattle.embattleId === embattleId);
    this.saves.add(embattleId, order);
    // The client has already changed its record of the army, so it asks for the real state.
    order.failed(() => this.askForArmies());
  }

  private askForArmies(): void {
    this.socket.request(C_MAP_DEPLOY_LIST);
  }

  /**
   * Heroes who lose soldiers come first in the list. The server puts their soldiers into the barracks, and then fills
   * the other heroes from there.
   */
  private saveSoldiers({ list, type = TroopsType.WORLD }: BusData['REQUEST_SAVE_SOLDIER_DISTRIBUTE']): void {
    const gains = ({ heroId, soldierCount }: (typeof list)[number]) => {
      const hero = HeroManager.getInstance().getOneHeroInfoMsg(heroId);
      return Number(soldierCount >= ((type === TroopsType.CONTEST ? hero?.zhengbaHp : hero?.leftBingli) ?? 0));
    };
    const inOrder = [...list].sort((a, b) => gains(a) - gains(b));
    attemptFreely(C_SOLDIER_DISTRIBUTE, { type, list: inOrder.map((hero) => filled(HeroSoldierCmdVo, hero)) }).until(
      M_SOLDIER_DISTRIBUTE,
    );
  }

  private march(order: BusData['MAP_START_ATTACK']): void {
    const { embattleId, posX: x, posY: y, isSeizure } = order;
    this.warfare.mapExpeditionData = order;
    // Until the answer comes, the army still seems to be at home. The attempt keeps the player from sending it out
    // again.
    attempt(isSeizure ? C_MAP_SEIZE : C_MAP_BATTLE, { embattleId, targetX: x, targetY: y }).until(
      M_MAP_DEPLOY,
      ({ embattle }) => embattle.embattleId === embattleId,
    );
    if (!WarfareMapManager.getInstance().inMap) this.dispatcherEvent(EventName.ENTER_WARFARE_MAP, { pos: { x, y } });
    this.dispatcherEvent(EventName.CLOSE_SEARCH_POINT_RES_PANEL);
  }

  private onArmy({ embattle }: M_MAP_DEPLOY): void {
    const army = this.warfare.getEmbattleVoById(embattle.embattleId);
    const wasAway = army?.isLeisure === false;
    this.warfare.armies.updateEmbattleVo(embattle, this.saves.outdated.includes(embattle.embattleId));
    if (wasAway && army.isLeisure) this.dispatcherEvent(EventName.MAP_WAR_EMBATTLE_RETURN, army);
  }
}
