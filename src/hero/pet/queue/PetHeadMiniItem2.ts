import { PetFace } from '../cells/PetFace';
import type { PetQueuePosVo } from '../PetQueuePosVo';

/** A small cell with the pet in a team's place. It is hidden while the place is empty. */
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
