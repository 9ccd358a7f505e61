import type { Attribute, AttVo } from '#hero/att/AttVo';

/** What the table of equipment says of a template, besides its `PropConfigVo`. */
export class EquipPropConfigVo {
  tid = 0;
  /** The power by which pieces are compared. */
  baseFight = 0;
  /** The power that is shown for a piece that nobody owns. */
  fight = 0;
  baseAtts: readonly Attribute[] = [];
  star = 0;
  /** The level that a hero needs to wear the piece. */
  limitLv = 0;
  /** The suit to which the piece belongs; 0 for none. */
  suitId = 0;
  /** The jewel colour of each hole. */
  holes: readonly number[] = [];
  /** The jewel colours of holes that are locked at first, and the items that unlock them. */
  lockHoles: readonly number[] = [];
  unLockItemTids: readonly number[] = [];
  /** The jewel colour of each hole, and the lowest quality of equipment that has this hole. */
  holeQualityLimit: readonly (readonly [color: number, quality: number])[] = [];
  /** Additional attributes for certain heroes, by the hero's id. */
  appendAtts: Readonly<Record<number, Readonly<AttVo>>> = {};

  get heroList(): number[] {
    return Object.keys(this.appendAtts).map(Number);
  }
}

export class JewelPropConfigVo {
  propertys: readonly Attribute[] = [];
}

export class TreasurePropConfigVo {
  heroAtts: readonly Attribute[] = [];
  otherAtts: readonly Attribute[] = [];
}

/** A suit of equipment. `count` is the number of worn pieces that gives the attribute. */
export class EquipSuitConfigVo {
  suitName = '';
  maxCount = 0;
  attrList: readonly (Attribute & { readonly count: number })[] = [];
}

/** A way to get an item: a jump and its parameter. */
export class PropLinkFunConfigVo {
  name = '';
  funId = 0;
  param: string | number = '';
}
