import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { GodEquipSuitInfoMsgVo } from '#items/godEquip/messages';
import { PropMsgVo } from '#items/prop/messages';
import { AttMsgVo } from '../att/messages';
import type { HeroConfigVo } from '../config/configs';
import { heroRows } from '../config/heroRows';
import { type PetQueuePosCmdVo, PetQueuePosMsgVo } from '../pet/messages';

class ComAttr16MsgVo extends BaseMsg {
  key = new Int16();
  value = new Int16();
}

/** A hero, as the server sends him. A player has each hero only once, so the id is that of the hero's row. */
export class HeroInfoMsgVo extends BaseMsg {
  heroId = 0;
  exp = 0;
  /** The hero's own level. `level` can be higher, if the dragon artery lends him its level. */
  srcLevel = new Int16();
  level = new Int16();
  stage = new Int8();
  /** Counted in steps, of which six make one star on the screen. */
  star = new Int16();
  armType = new Int8();
  propertys = [new AttMsgVo()];
  equipList = [new PropMsgVo()];
  /** The hero's troops on the world map, and in the season contest. */
  leftBingli = 0;
  zhengbaHp = 0;
  maxExp = 0;
  fight = 0;
  quality = new Int8();
  dyncSkills = [0];
  /** The chosen talents. Each entry has the star that offered the talent, and its number there. */
  talentList = [new ComAttr16MsgVo()];
  dragonSoulList = [new PropMsgVo()];
  soulWeaponLvl = new Int16();
  godEquipList = [new PropMsgVo()];
  godEquipSuitInfo = [new GodEquipSuitInfoMsgVo()];
  isLock = new Int8();
}

/** A hero in a team that is only shown. */
export class ComMiniHeroInfoMsgVo extends BaseMsg {
  posId = new Int8();
  heroId = 0;
  soldiers = 0;
  totalSoldiers = 0;
  level = new Int16();
  fighting = 0;
  quality = new Int8();
}

class HeroBattleMsgVo extends BaseMsg {
  place = new Int8();
  /** 0 if the place is empty. */
  heroId = 0;
}

export class HeroBattleListMsgVo extends BaseMsg {
  /** One of `EmbattleId`. */
  battleId = new Int8();
  godWeaponId = new Int16();
  heroList = [new HeroBattleMsgVo()];
  petPosList = [new PetQueuePosMsgVo()];
}

export class HeroBattleCmdVo extends BaseCmd {
  place = new Int8();
  heroId = 0;
}

export class HeroBattleListCmdVo extends BaseCmd {
  /** One of `EmbattleId`. */
  battleId = new Int8();
  godWeaponId = new Int16();
  heroList: HeroBattleCmdVo[] = [];
  petList: PetQueuePosCmdVo[] = [];
}

/** The ids of the items or heroes for one slot of an upgrade. */
export class HeroUpgradeSoulListMsgVo extends BaseCmd {
  constructor(public soulItemList: number[] = []) {
    super();
  }
}

export class HeroUpgradeCostMsgVo extends BaseMsg {
  tid = 0;
  count = 0;
}

/** A hero's attributes now and after his next stage, with the price. */
export class HeroUpgradeMsgVo extends BaseMsg {
  heroId = 0;
  /** The present stage. */
  value = new Int8();
  curPropertys = [new AttMsgVo()];
  nextPropertys = [new AttMsgVo()];
  needCost = [new HeroUpgradeCostMsgVo()];

  get heroConfigVo(): HeroConfigVo | null {
    return heroRows.table.get(this.heroId);
  }
}

/** A hero's attributes now and after his next star. The price is in the table. */
export class HeroUpgradeMsgVo2 extends BaseMsg {
  heroId = 0;
  /** The present star. */
  value = new Int16();
  curPropertys = [new AttMsgVo()];
  nextPropertys = [new AttMsgVo()];

  get needCost(): HeroUpgradeCostMsgVo[] {
    return [];
  }

  get heroConfigVo(): HeroConfigVo | null {
    return heroRows.table.get(this.heroId);
  }
}
