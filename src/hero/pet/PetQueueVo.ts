import type { PetQueueMsgVo, PetQueuePosMsgVo } from './messages';
import { PetQueuePosVo } from './PetQueuePosVo';

/** An order of pets that the player has saved under a name. */
export class PetQueueVo {
  name = '';
  posList: PetQueuePosVo[] = [];

  constructor(public id = 0) {}

  parseByQueueMsgVo({ id, name, posList }: PetQueueMsgVo): void {
    this.id = id.value;
    this.name = name;
    this.UpdateListBySaveMsg(posList);
  }

  UpdateListBySaveMsg(places: readonly PetQueuePosMsgVo[]): void {
    this.posList = places.map((place) => new PetQueuePosVo().parseByQueuePosMsgVo(place));
  }
}
