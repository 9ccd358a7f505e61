import { PetVo } from '../PetVo';

/** A pet as the arrangement lists it: a copy, so that what is marked here stays here. */
export class PetSelVo extends PetVo {
  /** It stands in one of the places. */
  isSelect = false;

  copyPetVo({ sId, petId, star }: PetVo): this {
    this.sId = sId;
    return this.init(petId, star);
  }
}
