import { LoadingSceneView } from '#boot/loading/LoadingSceneView';
import { LoadingType } from '#boot/loading/LoadingType';
import { LoadingView } from '#boot/loading/LoadingView';
import { LayerManager } from '#core/app/LayerManager';
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import { GameManager } from '#core/state/GameManager';
import { type Attempt, attempt } from '#core/wire/Attempt';
import type { EngineEvent } from '#engine/events/EngineEvent';
import { bringPictures } from '#engine/res/lacksPictures';
import { Clock } from '#engine/time/Clock';
import { MainCityPanelController } from '#maincity/level/MainCityPanelController';
import { M_PLAYER_DATA } from '#player/role/M_PLAYER_DATA';
import { RoleManager } from '#player/role/RoleManager';
import { Message } from '#ui/message/Message';
import { PopPanel } from '#ui/window/PopPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { NO_FIGHT } from '../data/enums';
import type { ReplayRequest } from '../data/events';
import { FightManager, TOP_RATE } from '../data/FightManager';
import { FightMapEvent, type FightScreen } from '../data/FightScreen';
import type { FightVo } from '../data/FightVo';
import { fightModeOf, type ResultView } from '../data/fightModes';
import { fightQuestions } from '../data/fightQuestions';
import {
  C_FIGHT_PLAY_BACK,
  C_UPDATE_PLAY,
  M_CITY_ATTACK,
  M_FIGHT_DATA_LIST,
  M_FIGHT_PLAY_BACK,
  M_GUIDE_BATTLE_DATA,
} from '../data/messages';
import { FightClock } from '../time/FightClock';
import { openResultView } from './resultViews';

const TEXT_RATE_LOCKED = 7001;
const TEXT_TOP_RATE_LOCKED = 7002;
/** Milliseconds for the loading bar to reach its end. */
const PAUSE = 300;

/** Puts every battle on the screen, and removes it at its end. */
export class FightController extends Controller {
  /** Opens the window of the player's team after a defeat. Not set for modes whose `returnTo` opens it anyway. */
  showTeam?: () => void;
  private readonly manager = FightManager.getInstance();
  private gMap: FightScreen | null = null;
  private gIsFightWin = false;
  private isOnScreen = false;
  /** The open view of the result. Closing it ends the battle. */
  private resultView: ResultView | null = null;
  /** Runs once the battle screen has loaded the fight. */
  private whenReady: (() => void) | null = null;
  /** The request whose replay is on the screen; null for any other fight. */
  private replay: ReplayRequest | null = null;
  private pause = 0;
  private showsLoading = false;
  /**
   * The prelude's battle starts when the server has sent it and the tutorial has called for it. Either may come first.
   */
  private prelude: { message?: M_GUIDE_BATTLE_DATA; isCalled?: boolean } = {};

  override listNotification(): void {
    this.addEventListener(EventName.REQUEST_FIGHT_REPLAY, ({ data }) => this.askForReplay(data));
    this.addEventListener(EventName.MULTI_FIGHT_ENTER_NEXT, this.onMultiFightEnterNextHandler, this);
    this.addEventListener(EventName.ENTER_NEXT_FIGHT, this.onEnterNextFightHandler, this);
    this.addEventListener(EventName.ENTER_FIGHT_REPLAY, this.onEnterNextFightHandler, this);
    this.addEventListener(EventName.CHANGE_FIGHT_PLAY_RATE, ({ data }) => this.changeRate(data));
    this.addEventListener(EventName.RESET_FIGHT_MAP, () => this.gMap?.reset());
    this.addEventListener(EventName.ENTER_PRELUDE_GUIDE_BATTLE, () => this.preparePrelude({ isCalled: true }));
    this.addEventListener(EventName.PRELUDE_FIGHT_END, this.onPreLudeFightEndHandler, this);
    this.addEventListener(EventName.OPEN_FIGHT_STATISTICS_PANEL, ({ data }) => {
      PopPanelManager.creatPanel('fight.FightStatisticsPanel')?.showPanel(data);
    });
    this.manager.addEventListener(FightManager.FIGHT_STATE_CHANGE, ({ data }: LumEvent<boolean>) => {
      MainCityPanelController.getInstance().onFightStateChange(data);
    });
  }

  override registerMsgHandler(): void {
    const { socket, manager } = this;
    socket.addMsgListener(M_PLAYER_DATA, ({ fightPlayRate }) => {
      manager.rate = fightPlayRate.value;
    });
    socket.addMsgListener(M_CITY_ATTACK, (message) => this.createFightMap(manager.updateFightData(message)));
    socket.addMsgListener(M_GUIDE_BATTLE_DATA, (message) => this.preparePrelude({ message }));
    socket.addMsgListener(M_FIGHT_DATA_LIST, (message) => {
      manager.updateFightDataList(message);
      if (message.list.length) this.createFightMap(manager.fightVoArray[0]);
    });
    socket.addMsgListener(M_FIGHT_PLAY_BACK, (message) => {
      manager.updateReplayFightData(message);
      const first = message.fightList.length ? manager.dequeueReplayFightVo() : null;
      if (first) this.createFightMap(first);
    });
  }

  override clear(): void {
    this.prelude = {};
    this.showTeam = undefined;
    this.takeMapOff();
    FightClock.getInstance().clear();
  }

  /**
   * Call this with a mode's request for a fight. The window of a new level then waits until the fight is over, or until
   * it is clear that none follows. `showTeam` opens the team after a defeat.
   */
  awaitFight(request: Attempt<unknown>, showTeam?: () => void): void {
    if (!request.isSent) return;
    this.showTeam = showTeam;
    this.manager.isFight = true;
    const settle = () => {
      this.manager.isFight = this.isOnScreen;
    };
    // An answer may come without a fight to play, so this also runs after a success.
    request.failed(settle).done(settle);
  }

  /**
   * Puts a fight on the screen, and removes another one that may be there. `FightManager` needs the new fight before
   * this call.
   */
  createFightMap(fight: FightVo): void {
    this.stop();
    this.replay = null;
    this.isOnScreen = true;
    this.manager.isFight = true;
    GameManager.getInstance().isFight = true;
    const { map } = this;
    if (map) {
      this.showsLoading = true;
      LoadingView.show(0, LoadingType.FIGHT);
      LayerManager.sceneLayerAddChild(map, true);
      this.load(fight, this.onFightMapReadyHandler);
    }
    this.dispatcherEvent(EventName.REFRESH_WAR_ACTIVITY_ICON_VISIBLE, false);
    this.dispatcherEvent(EventName.HIDE_MAIN_UI);
    this.dispatcherEvent(EventName.ENTER_FIGHT);
    if (map) return;
    PopPanelManager.closeAll();
    this.showWinResultView(fight);
  }

  showWinResultView(fight: FightVo): void {
    this.gIsFightWin = fight.isWin;
    this.forgetResultView();
    this.resultView = openResultView(this.manager.fightType, fight, this.replay?.isDefence);
    if (!this.resultView) {
      this.fightEnd();
      return;
    }
    this.resultView.addEventListener(PopPanel.CLOSE, this.fightEnd, this);
    this.dispatcherEvent(EventName.FIGHT_OVER);
    // The battle may have removed the scene's pictures from the graphics card.
    if (LayerManager.waitingScene) void bringPictures(LayerManager.waitingScene);
  }

  /** Removes the battle from the screen, and opens the window from which the player came. */
  fightEnd(): void {
    if (!this.isOnScreen) return;
    const origin = this.replay?.returnTo ? this.replay : fightModeOf(this.manager.fightType);
    const goesOn = this.resultView?.isEnterNext;
    this.leave();
    if (!goesOn) origin.returnTo?.();
  }

  private get map(): FightScreen | null {
    if (this.gMap) return this.gMap;
    const map = fightQuestions.makeMap();
    map?.addEventListener(FightMapEvent.LOAD_RES_PROGRESS, this.onProgress, this);
    map?.addEventListener(FightMapEvent.READY, this.onReady, this);
    map?.addEventListener(FightMapEvent.PLAY_END, this.onPlayEnd, this);
    this.gMap = map;
    return map;
  }

  private load(fight: FightVo, whenReady: () => void): void {
    this.gIsFightWin = fight.isWin;
    this.gMap?.reset();
    this.whenReady = whenReady;
    this.gMap?.create(fight);
  }

  private onProgress({ data }: EngineEvent): void {
    if (this.showsLoading) LoadingView.show(data as number, LoadingType.FIGHT);
  }

  private onReady(): void {
    const { whenReady } = this;
    this.whenReady = null;
    whenReady?.call(this);
  }

  private onFightMapReadyHandler(): void {
    PopPanelManager.closeAll();
    this.pause = Clock.getInstance().setTimeout(this.play, this, PAUSE);
  }

  private play(): void {
    this.hideLoading();
    this.gMap?.play();
  }

  /** The battle's end. In the prelude the screen has been left already when this event comes. */
  private onPlayEnd({ data }: EngineEvent): void {
    if (this.isOnScreen) this.showWinResultView(data as FightVo);
  }

  private onMultiFightEnterNextHandler(): void {
    const fight = this.manager.fightVoArray[this.manager.fightNum];
    if (fight && this.isOnScreen) this.load(fight, this.play);
  }

  private onEnterNextFightHandler(): void {
    if (!this.isOnScreen) return;
    const { resultView } = this;
    this.forgetResultView();
    resultView?.close();
    const curtain = LoadingSceneView.getInstance();
    // While the loading screen is still opening, it can't close again, and its event would never come. So the battle
    // starts without it.
    if (!curtain.isFinish) {
      this.onLoadingOpenCompleteHandler();
      return;
    }
    this.addEventListener(LoadingSceneView.EVENT_OPEN_COMPLETE, this.onLoadingOpenCompleteHandler, this);
    curtain.show();
  }

  private onLoadingOpenCompleteHandler(): void {
    this.removeEventListener(LoadingSceneView.EVENT_OPEN_COMPLETE, this.onLoadingOpenCompleteHandler, this);
    const curtain = LoadingSceneView.getInstance();
    const fight = this.gMap && this.manager.dequeueReplayFightVo();
    if (!fight) {
      curtain.setResIsLoadComplete();
      this.fightEnd();
      return;
    }
    this.load(fight, () => {
      curtain.setResIsLoadComplete();
      this.play();
    });
  }

  private preparePrelude(news: FightController['prelude']): void {
    const { message, isCalled } = Object.assign(this.prelude, news);
    if (!message || !isCalled) return;
    this.prelude = {};
    this.createFightMap(this.manager.updateFightData(message));
  }

  private onPreLudeFightEndHandler(): void {
    // The prelude's battle counts as won in any case, so that the story goes on.
    this.gIsFightWin = true;
    this.leave();
    this.dispatcherEvent(EventName.SHOW_MAIN_UI_ALL_BUTTON);
  }

  private leave(): void {
    this.takeMapOff();
    this.dispatcherEvent(EventName.SHOW_MAIN_UI);
    // This is sent before the type is reset, since its listeners read the type of the fight that has ended.
    this.dispatcherEvent(EventName.EXIT_FIGHT, this.gIsFightWin);
    this.manager.fightType = NO_FIGHT;
    this.manager.isFight = false;
  }

  private takeMapOff(): void {
    this.stop();
    this.isOnScreen = false;
    GameManager.getInstance().isFight = false;
    if (!this.gMap) return;
    this.gMap.reset();
    LayerManager.sceneLayerRemoveChild(this.gMap);
  }

  /** Forgets the last fight. Its result view closes together with the other windows, and must not end the new fight. */
  private stop(): void {
    this.forgetResultView();
    this.whenReady = null;
    Clock.getInstance().clearTimeout(this.pause);
    this.removeEventListener(LoadingSceneView.EVENT_OPEN_COMPLETE, this.onLoadingOpenCompleteHandler, this);
    this.hideLoading();
  }

  private forgetResultView(): void {
    this.resultView?.removeEventListener(PopPanel.CLOSE, this.fightEnd, this);
    this.resultView = null;
  }

  private hideLoading(): void {
    if (this.showsLoading) LoadingView.hide();
    this.showsLoading = false;
  }

  private askForReplay(request: ReplayRequest): void {
    const { fightId, playerId = RoleManager.selfPlayerVo.userId } = request;
    attempt(C_FIGHT_PLAY_BACK, { fightId, playerId })
      .until(M_FIGHT_PLAY_BACK)
      // The request is stored only now, when its battle is on the screen. On a slow line, the player may have asked for
      // two replays.
      .done(() => {
        this.replay = request;
      });
  }

  private changeRate(wanted: number): void {
    const { manager } = this;
    const isAllowed = manager.mayPlayAt(wanted);
    if (!isAllowed) Message.say(wanted < TOP_RATE ? TEXT_RATE_LOCKED : TEXT_TOP_RATE_LOCKED);
    manager.rate = isAllowed ? wanted : 1;
    this.socket.request(C_UPDATE_PLAY, { rate: manager.rate });
  }
}
