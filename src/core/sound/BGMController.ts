import { Clock } from '#engine/time/Clock';
import { Scene_Type, SceneManager } from '../app/SceneManager';
import { Controller } from '../bus/Controller';
import { type BusEvent, EventName } from '../bus/EventName';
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

/** Chooses the music of the place where the player is. */
export class BGMController extends Controller {
  private gEnvironment = MAIN_CITY;
  /** 0 when no music is about to begin. */
  private gMusicTimeoutKey = 0;
  private started = false;

  get environment(): BGMEnvironment {
    return this.gEnvironment;
  }

  set environment(value: BGMEnvironment) {
    if (value === this.gEnvironment) return;
    this.gEnvironment = value;
    this.checkBGM();
  }

  override listNotification(): void {
    for (const [event, place] of ENTRIES) {
      this.addEventListener(event, () => {
        this.environment = place;
      });
    }
    // Scenes that are still there from before come back without a word of their own.
    const scenes = SceneManager.getInstance();
    scenes.addEventListener(SceneManager.SCENE_CHANGE, () => {
      if (scenes.sceneId) this.environment = SCENES[scenes.sceneId];
    });
    this.addEventListener(EventName.GAME_PAUSE, this.onPause, this);
    this.addEventListener(EventName.GAME_RESUME, SoundUtil.startSound);
  }

  override gameStartCallBack(): void {
    // The game also starts after a reconnection, which is no reason to begin the music anew.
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

  /** Fights and the prelude begin with their music; other places let some seconds pass in silence. */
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
    // Nobody needs more silence after a pause; this is heard when the player is back.
    if (this.cancel()) this.begin();
  }

  /** Returns whether there was music to come. */
  private cancel(): boolean {
    const waiting = this.gMusicTimeoutKey;
    Clock.getInstance().clearTimeout(waiting);
    this.gMusicTimeoutKey = 0;
    return waiting !== 0;
  }
}
