// Windows that open by themselves. They open one after the other, and only while the player is in the main city,
// commands no army, and sees neither a battle nor the tutorial.
import { SceneManager } from '#core/app/SceneManager';
import { Manager } from '#core/state/Manager';
import { Timer } from '#core/time/Timer';
import { Engine } from '#engine/Engine';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { MainCityPanelManager } from '#maincity/level/MainCityPanelManager';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { isCalm, isFighting } from './screen';
import { tutorial } from './tutorial';

/**
 * For how many ticks the screen has to be calm. Before that, rewards may still be flying, or a stage of the tutorial
 * may start.
 */
const CALM_TICKS = 4;

/** The last condition checks whether the window for a level-up is still waiting. */
const isQuiet = () =>
  SceneManager.getInstance().inMainCityMap() &&
  isCalm() &&
  !tutorial.isStageRunning() &&
  !MainCityPanelManager.getInstance().gIsUpgrade;

/**
 * Functions that tell whether the player has a menu open on the scene or the HUD. An offer would cover it. Features add
 * them in their `register.ts`.
 */
export const openMenus: (() => boolean)[] = [];

class PopUps extends Manager {
  private readonly waiting = new Set<() => void>();
  private readonly offers = new Set<() => void>();
  private calm = 0;

  add(open: () => void): void {
    this.waiting.add(open);
    Timer.add(1, 0, this, this.look);
  }

  addOffer(open: () => void): void {
    this.offers.add(open);
    Timer.add(1, 0, this, this.look);
    Engine.getInstance().stage.addEventListener(EngineTouchEvent.TOUCH_BEGIN, this.onTouch, this);
  }

  /** An offer would cover what the player has just opened on the HUD, so it comes only when he pauses. */
  private onTouch(): void {
    if (!this.waiting.size) this.calm = 0;
  }

  private look(): void {
    const queue = this.waiting.size ? this.waiting : this.offers;
    const [open] = queue;
    const isCovering = queue === this.offers && openMenus.some((isOpen) => isOpen());
    this.calm = isQuiet() && !isCovering ? this.calm + 1 : 0;
    if (open && this.calm >= CALM_TICKS) {
      this.calm = 0;
      queue.delete(open);
      PopPanelManager.getInstance().openUnasked(open, queue === this.offers ? offerWhenCalm : whenCalm);
    }
    if (this.offers.size) return;
    Engine.getInstance().stage.removeEventListener(EngineTouchEvent.TOUCH_BEGIN, this.onTouch, this);
    if (!this.waiting.size) Timer.remove(this, this.look);
  }
}

/**
 * Calls `open` when the player is in the city and sees no window, battle or tutorial. A function that is already
 * waiting isn't added twice. A logout removes all of them.
 */
export function whenCalm(open: () => void): void {
  PopUps.getInstance().add(open);
}

/**
 * Like `whenCalm`, for something to buy. Everything else comes first, so that the player sees what he has won before he
 * is offered more of it.
 */
export function offerWhenCalm(open: () => void): void {
  PopUps.getInstance().addOffer(open);
}

/**
 * Calls `show` at once, unless a battle or a stage of the tutorial is running. In that case it waits like `whenCalm`.
 */
export function whenFree(show: () => void): void {
  if (isFighting() || tutorial.isStageRunning()) whenCalm(show);
  else show();
}

/** Like `offerWhenCalm`, when the main city reaches the level at which this function opens. */
export function whenOpened(systemId: number, open: () => void): void {
  const city = MainCityPanelManager.getInstance();
  city.addEventListener(MainCityPanelManager.MAIN_CITY_UPGRADE_SHOW_STATE_CHANGE, () => {
    const vo = SystemOpenManager.getInstance().getSystempOpenConfigVo(systemId);
    if (vo?.isOpened && vo.level === city.gMainCityLevel) offerWhenCalm(open);
  });
}
