// Windows that open by themselves: one after the other, and never over a battle or what the tutorial points at.
import { Manager } from '#core/state/Manager';
import { Timer } from '#core/time/Timer';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { MainCityPanelManager } from '#maincity/level/MainCityPanelManager';
import { isCalm } from './screen';
import { tutorial } from './tutorial';

/** Ticks for which the screen must have been calm: a stage of the tutorial that is due begins within the first. */
const CALM_TICKS = 2;

class PopUps extends Manager {
  private readonly waiting = new Set<() => void>();
  private calm = 0;

  add(open: () => void): void {
    this.waiting.add(open);
    Timer.add(1, 0, this, this.look);
  }

  private look(): void {
    const [open] = this.waiting;
    this.calm = isCalm() && !tutorial.isStageRunning() ? this.calm + 1 : 0;
    if (open && this.calm >= CALM_TICKS) {
      this.calm = 0;
      this.waiting.delete(open);
      open();
    }
    if (!this.waiting.size) Timer.remove(this, this.look);
  }
}

/** Runs once nothing but a scene is on the screen. The same function waits only once, and a logout forgets it. */
export function whenCalm(open: () => void): void {
  PopUps.getInstance().add(open);
}

/** Runs, as soon as the screen is calm, when the main city has risen to the level at which the function opens. */
export function whenOpened(systemId: number, open: () => void): void {
  const city = MainCityPanelManager.getInstance();
  city.addEventListener(MainCityPanelManager.MAIN_CITY_UPGRADE_SHOW_STATE_CHANGE, () => {
    const vo = SystemOpenManager.getInstance().getSystempOpenConfigVo(systemId);
    if (vo?.isOpened && vo.level === city.gMainCityLevel) whenCalm(open);
  });
}
