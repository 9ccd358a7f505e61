import { PetQueuePosCmdVo, type PetQueuePosMsgVo } from './messages';
import { PetManager } from './PetManager';
import type { PetVo } from './PetVo';

/**
 * A pet's place in a team. After the first use, the place keeps the pet's record, even if the player no longer has the
 * pet.
 */
export class PetQueuePosVo {
  sid = 0;
  pos = 0;
  petId = 0;
  private held: PetVo | null = null;

  static of({ sId, petId }: Pick<PetVo, 'sId' | 'petId'>, pos: number): PetQueuePosVo {
    return Object.assign(new PetQueuePosVo(), { sid: sId, petId, pos });
  }

  get quality(): number {
    return this.pet?.quality ?? 1;
  }

  get headpic(): number | undefined {
    return this.pet?.headpic;
  }

  get star(): number {
    return this.pet?.star ?? 1;
  }

  parseByQueuePosMsgVo({ sId, pos, petId }: PetQueuePosMsgVo): this {
    this.sid = sId;
    this.pos = pos.value;
    this.petId = petId.value;
    return this;
  }

  toCommand(): PetQueuePosCmdVo {
    const command = new PetQueuePosCmdVo();
    command.sId = this.sid;
    command.pos.value = this.pos;
    command.petId.value = this.petId;
    return command;
  }

  private get pet(): PetVo | null {
    this.held ??= PetManager.getInstance().getPetVo(this.sid);
    return this.held;
  }
}
