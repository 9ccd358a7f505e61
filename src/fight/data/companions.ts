import { fillFrom } from '#core/wire/values';
// God weapons and pets, which cast skills in a fight but don't stand on the field.
import type { FightGodWeaponMsgVo, FightPetMsgVo } from './messages';

export class FightGodWeaponVo {
  /** The god weapon's fighting id; 0 if the side has none. */
  id = 0;
  tId = 0;
  lvl = 0;
  skillLv = 0;
  refineLv = 0;
  anger = 0;
  maxAnger = 0;
  /** The id of the look that the player has chosen for it; 0 for its original one. */
  changeId = 0;

  parseData(record: FightGodWeaponMsgVo): this {
    fillFrom(this, record);
    return this;
  }

  clone(other: FightGodWeaponVo): this {
    return Object.assign(this, other);
  }
}

export class FightPetVo {
  /** The pet's fighting id. */
  id = 0;
  pos = 0;
  petId = 0;
  petModelId = 0;
  star = 0;

  parseData(record: FightPetMsgVo): this {
    fillFrom(this, record);
    return this;
  }

  clone(other: FightPetVo): this {
    return Object.assign(this, other);
  }
}
