import { ColorUtil } from '#core/color/ColorUtil';
import { listOf } from '#core/config/listOf';
import { UrlManager } from '#core/url/UrlManager';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import { AttConst } from '../att/AttConst';
import { AttVo } from '../att/AttVo';

export const HeroCamp = { WEI: 1, SHU: 2, WU: 3, QUN: 4 } as const;
export const ArmType = { INFANTRY: 1, CAVALRY: 2, BOWMEN: 3 } as const;

/** The id of a soul weapon that is announced, but doesn't exist yet. */
export const COMING_SOUL_WEAPON = 9999;

/** A skill at one of the hero's four positions. He has it from the star `limit` on. */
export interface HeroSkillEntry {
  readonly skillId: number;
  readonly limit: number;
  readonly limitDesc: string;
  readonly pos: number;
}

export class HeroConfigVo {
  id = 0;
  name = '';
  /** The quality with which the hero comes. One that the player owns can have a better quality. */
  quality = 0;
  belongCamp = 0;
  armType = 0;
  type = 0;
  typeDesc = '';
  /** 1 for nameless troops, which only enemies have. */
  isSoldier = 0;
  headpic = 0;
  /** The model of the hero in his squad; 0 if there is none. */
  heroModelId = 0;
  atk = 0;
  def = 0;
  hpmax = 0;
  lvAttack = 0;
  lvDef = 0;
  lvHp = 0;
  attackAptitude = 0;
  defenseAptitude = 0;
  hpAptitude = 0;
  skillList: readonly HeroSkillEntry[] = [];
  skillNum = 0;
  soulWeaponId = 0;
  dragonSoulNum = 0;
  /** The debris from which the hero is recruited, and how much of it is needed. */
  itemId = 0;
  recruitNeedItemCount = 0;
  /** The templates of the hero's cards by quality. */
  cards: Readonly<Record<number, number>> = {};

  get colorName(): string {
    return HtmlUtil.color(this.name, ColorUtil.getPropColor(this.quality));
  }
}

export class HeroTalentConfigVo {
  /** The star that offers this talent, and its number among the talents of that star. */
  star = 0;
  seq = 0;
  /** The slot for the talent, from 1 to 5. */
  step = 0;
  /** The skills that the talent gives. The first one has the talent's name, icon and description. */
  skillId: readonly number[] = [];
}

export const HeroSkillType = { ACTIVE: 1, PASSIVE: 2 } as const;

export class HeroSkillConfigVo {
  id = 0;
  name = '';
  type = 0;
  /** The rage that an active skill costs. */
  cost = 0;
  level = 0;
  iconId = 0;
  skillDes = '';
  skillDes_sim = '';
  nextSkillId = 0;
  /** The row of the skill's banner in battle; 0 for none. */
  effectId = 0;
  /** The row of the skill's action in battle. */
  showId = 0;
}

export class HeroSkillShowConfigVo {
  id = 0;
  bgResId = 0;
  nameResId = 0;
}

export interface SkillActionRow {
  readonly soundId: number;
  readonly effectId: number;
  readonly attack_type: number;
  readonly skill_type: number;
  readonly isVector?: number;
  readonly isShake?: number;
  readonly posX?: number;
  readonly posY?: number;
  readonly start_effect?: number;
  readonly rotation?: number;
  readonly divide_times?: readonly number[];
}

/** The sounds and effects of a skill in battle. */
export class HeroSkillActionConfigVo {
  readonly soundId: number;
  readonly effectId: number;
  readonly attackType: number;
  readonly skillType: number;
  readonly isVector: boolean;
  readonly isShake: boolean;
  readonly offsetX: number;
  readonly offsetY: number;
  readonly startEffect: number;
  readonly rotation: number;
  /** The times of the hits, if a blow has several. */
  readonly hurtTimeArr: readonly number[] | null;

  constructor(row: SkillActionRow) {
    this.soundId = row.soundId;
    this.effectId = row.effectId;
    this.attackType = row.attack_type;
    this.skillType = row.skill_type;
    this.isVector = row.isVector === 1;
    this.isShake = row.isShake === 1;
    this.offsetX = row.posX ?? 0;
    this.offsetY = row.posY ?? 0;
    this.startEffect = row.start_effect ?? 0;
    this.rotation = row.rotation ?? 0;
    this.hurtTimeArr = row.divide_times ?? null;
  }
}

/** A line in the window of a hero's detailed attributes. */
export class HeroShotAttrConfigVo {
  /** The block of the window, from 1 to 3. */
  group = 0;
  languageId = 0;
  attrId = 0;
  /** 1 for a plain number; otherwise the value is in hundredths of a percent. */
  showType = 1;
}

export interface SayRow {
  readonly up_say?: Readonly<Record<string, number>>;
  readonly middle_say?: Readonly<Record<string, number>>;
  readonly down_say?: Readonly<Record<string, number>>;
}

/** The texts of what a hero says, by the part of his picture that is tapped. */
export class HeroSayCfgVo {
  readonly upSayList: readonly number[];
  readonly middleSayList: readonly number[];
  readonly downSayList: readonly number[];

  constructor(
    readonly id: number,
    row: SayRow,
  ) {
    this.upSayList = Object.values(row.up_say ?? {});
    this.middleSayList = Object.values(row.middle_say ?? {});
    this.downSayList = Object.values(row.down_say ?? {});
  }
}

/** An attribute that a skill gives. With `coef` 1, `val` is a share of what the hero has. */
export interface BonusEntry {
  readonly attr: number;
  readonly val: number;
  readonly coef?: number;
}

function bonusOf({ attr, val, coef }: BonusEntry): AttVo {
  const bonus = new AttVo(attr);
  bonus[coef === 1 ? 'rate' : 'value'] = val;
  return bonus;
}

export interface AdviserSkillRow {
  readonly name: string;
  readonly des_skill: string;
  readonly skill_list2: readonly number[];
  readonly wei: number;
  readonly shu: number;
  readonly wu: number;
  readonly qun: number;
  readonly data: readonly BonusEntry[];
}

/** An adviser skill. A team has it if it has enough heroes of certain camps. */
export class HeroAdviserSkillConfigVo {
  readonly titleUrl = 'front_fightAtt_json.title2_png';
  readonly name: string;
  readonly skillDes: string;
  readonly skillList: readonly number[];
  /** The number of heroes of each camp that the skill needs. */
  readonly wei: number;
  readonly shu: number;
  readonly wu: number;
  readonly qun: number;
  readonly attList: readonly AttVo[];

  constructor(
    readonly adviserSkillId: number,
    row: AdviserSkillRow,
    private readonly skillOf: (skillId: number) => HeroSkillConfigVo | null,
  ) {
    this.name = row.name;
    this.skillDes = row.des_skill;
    this.skillList = listOf(row.skill_list2);
    this.wei = Number(row.wei);
    this.shu = Number(row.shu);
    this.wu = Number(row.wu);
    this.qun = Number(row.qun);
    this.attList = listOf(row.data).map(bonusOf);
  }

  get iconId(): number {
    return this.skillOf(this.skillList[0])?.iconId ?? 0;
  }

  get iconUrl(): string {
    return UrlManager.getHeroSkillIcon(this.iconId);
  }
}

export interface GroupSkillRow {
  readonly name: string;
  readonly des: string;
  readonly list: readonly number[];
  readonly icon: number;
  readonly data: readonly BonusEntry[];
}

/** A group skill. A team has it if certain heroes stand in it together. */
export class HeroGroupSkillConfigVo {
  readonly name: string;
  readonly heroIds: readonly number[];
  readonly skillDes: string;
  readonly iconId: number;
  readonly attList: readonly AttVo[];

  constructor(
    readonly groupId: number,
    row: GroupSkillRow,
  ) {
    this.name = row.name;
    this.heroIds = listOf(row.list);
    this.skillDes = row.des;
    this.iconId = row.icon;
    this.attList = listOf(row.data).map(bonusOf).sort(AttConst.sortAtt);
  }
}
