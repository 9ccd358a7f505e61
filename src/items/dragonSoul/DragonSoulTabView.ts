/*
 * Shows the two soul slots of a hero and redraws them when the bag changes. `configUI` creates the
 * slots once, and `updateView` then matches each with its soul, places it, locks or unlocks it and
 * sets its red dot.
 */
import { HeroBaseTabView } from '#hero/info/HeroBaseTabView';
import { RedTipsHelp } from '#ui/redTip/RedTipsHelp';
import { BagManager } from '../bag/BagManager';
import { DragonSoulManager } from './DragonSoulManager';
import { DragonSoulTabItemView } from './DragonSoulTabItemView';

const SLOT = { left: 33, pitch: 318, alone: 192, y: 702 };
const DOT = { x: 155, y: 55 };

/** The page of the dragon souls that a hero wears. */
export class DragonSoulTabView extends HeroBaseTabView {
  gItemList: DragonSoulTabItemView[];
  private gRedTipsHelp: RedTipsHelp;

  /** On a tall screen, everything on this page moves down, below the hero's painting. */
  override grow(room: number): void {
    this.y = room;
  }

  protected override configUI(): void {
    this.gRedTipsHelp = RedTipsHelp.getSelf();
    this.gItemList = [0, 1].map((index) => this.addChild(new DragonSoulTabItemView(index)));
  }

  protected override registerGlobalEventHandler(): void {
    this.listenPerFrame(BagManager.getInstance(), BagManager.UPDATE, this.updateView);
  }

  override updateView(heroId = -1): void {
    super.updateView(heroId);
    const { star, dragonSoulList, heroConfigVo } = this.gHeroVo;
    const isAlone = heroConfigVo?.dragonSoulNum === 1;
    this.gItemList.forEach((slot, index) => {
      // Soul positions count from 1. If two souls had the same position, the last in the list
      // would be shown, and with none the slot gets null.
      const soul = dragonSoulList.filter(({ dragonSoulPos }) => dragonSoulPos === index + 1).pop() ?? null;
      slot.visible = !isAlone || index === 0;
      // A single slot stands at 192. Two slots stand at 33 and 33 + 318 = 351.
      slot.position.set(isAlone ? SLOT.alone : SLOT.left + index * SLOT.pitch, SLOT.y);
      // This has to come before `setData`, which reads `lock`. Both sides are raw values, not the
      // whole stars that the slot shows.
      slot.lock = star < DragonSoulManager.getInstance().getUnlockStar(index);
      slot.setData(soul, this.gHeroVo.heroId);
      const canQuench = !isAlone && DragonSoulManager.getInstance().checkDragonSoulQuench(soul);
      // A locked slot gets no dot. A hero with a single slot gets one for a better soul but not
      // for a possible quench.
      const isMarked = !slot.lock && (canQuench || BagManager.getInstance().checkHasBetterDragonSoul(soul));
      if (isMarked) this.gRedTipsHelp.showTipIcon(slot, DOT.x, DOT.y);
      else this.gRedTipsHelp.hideTipIcon(slot);
    });
  }
}
