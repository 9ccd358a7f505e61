import { PetVo } from '../PetVo';

/** A copy of a pet for the window that arranges pets. Its marks don't change the original. */
export class PetSelVo extends PetVo {
  /** Whether the pet is in one of the places. */
  isSelect = false;

  copyPetVo({ sId, petId, star }: PetVo): this {
    this.sId = sId;
    return this.init(petId, star);
  }
}
