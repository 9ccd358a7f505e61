import { Clock } from '#engine/time/Clock';
import { Scene_Type, SceneManager } from '../app/SceneManager';
import { Controller } from '../bus/Controller';
import { type BusEvent, EventName } from '../bus/EventName';
import { GameManager } from '../state/GameManager';
import { BGMEnvironment } from './BGMEnvironment';
import { SoundUtil } from './SoundUtil';

const SILENCE = 5000;
const NO_MUSIC = 0;

const { MAIN_CITY, WARFARE_MAP, FIGHT_MAP, BATTLE_MAP, ZHENGBA_MAP, PRELUDE } = BGMEnvironment;

const ENTRIES: readonly (readonly [event: BusEvent, place: BGMEnvironment])[] = [
  [EventName.ENTER_MAINCITY_MAP, MAIN_CITY],
  [EventName.ENTER_WARFARE_MAP_COMPLETE, WARFARE_MAP],
  [EventName.ENTER_FIGHT, FIGHT_MAP],
  [EventName.SHOW_CITY_MAP_COMPLETE, BATTLE_MAP],
  [EventName.ENTER_ZHENGBA_MAP, ZHENGBA_MAP],
  [EventName.SHOWED_GUIDE_PRELUDE, PRELUDE],
];

const SCENES: Readonly<Record<Scene_Type, BGMEnvironment>> = {
  [Scene_Type.MAINCITY_MAP]: MAIN_CITY,
  [Scene_Type.WARWORLD_MAP]: WARFARE_MAP,
  [Scene_Type.FIGHT_MAP]: FIGHT_MAP,
  [Scene_Type.COPYCITY_MAP]: BATTLE_MAP,
  [Scene_Type.ZHENGBA]: ZHENGBA_MAP,
};

/** Plays the music of the player's present place. */
export class BGMController extends Controller {
  private gEnvironment = MAIN_CITY;
  /** The timer for the next music; 0 if there is none. */
  private gMusicTimeoutKey = 0;
  private started = false;

  get environment(): BGMEnvironment {
    return this.gEnvironment;
  }

  set environment(value: BGMEnvironment) {
    // A logout may remove a battle, and the scene behind it comes back for a moment.
    if (value === this.gEnvironment || !GameManager.getInstance().isGameStart) return;
    this.gEnvironment = value;
    this.checkBGM();
  }

  override listNotification(): void {
    for (const [event, place] of ENTRIES) {
      this.addEventListener(event, () => {
        this.environment = place;
      });
    }
    // Listens to the scene's changes, since a scene that comes back after another one sends no event of its own.
    const scenes = SceneManager.getInstance();
    scenes.addEventListener(SceneManager.SCENE_CHANGE, () => {
      if (scenes.sceneId) this.environment = SCENES[scenes.sceneId];
    });
    this.addEventListener(EventName.GAME_PAUSE, this.onPause, this);
    this.addEventListener(EventName.GAME_RESUME, SoundUtil.startSound);
  }

  override gameStartCallBack(): void {
    // This also runs after a reconnection, when the music must not start again.
    if (this.started) return;
    this.started = true;
    this.checkBGM();
  }

  override clear(): void {
    this.started = false;
    this.gEnvironment = MAIN_CITY;
    this.cancel();
    SoundUtil.playMusicSound(NO_MUSIC);
  }

  /**
   * Plays the music of the present place. In fights and in the prelude it starts at once, elsewhere after some seconds.
   */
  checkBGM(): void {
    const music = this.gEnvironment;
    this.cancel();
    if (music === FIGHT_MAP || music === PRELUDE) {
      SoundUtil.playMusicSound(music);
      return;
    }
    SoundUtil.playMusicSound(NO_MUSIC);
    this.gMusicTimeoutKey = Clock.getInstance().setTimeout(this.begin, this, SILENCE);
  }

  private begin(): void {
    this.gMusicTimeoutKey = 0;
    SoundUtil.playMusicSound(this.gEnvironment);
  }

  private onPause(): void {
    SoundUtil.stopSound();
    // Music that was waiting starts right after the pause.
    if (this.cancel()) this.begin();
  }

  /** Stops the timer, and returns whether music was waiting. */
  private cancel(): boolean {
    const waiting = this.gMusicTimeoutKey;
    Clock.getInstance().clearTimeout(waiting);
    this.gMusicTimeoutKey = 0;
    return waiting !== 0;
  }
}
