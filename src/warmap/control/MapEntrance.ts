import { LoadingSceneView } from '#boot/loading/LoadingSceneView';
import { LayerManager } from '#core/app/LayerManager';
import { SceneManager } from '#core/app/SceneManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { SystemIconID } from '#core/const/SystemIconID';
import { GameSocket } from '#core/wire/GameSocket';
import { Subscriptions } from '#engine/events/Subscriptions';
import { Clock } from '#engine/time/Clock';
import { mayUse } from '#guide/functionOpen/mayUse';
import { tutorial } from '#guide/tutorial/tutorial';
import { RoleManager } from '#player/role/RoleManager';
import { Message } from '#ui/message/Message';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { C_MAP_DEPLOY_LIST } from '../army/messages';
import { CAPITAL_GUIDE, WarfareMapView } from '../scene/WarfareMapView';
import { WarfareMapManager } from '../store/WarfareMapManager';
import { nationOfMap } from '../tile/questions';
import type { MapJump } from './events';
import type { MapFile } from './MapFile';

const TEXT_NO_CAMP = 1000279;
const TEXT_LOCKED = 1000280;
const TEXT_NOT_LOADED = 7401005;
const TEXT_LOADING = 7401006;
/** Milliseconds that the loading screen stays closed for the first tiles. */
const SETTLE = 500;

const player = () => RoleManager.getInstance().selfPlayerVo;

/** Brings the world map onto the screen behind the closed loading screen (the curtain), and takes it off again. */
export class MapEntrance {
  /** Null until this player first enters the map. */
  view: WarfareMapView | null = null;

  private readonly store = WarfareMapManager.getInstance();
  /** Listeners on the curtain and the scene, kept only while the player is entering. */
  private readonly heard = new Subscriptions(this);
  private timer = 0;
  /** The entry that waits for the map's file. */
  private waiting: MapJump | null = null;

  constructor(private readonly file: MapFile) {}

  /** `errand` runs once the player sees the map. */
  enter(jump: MapJump | undefined, errand?: () => void): void {
    if (!LoadingSceneView.getInstance().isFinish || !mayUse(SystemIconID.MAIN_WAR_WORLD)) return;
    if (!player().campid) {
      Message.say(TEXT_NO_CAMP);
      GameDispatcher.send(EventName.OPEN_CHOOSE_COUNTRY_PANEL);
    } else if (!this.file.isParsed) this.awaitFile(jump, errand);
    else if (jump && this.isLocked(jump)) Message.say(TEXT_LOCKED);
    else {
      PopPanelManager.closeAll();
      if (!this.store.inMap) this.drawCurtain(jump ?? {}, errand);
      else {
        this.moveToPoint(jump ?? {});
        errand?.();
      }
    }
  }

  /** Call this when another scene has replaced the map. */
  leave(): void {
    this.waiting = null;
    if (!this.store.inMap) return;
    this.store.inMap = false;
    this.stopWaiting();
    if (this.view) LayerManager.sceneLayerRemoveChild(this.view);
    GameDispatcher.send(EventName.CLOSE_SEARCH_POINT_RES_PANEL);
  }

  /** Drops the scene at a logout. The next player gets one of his own. */
  clear(): void {
    this.leave();
    this.stopWaiting();
    this.view?.dispose();
    this.view = null;
    const scenes = SceneManager.getInstance();
    if (scenes.inWarWorldMap()) scenes.sceneId = 0;
  }

  private isLocked({ pos = player().mapCenterPt }: MapJump): boolean {
    return !this.store.getHasUnlockAreaById(this.store.getMapAreaIdByGridPos(pos.x, pos.y));
  }

  private async awaitFile(jump: MapJump | undefined, errand?: () => void): Promise<void> {
    const entry = { ...jump };
    this.waiting = entry;
    // On a slow line the file takes a while, so the player is told that his tap is being worked on.
    Message.say(TEXT_LOADING);
    await this.file.loadMapXX();
    if (this.waiting !== entry) return;
    this.waiting = null;
    if (this.file.isParsed) this.enter(jump, errand);
    else Message.say(TEXT_NOT_LOADED);
  }

  private drawCurtain(jump: MapJump, errand?: () => void): void {
    const bus = GameDispatcher.getInstance();
    this.stopWaiting();
    this.heard.add(bus, LoadingSceneView.EVENT_OPEN_COMPLETE, () => this.initMap(jump));
    this.heard.add(bus, LoadingSceneView.EVENT_READY_TO_CLOSE, () => {
      this.stopWaiting();
      // The curtain opens after some seconds even if pictures are missing. The view hasn't been moved to its place
      // then, so this is done now.
      if (!this.view?.visible) this.arrive(jump);
      this.view?.playMapEnterEffect();
      errand?.();
    });
    LoadingSceneView.getInstance().show();
  }

  private initMap(jump: MapJump): void {
    const view = this.view ?? new WarfareMapView();
    this.view = view;
    view.visible = false;
    view.prepareEntry();
    this.heard.add(view, WarfareMapView.RES_LOAD_COMPLETED, () => {
      this.arrive(jump);
      this.timer = Clock.getInstance().setTimeout(openCurtain, null, SETTLE);
    });
    LayerManager.sceneLayerAddChild(view);
    this.store.inMap = true;
    GameSocket.getInstance().request(C_MAP_DEPLOY_LIST);
  }

  /** Moves the view to where the player wants to be, or to the capital if the tutorial leads there. */
  private arrive(jump: MapJump): void {
    const isGuided = tutorial.checkIsInGuide(CAPITAL_GUIDE.stage, CAPITAL_GUIDE.step);
    const capital = isGuided ? nationOfMap.getHuoCampPosByCampId(player().campid) : null;
    this.moveToPoint(capital ? { pos: capital } : jump);
    if (isGuided && !capital) tutorial.recordGuideStageEnd(CAPITAL_GUIDE.stage);
  }

  private moveToPoint({ pos = player().mapCenterPt, showMenu, updatePos, callBack, thisObject }: MapJump): void {
    const { view } = this;
    if (!view) return;
    view.visible = true;
    view.moveToPoint(pos.x, pos.y, { showMenu, lookOver: updatePos, arrived: () => callBack?.call(thisObject) });
  }

  private stopWaiting(): void {
    this.heard.end();
    Clock.getInstance().clearTimeout(this.timer);
  }
}

function openCurtain(): void {
  LoadingSceneView.getInstance().setResIsLoadComplete();
}
