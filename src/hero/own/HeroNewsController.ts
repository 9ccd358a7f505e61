import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { oncePerFrame } from '#core/time/oncePerFrame';
import { BagManager } from '#items/bag/BagManager';
import { HeroManager } from './HeroManager';

const COMING_AND_GOING = [EventName.HERO_LIST_UPDATE, EventName.ADD_HERO_LIST, EventName.DELETE_HERO];
const CHANGES = [EventName.HERO_MSG_VO_UPDATE, EventName.HERO_BATTLE_UPDATE, EventName.HERO_BATTLE_PLACES_CHANGE];

/**
 * Updates the red dots of the bag and the HUD when heroes change. `oncePerFrame` matters here: a change of all heroes
 * sends sixty events at once.
 */
export class HeroNewsController extends Controller {
  override listNotification(): void {
    const heroes = HeroManager.getInstance();
    for (const type of COMING_AND_GOING) heroes.addEventListener(type, () => oncePerFrame(this.tellBag, this), this);
    for (const type of [...COMING_AND_GOING, ...CHANGES]) {
      heroes.addEventListener(type, () => oncePerFrame(this.tellHud, this), this);
    }
  }

  private tellBag(): void {
    BagManager.getInstance().checkSoulCanActivity();
  }

  private tellHud(): void {
    this.dispatcherEvent(EventName.REFRESH_MAIN_UI);
  }
}
