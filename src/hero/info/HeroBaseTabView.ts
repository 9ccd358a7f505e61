import { PopTabView } from '#ui/base/PopTabView';
import { HeroManager } from '../own/HeroManager';
import type { HeroVo } from '../own/HeroVo';

/**
 * A page of a hero's window, with the window's coordinates (640 × 1085). Its own room is x 12 to 628, y 645 to 1050,
 * below the tabs; on a tall screen the painting above it is higher, and the page moves down. It may also lay things on
 * the painting, y 75 to 575, where the window keeps for itself the name (x 20 to 84, down to y 400), the arrows
 * (60 × 81 at y 489 on both sides), the figure (x 150 to 490) and the power (x 170 to 470, 50 high, at y 460 on the
 * star tab).
 */
export class HeroBaseTabView extends PopTabView {
  /** There from before `active` on. */
  protected gHeroVo: HeroVo;

  constructor(skinName?: string) {
    super(skinName);
    // What the page leaves free of the painting belongs to the window.
    this.touchArea = false;
  }

  /** The window passes the id of its hero. */
  override show(heroId: unknown = null): void {
    if (typeof heroId === 'number') this.updateView(heroId);
  }

  /** Comes with an id when the page is shown or the player pages on, and without one when the hero has changed. */
  updateView(heroId = -1): void {
    const id = heroId === -1 ? this.gHeroVo?.heroId : heroId;
    this.gHeroVo = HeroManager.getInstance().getOneHeroInfoMsg(id) ?? this.gHeroVo;
  }
}
