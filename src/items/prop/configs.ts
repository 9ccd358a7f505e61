import type { Attribute, AttVo } from '#hero/att/AttVo';

/** What equipment of a template has besides what all items have. */
export class EquipPropConfigVo {
  tid = 0;
  /** Decides which of two is better. */
  baseFight = 0;
  /** What is shown of a piece that nobody owns. */
  fight = 0;
  baseAtts: readonly Attribute[] = [];
  star = 0;
  /** The hero's level that it takes. */
  limitLv = 0;
  /** 0: none. */
  suitId = 0;
  /** The colours of the jewels that the holes take. */
  holes: readonly number[] = [];
  /** The same of holes that begin locked, and the items that unlock them. */
  lockHoles: readonly number[] = [];
  unLockItemTids: readonly number[] = [];
  /** For each hole the colour of its jewel and the lowest quality of equipment that has it. */
  holeQualityLimit: readonly (readonly [color: number, quality: number])[] = [];
  /** What it gives certain heroes besides, by their ids. */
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

/** What wearing so many pieces of a suit gives. */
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
