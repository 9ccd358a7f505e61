/*
 * Connects the bus events of the production buildings with the socket and ProduceManager.
 * SEND_PRODUCE_REQ asks for the halls, and both hall messages take the same path: they go into the
 * manager, and then UPDATE_PRODUCE_AWARD tells listeners to read it again. A harvest sends its
 * request without touching the stored awards, so they stay until a message or clear replaces them.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import { SoundUtil } from '#core/sound/SoundUtil';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import {
  C_PRODUCE_HALL_PANEL,
  C_PRODUCE_RES_DRAW,
  M_PRODUCE_HALL_PANEL,
  M_PRODUCE_HALL_UPDATE,
  type ProduceHallMsgVo,
} from './messages';
import { ProduceManager } from './ProduceManager';

const UPGRADE_WINDOW = 'produce.ProduceUpLevelPanel';
const SOUND_HARVEST = 3001;
/** Below this amount of experience no flying icons are shown. */
const TRIFLE = 10;

export class ProduceController extends Controller {
  private readonly produce = ProduceManager.getInstance();
  /** Whether the heroes' waiting experience has been seen to fly. The buildings keep it until the answer comes. */
  private hasFlown = false;

  override listNotification(): void {
    this.addEventListener(EventName.SEND_PRODUCE_REQ, () => this.socket.request(C_PRODUCE_HALL_PANEL), this);
    this.addEventListener(EventName.REQUEST_GET_PRODUCT_AWARD, this.harvest, this);
    this.addEventListener(EventName.OPEN_PRODUCE_UPLEVEL_PANEL, this.openUpgrade, this);
    this.addEventListener(
      EventName.CLOSE_PRODUCE_UPLEVEL_PANEL,
      () => PopPanelManager.closePanel(UPGRADE_WINDOW),
      this,
    );
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_PRODUCE_HALL_PANEL, ({ allArr }) => this.onHalls(allArr), this);
    this.socket.addMsgListener(M_PRODUCE_HALL_UPDATE, ({ someArr }) => this.onHalls(someArr), this);
  }

  override clear(): void {
    this.hasFlown = false;
    this.produce.clear();
  }

  private openUpgrade({ data }: LumEvent<{ id: number }>): void {
    const window = PopPanelManager.creatPanel(UPGRADE_WINDOW);
    window?.setBuildId(data.id);
    window?.open();
  }

  private onHalls(entries: readonly ProduceHallMsgVo[]): void {
    // A hall message permits the next flight, since the waiting amounts then come from new data.
    // Parsing runs before the event so that its listeners read the new awards.
    this.hasFlown = false;
    this.produce.parseMsgArr(entries);
    this.dispatcherEvent(EventName.UPDATE_PRODUCE_AWARD);
  }

  private harvest(): void {
    this.socket.request(C_PRODUCE_RES_DRAW);
    SoundUtil.playEffectSound(SOUND_HARVEST);
    const experience = this.produce.getStoreHeroExp();
    // With 600 waiting, the first call dispatches 600. A second one before the next hall message
    // still sends the request and plays the sound, but stops here.
    if (experience <= TRIFLE || this.hasFlown) return;
    this.hasFlown = true;
    this.dispatcherEvent(EventName.SHOW_STORE_HERO_EXP_MOTION, experience);
  }
}
