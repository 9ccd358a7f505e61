/*
 * Shows one word over a unit and keeps words over the same unit apart in time. The unit's count of
 * registered words decides the delay; a delayed word lets the next record start at once, while an
 * immediate one calls back through `playEnd`. Resetting takes the word off the count again.
 */
import type { FightAttackTextActionVo } from '../data/actionVos';
import type { FightUnit } from '../data/FightUnit';
import { FightLayerManager } from '../field/FightLayerManager';
import { BaseFightAction } from './BaseFightAction';
import { FlyTextUtil } from './FlyTextUtil';

/** Milliseconds between two words over one unit. */
const GAP = 500;
/**
 * The word is shifted sideways by -15 to 14 pixels.
 */
const SCATTER = 30;
/** The height of words over a unit. It is lower than that of the numbers, which rise. */
export const WORD_HEIGHT = 10;

export class FightAttackTextAction extends BaseFightAction<FightAttackTextActionVo> {
  private gAttacker: FightUnit | null = null;

  override play(vo: FightAttackTextActionVo, endCB: () => void, owner?: unknown): void {
    super.play(vo, endCB, owner);
    const unit = this.unitOf(vo.heroId);
    this.gAttacker = unit;
    if (!unit) {
      this.playEnd();
      return;
    }
    // The count is read before this word is added, so the first word finds 0 and doesn't wait.
    // With two ahead, the delay is 500 * 2 = 1000 milliseconds.
    const ahead = unit.flyTextActionCount;
    unit.addFlyTextAction(vo.actionId);
    this.execute(ahead);
  }

  protected override execute(ahead = 0): void {
    if (ahead) {
      this.after(GAP * ahead, () => this.doFly());
      this.playNextFightAction();
    } else this.doFly();
  }

  protected override reset(): void {
    // This comes before the inherited reset, which clears the record and with it the id.
    if (this.gVo) this.gAttacker?.removeFlyTextAction(this.gVo.actionId);
    this.gAttacker = null;
    super.reset();
  }

  private doFly(): void {
    const { gAttacker: unit, gVo: vo } = this;
    if (unit && vo) {
      const point = { x: unit.x + Math.floor(SCATTER * Math.random()) - SCATTER / 2, y: unit.y - WORD_HEIGHT };
      FlyTextUtil.flyAttackText(FightLayerManager.flyTextLayer, point, vo.attackType, vo.value);
    }
    this.playEnd();
  }
}
