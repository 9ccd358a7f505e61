import { ColorUtil } from '#core/color/ColorUtil';
import { AttType } from '#core/const/AttType';
import { ArrayUtls } from '#core/util/ArrayUtls';
import { fillFrom } from '#core/wire/values';
import { suitKey } from '#items/godEquip/configs';
import { BonusType } from '#items/godEquip/GodEquipConst';
import { GodEquipRows } from '#items/godEquip/GodEquipRows';
import type { PropMsgVo } from '#items/prop/messages';
import { PropManager } from '#items/prop/PropManager';
import { PropVo } from '#items/prop/PropVo';
import { GodEquipType, PropEquipSubType } from '#items/prop/subtypes';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import { AttConst } from '../att/AttConst';
import { type Attribute, AttVo } from '../att/AttVo';
import type { AttMsgVo } from '../att/messages';
import type { HeroConfigVo } from '../config/configs';
import { heroRows } from '../config/heroRows';
import type { HeroInfoMsgVo } from './records';

export interface GodEquipSuitInfoVo {
  readonly suitId: number;
  readonly star: number;
  /** How many pieces of the suit the hero wears. */
  readonly count: number;
}

type Slots = Record<number, PropVo | null>;

const emptySlots = (kinds: object): Slots => Object.fromEntries(Object.values(kinds).map((slot) => [slot, null]));
const wornIn = (slots: Slots) => Object.values(slots).filter((prop) => prop !== null);

/** The values whose change counts as a change of the equipment. */
const stateOfEquip = ({ id, strengthenLv, fuseLv, jewelFight }: PropMsgVo) =>
  [id, strengthenLv.value, fuseLv.value, jewelFight].join();
const stateOfGodEquip = ({ id, tid, fight, godEquipStarStep, godEquipRebuildCount }: PropMsgVo) =>
  [id, tid, fight, godEquipStarStep.value, godEquipRebuildCount].join();

function differ(old: readonly PropMsgVo[] | null, now: readonly PropMsgVo[], stateOf: (prop: PropMsgVo) => string) {
  if (!old) return false;
  const states = now.map(stateOf);
  return old.length !== now.length || old.some((prop) => !states.includes(stateOf(prop)));
}

/**
 * A hero, the player's own or another's. Updates of the player's heroes change their records, and never replace them.
 */
export class HeroVo {
  heroId = 0;
  exp = 0;
  maxExp = 0;
  srcLevel = 0;
  level = 0;
  stage = 0;
  /** Counted in steps, of which six make one star on the screen. */
  star = 0;
  isLock = 0;
  soulWeaponLvl = 0;
  fight = 0;
  leftBingli = 0;
  zhengbaHp = 0;
  /** Sorted by type. */
  propertys: AttMsgVo[] = [];
  // What each level adds.
  lvAttack = 0;
  lvDefend = 0;
  lvHp = 0;
  dyncSkills: readonly number[] = [];
  /** Sorted by star. */
  talentList: { readonly star: number; readonly seq: number }[] = [];

  readonly equipPropDic = emptySlots(PropEquipSubType);
  readonly godEquipPropDic = emptySlots(GodEquipType);
  dragonSoulList: PropVo[] = [];
  godEquipSuitInfo: GodEquipSuitInfoVo[] = [];
  equipMsgVoList: readonly PropMsgVo[] | null = null;
  // Whether the last update has changed the equipment.
  equipIsChange = false;
  godEquipIsChange = false;

  // Marks that lists set for their own use.
  isBattle = false;
  isItemSelected = false;
  isHeroCard = false;
  heroCardTid = -1;
  propId = -1;
  expeHeroId = -1;

  private godEquipMsgVoList: readonly PropMsgVo[] | null = null;
  private gQuality = 0;

  get heroConfigVo(): HeroConfigVo | null {
    return heroRows.table.get(this.heroId);
  }

  /** The hero's quality. Without one from the server, it is that of his row. */
  get quality(): number {
    return this.gQuality || (this.heroConfigVo?.quality ?? 0);
  }

  set quality(quality: number) {
    this.gQuality = quality;
  }

  get colorName(): string {
    return HtmlUtil.color(this.heroConfigVo?.name ?? '', ColorUtil.getPropColor(this.quality));
  }

  /** The highest number of soldiers that he can lead. */
  get totalHp(): number {
    return this.getProperty(AttType.DAI_BING_SHU);
  }

  get attackAptitude(): number {
    return this.heroConfigVo?.attackAptitude ?? 0;
  }

  get defenseAptitude(): number {
    return this.heroConfigVo?.defenseAptitude ?? 0;
  }

  get hpAptitude(): number {
    return this.heroConfigVo?.hpAptitude ?? 0;
  }

  get equipPropVos(): PropVo[] {
    return wornIn(this.equipPropDic);
  }

  /** Everything that the hero wears. */
  get pieces(): PropVo[] {
    return [...this.equipPropVos, ...wornIn(this.godEquipPropDic), ...this.dragonSoulList];
  }

  /** The worn equipment without the treasure and the war horse. */
  get baseEquipPropVos(): PropVo[] {
    return this.equipPropVos.filter(({ subtype }) => !PropManager.getInstance().checkIsHighGradeEquip(subtype));
  }

  getProperty(type: number): number {
    return this.propertys.find((property) => property.type.value === type)?.value ?? 0;
  }

  getEquipProp(slot: number): PropVo | null {
    return this.equipPropDic[slot] ?? null;
  }

  getGodEquipProp(slot: number): PropVo | null {
    return this.godEquipPropDic[slot] ?? null;
  }

  getHeroGodEquipFight(): number {
    return ArrayUtls.sum(wornIn(this.godEquipPropDic), ({ fight }) => fight);
  }

  /**
   * The sum of what his god equipment gives, sorted by type. Of a suit's bonuses, only the one for exactly this number
   * of pieces counts.
   */
  getHeroGodEquipAddAttr(): AttVo[] {
    const rows = GodEquipRows.getInstance();
    const parts: Attribute[] = [];
    for (const piece of wornIn(this.godEquipPropDic)) {
      parts.push(
        ...(rows.kindOf(piece)?.baseAttr ?? []),
        ...piece.godEquipRandAttrList.map(({ attrData }) => attrData),
      );
    }
    for (const { suitId, star, count } of this.godEquipSuitInfo) {
      const tiers = rows.suits.get(suitKey(suitId, star))?.attList ?? [];
      parts.push(...tiers.filter((tier) => tier.count === count && tier.mainType === BonusType.ATTRIBUTE));
    }
    const sums = new Map<number, number>();
    for (const { type, value } of parts) sums.set(type, (sums.get(type) ?? 0) + value);
    return [...sums].map(([type, value]) => new AttVo(type, value)).sort(AttConst.sortAtt);
  }

  setData(info: HeroInfoMsgVo): this {
    fillFrom(this, info);
    this.dyncSkills = info.dyncSkills;

    this.propertys = sortedByType(info.propertys);
    for (const { type, value } of this.propertys) {
      if (type.value === AttType.GONG_JI_ZI_ZHI) this.lvAttack = value;
      else if (type.value === AttType.FANG_YU_ZI_ZHI) this.lvDefend = value;
      else if (type.value === AttType.BING_LI_ZI_ZHI) this.lvHp = value;
    }
    this.talentList = info.talentList.map(({ key, value }) => ({ star: key.value, seq: value.value }));
    this.talentList.sort((a, b) => a.star - b.star);

    this.checkEquipIsChange(info.equipList);
    this.equipMsgVoList = info.equipList;
    this.updateEquipDic();
    this.godEquipIsChange = differ(this.godEquipMsgVoList, info.godEquipList, stateOfGodEquip);
    this.godEquipMsgVoList = info.godEquipList;
    this.updateGodEquipDic();
    this.godEquipSuitInfo = info.godEquipSuitInfo.map(({ suitId, star, count }) => {
      return { suitId: suitId.value, star: star.value, count: count.value };
    });
    this.dragonSoulList = info.dragonSoulList.map((soul) => this.wear(new PropVo(), soul));
    return this;
  }

  checkEquipIsChange(list: readonly PropMsgVo[]): void {
    this.equipIsChange = differ(this.equipMsgVoList, list, stateOfEquip);
  }

  updateEquipDic(): void {
    this.fill(this.equipPropDic, this.equipMsgVoList ?? [], 'equip');
  }

  updateGodEquipDic(): void {
    this.fill(this.godEquipPropDic, this.godEquipMsgVoList ?? [], 'godEquip');
  }

  /** A worn piece keeps its record. A window that shows it thus follows its changes, and never shows another piece. */
  private fill(slots: Slots, worn: readonly PropMsgVo[], kind: string): void {
    const before = { ...slots };
    for (const slot of Object.keys(slots)) slots[Number(slot)] = null;
    for (const piece of worn) {
      const config = PropManager.getInstance().getPropConfigData(piece.tid);
      const held = before[config?.subtype ?? 0];
      if (config) slots[config.subtype] = this.wear(held?.id === piece.id ? held : new PropVo(), piece);
      else console.log(`?????? ${kind} error:${piece.tid}`);
    }
  }

  private wear(prop: PropVo, message: PropMsgVo): PropVo {
    prop.heroId = this.heroId;
    prop.parsePropMsgData(message);
    prop.updatePropMsgData(message);
    return prop;
  }
}

export function sortedByType(list: readonly AttMsgVo[]): AttMsgVo[] {
  return [...list].sort((a, b) => a.type.value - b.type.value);
}
