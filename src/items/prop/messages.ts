import { ArrayUtls } from '#core/util/ArrayUtls';
import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { Int64 } from '#core/wire/Int64';
import { AttMsgVo } from '#hero/att/messages';
import { GodEquipAttrMsgVo } from '../godEquip/messages';
import { PropManager } from './PropManager';

/** A jewel hole of a piece of equipment. */
export class EquipJewelMsgVo extends BaseMsg {
  /** Counted from 1. */
  hole = new Int16();
  /** The template of the jewel; 0 in an empty hole, −1 in a locked one. */
  tempId = 0;

  get fight(): number {
    const attributes =
      this.tempId > 0 ? PropManager.getInstance().getJewelPropConfigData(this.tempId)?.propertys : null;
    return ArrayUtls.sum(attributes ?? [], ({ value }) => value);
  }
}

/** An item, as the server sends it. */
export class PropMsgVo extends BaseMsg {
  id = 0;
  tid = 0;
  count = 0;
  isBind = new Int8();
  overTime = 0;
  color = new Int8();
  price = 0;
  fuseLv = new Int16();
  strengthenLv = new Int16();
  fight = 0;
  baseAttList = [new AttMsgVo()];
  baseExAttList = [new AttMsgVo()];
  strengthenList = [new AttMsgVo()];
  jewelList = [new EquipJewelMsgVo()];
  level = new Int16();
  star = new Int16();
  levelAttList = [new AttMsgVo()];
  starAttList = [new AttMsgVo()];
  dragonSoulAttrList = [new AttMsgVo()];
  dragonSoulSkillIdList = [0];
  dragonSoulPos = new Int8();
  quenchLv = new Int8();
  rebuildDragonSoulAttrList = [new AttMsgVo()];
  rebuildDragonSoulSkillIdList = [0];
  godEquipRandAttList = [new GodEquipAttrMsgVo()];
  godEquipTempRandAttList = [new GodEquipAttrMsgVo()];
  godEquipQuality = new Int8();
  godEquipStarStep = new Int8();
  godEquipRebuildCount = 0;
  godEquipRebuildFight = 0;

  get jewelFight(): number {
    return ArrayUtls.sum(this.jewelList, ({ fight }) => fight);
  }
}

/** A reward or a cost: a template and a count. */
export class PropBaseMsgVo extends BaseMsg {
  tid = 0;
  count = 0;
}

/** A reward or a cost whose count may need more than 32 bits. */
export class Prop64BaseMsgVo extends BaseMsg {
  tid = 0;
  count = new Int64();
}

/** A reward or a cost in messages that spell the template `tId`. */
export class RewardMsgVo extends BaseMsg {
  tId = 0;
  count = 0;
}

export class ComPropNumMsgVo extends PropBaseMsgVo {}

export class PropRewardMsgVo extends PropBaseMsgVo {}

/** An item and its count in a command. */
export class PropBaseCmdVo extends BaseCmd {
  tid = 0;
  count = 0;
}
