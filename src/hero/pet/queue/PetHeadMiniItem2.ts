import { PetFace } from '../cells/PetFace';
import type { PetQueuePosVo } from '../PetQueuePosVo';

/** A team's place as the pet that stands in it; hidden while it is empty. */
export class PetHeadMiniItem2 extends PetFace {
  petVo: PetQueuePosVo | null = null;

  get sid(): number {
    return this.petVo?.sid ?? 0;
  }

  setData(place: PetQueuePosVo | null): void {
    this.petVo = place;
    this.show(place);
  }

  clear(): void {
    this.setData(null);
  }
}
