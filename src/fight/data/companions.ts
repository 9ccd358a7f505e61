import { fillFrom } from '#core/wire/values';
// Those who cast skills in a fight without standing on the field.
import type { FightGodWeaponMsgVo, FightPetMsgVo } from './messages';

export class FightGodWeaponVo {
  /** Its fighting id; 0: the side has none. */
  id = 0;
  tId = 0;
  lvl = 0;
  skillLv = 0;
  refineLv = 0;
  anger = 0;
  maxAnger = 0;
  /** The look that it has taken on; 0: its own. */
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
  /** Its fighting id. */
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
