import { single } from '#engine/base/single';
import { EventDispatcher } from '#engine/events/EventDispatcher';
import { AppLife } from '#engine/time/AppLife';
import { Clock } from '#engine/time/Clock';
import { Timer } from '../time/Timer';

/**
 * An answer of the server can be this many milliseconds late. A larger difference means that the server's clock was set
 * back.
 */
const LATEST = 10_000;
/**
 * The number of answers that are compared after the player's return. A single one isn't enough, since it may have come
 * while the page was asleep.
 */
const COMPARED = 2;

/**
 * The state that start-up, connection and features share. Some flags have an event with the same name, which is sent
 * whenever the flag is set to true. Check the flag first, and then wait for the event.
 */
export class GameManager extends EventDispatcher {
  static readonly LOAED_PRELOAD = 'LOAED_PRELOAD';
  static readonly LOAED_THEME_CONFIG = 'LOAED_THEME_CONFIG';
  static readonly CAN_LOAD_MUST_RES = 'CAN_LOAD_MUST_RES';
  static readonly LOADED_MUST_RES = 'LOADED_MUST_RES';
  static readonly DECODED_CONFIG = 'DECODED_CONFIG';
  static readonly GOT_PLAYER_DATA = 'GOT_PLAYER_DATA';

  /** Whether the resource configuration is loaded. */
  isLoadedDefaultConfig = false;
  /** Whether the player is in the game. */
  isGameStart = false;
  /** Whether the main city has been shown. */
  isOpenMainCityMap = false;
  /** Whether the first stages of the tutorial are over. */
  isStageGuideEnd = false;
  /** Whether a fight is being played. */
  isFight = false;
  /** Whether logs, system lines in the chat and broadcasts are accepted. While this is false, they are ignored. */
  isCanReceiveServerCmd = true;
  /** When this server was merged with others, in its seconds; 0 for never. */
  mergeServerTime = 0;
  /** The height of the device's status bar or notch at the top of the screen, in design pixels. */
  topOffsetY = 0;

  private readonly raised = new Set<string>();
  private readonly clock = Clock.getInstance();
  /** The server's time minus the engine's clock, in milliseconds. Null until the server has sent its time. */
  private lead: number | null = null;
  /** The values of `lead` from the first answers after the player's return. Null once there are enough. */
  private leadsSinceReturn: number[] | null = null;

  constructor() {
    super();
    AppLife.getInstance().addEventListener(AppLife.FOREGROUND, () => {
      this.leadsSinceReturn = [];
    });
  }

  static getInstance(): GameManager {
    return single(GameManager);
  }

  /** Whether the pictures of the first screens are loaded. */
  get isLoadedPreload(): boolean {
    return this.raised.has(GameManager.LOAED_PRELOAD);
  }

  set isLoadedPreload(value: boolean) {
    this.raise(GameManager.LOAED_PRELOAD, value);
  }

  /** Whether the skins are loaded. */
  get isLoadedThemeConfig(): boolean {
    return this.raised.has(GameManager.LOAED_THEME_CONFIG);
  }

  set isLoadedThemeConfig(value: boolean) {
    this.raise(GameManager.LOAED_THEME_CONFIG, value);
  }

  /** Whether the account has a role or is about to get one, so that the game's data may be loaded. */
  get canLoadMustRes(): boolean {
    return this.raised.has(GameManager.CAN_LOAD_MUST_RES);
  }

  set canLoadMustRes(value: boolean) {
    this.raise(GameManager.CAN_LOAD_MUST_RES, value);
  }

  /** Whether the packed configuration tables are loaded. */
  get isLoadedMustRes(): boolean {
    return this.raised.has(GameManager.LOADED_MUST_RES);
  }

  set isLoadedMustRes(value: boolean) {
    this.raise(GameManager.LOADED_MUST_RES, value);
  }

  /** Whether all configuration tables have been read. */
  get isDecodedConfig(): boolean {
    return this.raised.has(GameManager.DECODED_CONFIG);
  }

  set isDecodedConfig(value: boolean) {
    this.raise(GameManager.DECODED_CONFIG, value);
  }

  /** Whether the player's own data has arrived. */
  get isGotPlayerData(): boolean {
    return this.raised.has(GameManager.GOT_PLAYER_DATA);
  }

  set isGotPlayerData(value: boolean) {
    this.raise(GameManager.GOT_PLAYER_DATA, value);
  }

  get isMergeServer(): boolean {
    return this.mergeServerTime > 0;
  }

  /** Takes the time that the server has just sent, in whole seconds. */
  set serverDate(seconds: number) {
    const lead = seconds * 1000 - this.clock.now;
    const leads = this.leadsSinceReturn;
    if (this.lead !== null && leads) {
      // After the phone was asleep, the engine's clock is corrected by the phone's date, which may have been changed in
      // the meantime. So `lead` is worked out anew.
      const isEnough = leads.push(lead) === COMPARED;
      this.lead = isEnough ? Math.max(...leads) : Math.max(lead, this.lead);
      if (isEnough) this.leadsSinceReturn = null;
      return;
    }
    // Every answer is late, because of its way here and because fractions of a second are cut off. So the largest
    // `lead` is the most exact, and using it keeps countdowns from running backwards. It is lowered a little each time,
    // since the two clocks don't run at exactly the same speed.
    this.lead = this.lead === null || lead < this.lead - LATEST ? lead : Math.max(lead, this.lead - 1);
  }

  /** The server's present time in seconds, with a fraction; 0 if it isn't known yet. */
  get clientTime(): number {
    return this.lead === null ? 0 : (this.clock.now - Timer.getInstance().lateness + this.lead) / 1000;
  }

  /** The server's present time in whole seconds. */
  get serverSec(): number {
    return Math.floor(this.clientTime);
  }

  private raise(event: string, value: boolean): void {
    if (!value) {
      this.raised.delete(event);
      return;
    }
    this.raised.add(event);
    this.dispatchEventWith(event);
  }
}
