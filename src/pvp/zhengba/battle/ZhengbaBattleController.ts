/*
 * Connects the city battles to the rest of the client: game events become requests, windows or
 * changes of the scene, and server messages go to `ZhengbaCityBattleManager`, which stores them.
 * The manager announces some of its changes itself; for reports and calls for help this controller
 * sends the event after the data is stored. A replay message takes its own path, through
 * `FightManager` into a fight map. The battles' pieces and the stored calls are dropped when the
 * map is hidden.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { attempt } from '#core/wire/Attempt';
import { FightController } from '#fight/control/FightController';
import { FightResult, FightType } from '#fight/data/enums';
import { FightManager } from '#fight/data/FightManager';
import { HeroManager } from '#hero/own/HeroManager';
import { Message } from '#ui/message/Message';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import * as wire from '../data/battleMessages';
import { ZhengbaBattleCityBattleLogVo } from '../data/battleRecords';
import { ZhengbaManager } from '../data/ZhengbaManager';
import { BattleScene } from './BattleScene';
import { ZhengbaCityBattleVideoManager } from './video/ZhengbaCityBattleVideoManager';
import { ZhengbaCityBattleManager } from './ZhengbaCityBattleManager';

const TEXT_CALL_ANSWERED = 7628002;

/** Handles the messages, windows and replays of the battles over the contest's cities. */
export class ZhengbaBattleController extends Controller {
  private readonly battles = ZhengbaCityBattleManager.getInstance();

  override listNotification(): void {
    this.listenForScene();
    this.listenForWindows();
    this.addEventListener(EventName.SEND_ZHENGBA_BATTLE_CITY_REPORT, ({ data: cityId }) =>
      this.socket.request(wire.C_ZHENGBA_BATTLE_CITY_REPORT, { cityId }),
    );
    this.addEventListener(EventName.SEND_ZHENGBA_BATTLE_CITY_BATTLE_PLAYBACK, ({ data }) =>
      attempt(wire.C_ZHENGBA_BATTLE_CITY_BATTLE_PLAYBACK, data).until(wire.M_ZHENGBA_BATTLE_CITY_BATTLE_PLAYBACK),
    );
    this.addEventListener(EventName.SEND_ZHENGBA_CITY_BATTLE_CALL_JOIN, ({ data }) =>
      attempt(wire.C_ZHENGBA_BATTLE_CITY_CALL_UP_JOIN, data).until(wire.M_ZHENGBA_BATTLE_CITY_CALL_UP_JOIN),
    );
  }

  override registerMsgHandler(): void {
    const { socket, battles } = this;
    socket.addMsgListener(wire.M_ZHENGBA_BATTLE_CITY_REPORT, (message) => {
      // Stored first, because listeners of the event read the report back from the manager.
      // Storing can also send the event that puts the city's pieces on the map, so a new notice is
      // there in time to hear the update.
      battles.updateReport(message);
      this.dispatcherEvent(EventName.ZHENGBA_BATTLE_CITY_REPORT_UPDATE, { cityId: message.report.city_id });
    });
    socket.addMsgListener(wire.M_ZHENGBA_BATTLE_CITY_COUNTER, battles.updateBattleCityCounter, battles);
    socket.addMsgListener(wire.M_ZHENGBA_BATTLE_CITY_ARMY_LIST, battles.updateCityArmyList, battles);
    socket.addMsgListener(wire.M_ZHENGBA_BATTLE_CITY_LOG_LIST, battles.updateWarLog, battles);
    socket.addMsgListener(wire.M_ZHENGBA_BATTLE_CITY_BATTLE_LOG_LIST, battles.setBattleCityBattleLogList, battles);
    socket.addMsgListener(wire.M_ZHENGBA_BATTLE_CITY_BATTLE_PLAYBACK, this.playReplay, this);
    // A single call and a whole list share one handler, since the manager merges either by id: a
    // call sent twice is replaced and not doubled.
    socket.addMsgListener(wire.M_ZHENGBA_BATTLE_CITY_CALL_UP, this.onCalls, this);
    socket.addMsgListener(wire.M_ZHENGBA_BATTLE_CITY_CALL_UP_LIST, this.onCalls, this);
    socket.addMsgListener(wire.M_ZHENGBA_BATTLE_CITY_CALL_UP_DELETE, battles.deleteCallUp, battles);
    socket.addMsgListener(wire.M_ZHENGBA_BATTLE_CITY_CALL_UP_JOIN, ({ cityId }) =>
      Message.say(TEXT_CALL_ANSWERED, ZhengbaManager.getInstance().getCityCfgNameById(cityId)),
    );
  }

  override gameStartCallBack(): void {
    // `updateCallUpList` adds and replaces but doesn't drop calls that a new list lacks, so old
    // ones have to go before the server sends them afresh.
    this.battles.forgetCalls();
  }

  override clear(): void {
    BattleScene.getInstance().clear();
  }

  private listenForScene(): void {
    // Taken without calling it, so the scene is fetched when an event comes. This works unbound
    // because `getInstance` names its class and doesn't use `this`.
    const scene = BattleScene.getInstance;
    this.addEventListener(EventName.SHOW_ZHENGBA_CITYBATTLE_HEAD_INFO, ({ data }) => scene().show(data));
    this.addEventListener(EventName.REMOVE_ZHENGBA_CITYBATTLE_HEAD_INFO, ({ data }) => scene().remove(data));
    this.addEventListener(EventName.ZHENGBA_CITY_UPDATE, () => scene().prune());
    this.addEventListener(EventName.ZHENGBA_SCREEN_CITIES_UPDATE, () =>
      ZhengbaCityBattleVideoManager.getInstance().refreshAllCityBattleVideoInScene(),
    );
    this.addEventListener(EventName.ZHENGBA_MAP_HIDDEN, () => {
      scene().clear();
      this.battles.forgetCalls();
    });
  }

  private listenForWindows(): void {
    const { creatPanel } = PopPanelManager;
    this.addEventListener(EventName.OPEN_ZHENGBA_BATTLE_CITY_INFO_PANEL, ({ data: cityId }) => {
      creatPanel('ZhengbaCityBattleInfoPanel')?.showPanel(cityId);
      this.socket.request(wire.C_ZHENGBA_BATTLE_CITY_PANEL, { cityId });
    });
    this.addEventListener(EventName.OPEN_ZHENGBA_BATTLE_CITY_BATTLE_LOG_PANEL, ({ data: cityId }) => {
      creatPanel('ZhengbaBattleCityBattleLogPanel')?.showCity(cityId);
      this.socket.request(wire.C_ZHENGBA_BATTLE_CITY_BATTLE_LOG_LIST, { cityId });
    });
    this.addEventListener(EventName.OPEN_ZHENGBA_CITY_BATTLE_CALL_UP_PANEL, ({ data: { cityId, callId } }) => {
      if (callId !== undefined) creatPanel('ZhengbaMyArmyPanel')?.showPanel(cityId, callId);
    });
    this.addEventListener(EventName.OPEN_ZHENGBA_CAPITAL_INFO_PANEL, ({ data: cityId }) =>
      creatPanel('ZhengbaCapitalInfoPanel')?.showPanel(cityId),
    );
    this.addEventListener(EventName.OPEN_ZHENGBA_CAPITAL_ARMY_DETAIL_PANEL, ({ data }) =>
      creatPanel('ZhengbaCapitalArmyDetailPanel')?.showArmyOf(data.playerId),
    );
  }

  private onCalls(message: wire.M_ZHENGBA_BATTLE_CITY_CALL_UP_LIST): void {
    this.battles.updateCallUpList(message);
    this.dispatcherEvent(EventName.ZHENGBA_CALL_UP_LIST_UPDATE);
  }

  private playReplay({ playbackList, battleLogInfo: [record] }: wire.M_ZHENGBA_BATTLE_CITY_BATTLE_PLAYBACK): void {
    const fighting = FightManager.getInstance();
    // A `winSide` of 0 gives WON and 1 gives LOST; without a record the result is WON.
    const result = record?.winSide.value ? FightResult.LOST : FightResult.WON;
    // An empty replay ends here, before the queue of replays or the stored result is touched.
    if (!playbackList.length) return;
    fighting.setReplays(fighting.parseReplays(FightType.FIGHT_ZHENGBA, playbackList, result));
    const fight = fighting.dequeueReplayFightVo();
    if (!fight) return;
    // A new object each time, so a fight without a record doesn't keep the one of the replay
    // before.
    this.battles.fightZhengbaPlaybackResultVo = {
      battleLogInfo: record && new ZhengbaBattleCityBattleLogVo().setData(record),
    };
    // A garrison isn't a player and has no head of its own, so its general's is shown.
    fight.defHeadIcon ||= HeroManager.getInstance().getHeroConfigData(record?.defender.playerAvatar ?? 0)?.headpic ?? 0;
    // Comes last, so the fight starts with its record and its head icon in place. The icon falls
    // back to 0 if neither the fight nor the hero table has one.
    FightController.getInstance().createFightMap(fight);
  }
}
