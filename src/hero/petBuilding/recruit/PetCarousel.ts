/*
 * Shows four pet models on a ring and moves each to the next place at intervals. `turns` decides
 * which model belongs in which place, both when `active` sets them directly and when `turn` moves
 * them with tweens. The timer is added in `active` and removed in `deActive`.
 */
import { Timer } from '#core/time/Timer';
import { ease } from '#engine/time/ease';
import { stopTweens, tween } from '#engine/time/tween';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ModelStage } from '#ui/effect/ModelStage';
import { PetRecruitManager } from './PetRecruitManager';

/** The places of the pets: in front, left, at the back, right. */
const SLOTS = [
  { x: 0, y: 80, size: 0.95, alpha: 1 },
  { x: -200, y: -30, size: 0.55, alpha: 0.85 },
  { x: 0, y: -140, size: 0.42, alpha: 0.7 },
  { x: 200, y: -30, size: 0.55, alpha: 0.85 },
];
/**
 * Children are added in this order, so the pet in front comes last and covers the others.
 */
const BACK_TO_FRONT = [2, 1, 3, 0];
const TURN_TIME = 500;
/** The time between two turns, in ticks of the shared timer. */
const PAUSE = 6;

/** A carousel with four pets. Its position is the middle of the ring. */
export class PetCarousel extends BaseContainer {
  private readonly models = SLOTS.map(() => new ModelStage());
  private turns = 0;

  override active(): void {
    super.active();
    const { showModelIdList } = PetRecruitManager.getInstance().config;
    for (const [at, model] of this.models.entries()) model.show(showModelIdList[at] ?? 0);
    this.forEachModel((model, { x, y, size, alpha }) => {
      model.position.set(x, y);
      model.scale.set(size);
      model.alpha = alpha;
    });
    Timer.add(PAUSE, 0, this, this.turn);
  }

  override deActive(): void {
    super.deActive();
    Timer.remove(this, this.turn);
    for (const model of this.models) {
      // Position and scale have separate tweens, so both must be stopped.
      stopTweens(model);
      stopTweens(model.scale);
    }
  }

  private turn(): void {
    this.turns++;
    this.forEachModel((model, { x, y, size, alpha }) => {
      tween(model).to({ x, y, alpha }, TURN_TIME, ease.quad.out);
      tween(model.scale).to({ x: size, y: size }, TURN_TIME, ease.quad.out);
    });
  }

  private forEachModel(move: (model: ModelStage, slot: (typeof SLOTS)[number]) => void): void {
    const { length } = SLOTS;
    // Adding `length` keeps the index from going negative: after one turn, place 0 gets model (0 +
    // 4 - 1) % 4 = 3, which stood on the right.
    for (const slot of BACK_TO_FRONT)
      move(this.addChild(this.models[(slot + length - (this.turns % length)) % length]), SLOTS[slot]);
  }
}
