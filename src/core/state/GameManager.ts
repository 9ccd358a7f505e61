import { single } from '#engine/base/single';
import { EventDispatcher } from '#engine/events/EventDispatcher';
import { AppLife } from '#engine/time/AppLife';
import { Clock } from '#engine/time/Clock';
import { Timer } from '../time/Timer';

/** Milliseconds by which an answer of the server may come late; more than that, and its clock has been set back. */
const LATEST = 10_000;
/** So many answers are compared after a return: the first may have come while the page was asleep. */
const COMPARED = 2;

/**
 * What start-up, connection and features know of each other. A flag with an event of its name announces itself
 * here whenever it is set to true: look at the flag first, then wait for the event.
 */
export class GameManager extends EventDispatcher {
  static readonly LOAED_PRELOAD = 'LOAED_PRELOAD';
  static readonly LOAED_THEME_CONFIG = 'LOAED_THEME_CONFIG';
  static readonly CAN_LOAD_MUST_RES = 'CAN_LOAD_MUST_RES';
  static readonly LOADED_MUST_RES = 'LOADED_MUST_RES';
  static readonly DECODED_CONFIG = 'DECODED_CONFIG';
  static readonly GOT_PLAYER_DATA = 'GOT_PLAYER_DATA';

  /** The resource configuration is loaded. */
  isLoadedDefaultConfig = false;
  /** The player is in the world. */
  isGameStart = false;
  /** The main city has been shown. */
  isOpenMainCityMap = false;
  /** The first stages of the tutorial are over. */
  isStageGuideEnd = false;
  /** A fight is being played back. */
  isFight = false;
  /** Logs, system chat lines and broadcasts are taken; while this is false they are dropped. */
  isCanReceiveServerCmd = true;
  /** When this server was merged with others, in its seconds; 0 when it never was. */
  mergeServerTime = 0;
  /** The design pixels at the top of the screen that the device keeps for itself. */
  topOffsetY = 0;

  private readonly raised = new Set<string>();
  private readonly clock = Clock.getInstance();
  /** By how much the server's time is ahead of the clock, in milliseconds; null before it has told its time. */
  private lead: number | null = null;
  /** What the first answers since the player's return say of it; null once there are enough. */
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

  /** The pictures of the first screens are loaded. */
  get isLoadedPreload(): boolean {
    return this.raised.has(GameManager.LOAED_PRELOAD);
  }

  set isLoadedPreload(value: boolean) {
    this.raise(GameManager.LOAED_PRELOAD, value);
  }

  /** The skins are there. */
  get isLoadedThemeConfig(): boolean {
    return this.raised.has(GameManager.LOAED_THEME_CONFIG);
  }

  set isLoadedThemeConfig(value: boolean) {
    this.raise(GameManager.LOAED_THEME_CONFIG, value);
  }

  /** The account has a role, or will have one, so that what a player needs may be loaded. */
  get canLoadMustRes(): boolean {
    return this.raised.has(GameManager.CAN_LOAD_MUST_RES);
  }

  set canLoadMustRes(value: boolean) {
    this.raise(GameManager.CAN_LOAD_MUST_RES, value);
  }

  /** The packed configuration tables are loaded. */
  get isLoadedMustRes(): boolean {
    return this.raised.has(GameManager.LOADED_MUST_RES);
  }

  set isLoadedMustRes(value: boolean) {
    this.raise(GameManager.LOADED_MUST_RES, value);
  }

  /** All configuration tables are with their managers. */
  get isDecodedConfig(): boolean {
    return this.raised.has(GameManager.DECODED_CONFIG);
  }

  set isDecodedConfig(value: boolean) {
    this.raise(GameManager.DECODED_CONFIG, value);
  }

  /** The player's own data has arrived. */
  get isGotPlayerData(): boolean {
    return this.raised.has(GameManager.GOT_PLAYER_DATA);
  }

  set isGotPlayerData(value: boolean) {
    this.raise(GameManager.GOT_PLAYER_DATA, value);
  }

  get isMergeServer(): boolean {
    return this.mergeServerTime > 0;
  }

  /** Takes the time that the server has just told, in whole seconds. */
  set serverDate(seconds: number) {
    const lead = seconds * 1000 - this.clock.now;
    const leads = this.leadsSinceReturn;
    if (this.lead !== null && leads) {
      // How long the phone was asleep is taken from its date, which somebody may have set meanwhile.
      const isEnough = leads.push(lead) === COMPARED;
      this.lead = isEnough ? Math.max(...leads) : Math.max(lead, this.lead);
      if (isEnough) this.leadsSinceReturn = null;
      return;
    }
    // Each answer is late: by its way here, and by the fraction that was cut off. So the one that is furthest
    // ahead is the best, and no countdown runs backwards. It fades, since the two clocks differ in speed.
    this.lead = this.lead === null || lead < this.lead - LATEST ? lead : Math.max(lead, this.lead - 1);
  }

  /** The server's time now, in seconds with a fraction; 0 before it is known. */
  get clientTime(): number {
    return this.lead === null ? 0 : (this.clock.now - Timer.getInstance().lateness + this.lead) / 1000;
  }

  /** The server's time now, in whole seconds. */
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
