import { PetQueuePosCmdVo, type PetQueuePosMsgVo } from './messages';

/** A pet's place in a team. */
export class PetQueuePosVo {
  sid = 0;
  pos = 0;
  petId = 0;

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
}
