// Windows that open by themselves: one after the other, in the main city alone, where the player has no army to
// command, and never over a battle or what the tutorial points at.
import { SceneManager } from '#core/app/SceneManager';
import { Manager } from '#core/state/Manager';
import { Timer } from '#core/time/Timer';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { MainCityPanelManager } from '#maincity/level/MainCityPanelManager';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { isCalm, isFighting } from './screen';
import { tutorial } from './tutorial';

/** Ticks for which nothing has been going on: until then rewards still fly, or a due stage of the tutorial begins. */
const CALM_TICKS = 4;

/** A level-up may still wait for its window. */
const isQuiet = () =>
  SceneManager.getInstance().inMainCityMap() &&
  isCalm() &&
  !tutorial.isStageRunning() &&
  !MainCityPanelManager.getInstance().gIsUpgrade;

class PopUps extends Manager {
  private readonly waiting = new Set<() => void>();
  private calm = 0;

  add(open: () => void): void {
    this.waiting.add(open);
    Timer.add(1, 0, this, this.look);
  }

  private look(): void {
    const [open] = this.waiting;
    this.calm = isQuiet() ? this.calm + 1 : 0;
    if (open && this.calm >= CALM_TICKS) {
      this.calm = 0;
      this.waiting.delete(open);
      PopPanelManager.getInstance().openUnasked(open, whenCalm);
    }
    if (!this.waiting.size) Timer.remove(this, this.look);
  }
}

/** Runs once the player is in the city and has nothing else before him. The same function waits only once, and a logout forgets it. */
export function whenCalm(open: () => void): void {
  PopUps.getInstance().add(open);
}

/** For news that come in their own time: at once, but not over a battle or a stage of the tutorial. */
export function whenFree(show: () => void): void {
  if (isFighting() || tutorial.isStageRunning()) whenCalm(show);
  else show();
}

/** Runs, as soon as the screen is calm, when the main city has risen to the level at which the function opens. */
export function whenOpened(systemId: number, open: () => void): void {
  const city = MainCityPanelManager.getInstance();
  city.addEventListener(MainCityPanelManager.MAIN_CITY_UPGRADE_SHOW_STATE_CHANGE, () => {
    const vo = SystemOpenManager.getInstance().getSystempOpenConfigVo(systemId);
    if (vo?.isOpened && vo.level === city.gMainCityLevel) whenCalm(open);
  });
}
