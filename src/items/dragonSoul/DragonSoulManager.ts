/*
 * Holds the dragon soul tables, the player's compose and rebuild progress, and the souls chosen
 * for the next compose. The parse methods turn raw tables into config objects, which the getters
 * then search; a lookup without a match gives null. Server messages replace the progress and are
 * announced through GameDispatcher, so panels read the new state from here when the event arrives.
 * The remaining methods combine the tables with the bag and a hero's souls, to offer souls for
 * composing and to decide on red dots.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ColorType } from '#core/color/ColorType';
import { param } from '#core/config/param';
import { PropType } from '#core/const/PropType';
import { SystemIconID } from '#core/const/SystemIconID';
import { Manager } from '#core/state/Manager';
import { mayUse } from '#guide/functionOpen/mayUse';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import type { HeroVo } from '#hero/own/HeroVo';
import { shortFor } from '#ui/cost/price';
import { BagManager } from '../bag/BagManager';
import { CompoundManager } from '../forge/CompoundManager';
import type { PropVo } from '../prop/PropVo';
import { propOf } from '../prop/propOf';
import {
  type ComposeRow,
  DragonSoulComposeConfigVo,
  DragonSoulQuenchConfigVo,
  DragonSoulRebuildConfigVo,
  DragonSoulSkillConfigVo,
  type QuenchRow,
  type RebuildRow,
  SoulParam,
  type SoulSkillRow,
} from './configs';
import type { M_DRAGON_SOUL_INFO, M_DRAGON_SOUL_QUENCH } from './messages';

type Table<Row> = Readonly<Record<string, Row>>;

/**
 * Asks the bag afresh at each call, so the result must not be held across changes to the bag.
 */
const soulsInBag = () => BagManager.getInstance().getPropListByType(PropType.DRAGON_SOUL);

export class DragonSoulManager extends Manager {
  /**
   * The selecting window refuses to confirm fewer souls than this, and refuses to add more than
   * the maximum below.
   */
  readonly minSelectCount = 2;
  readonly maxSelectCount = 5;
  /** The progress that failed composes have added up to. */
  composeValue = 0;
  /** The ids of the souls for the next compose. All are of one colour. */
  selectDragonSoulList: number[] = [];
  /**
   * Rebuilds counted so far, by the subtype of the soul. The rebuild panel subtracts them from the
   * number at which a rebuild is insured.
   */
  private gRebuildCountDic = new Map<number, number>();

  private gSkillCfgDic = this.kept(new Map<number, DragonSoulSkillConfigVo>());
  private composeRows = this.kept<DragonSoulComposeConfigVo[]>([]);
  private quenchRows = this.kept<DragonSoulQuenchConfigVo[]>([]);
  private rebuildRows = this.kept<DragonSoulRebuildConfigVo[]>([]);
  /** The colours of which souls can be composed, the lowest first. */
  private gCanComposeQuality = this.kept<number[]>([]);

  get unlockStar1(): number {
    return param(SoulParam.FIRST_SLOT);
  }

  get unlockStar2(): number {
    return param(SoulParam.SECOND_SLOT);
  }

  get needComposeValue(): number {
    return param(SoulParam.NEED_PROGRESS);
  }

  get composeAwardTid(): number {
    return param(SoulParam.AWARD);
  }

  get composeAwardNum(): number {
    return param(SoulParam.AWARD_COUNT);
  }

  /**
   * Progress of 0 never counts, even if the needed value is 0 as well. With 100 needed, 99 is too
   * little and 100 is enough.
   */
  get canClaimAward(): boolean {
    return this.composeValue > 0 && this.composeValue >= this.needComposeValue;
  }

  parseSkillCfg(table: Table<SoulSkillRow>): void {
    const skills = Object.entries(table).map(([id, row]) => new DragonSoulSkillConfigVo().setData(Number(id), row));
    // Rarity falls, and within one rarity the type rises. A Map keeps the order of insertion, so
    // lists taken from it later need no sorting of their own.
    skills.sort((a, b) => b.rarityType - a.rarityType || a.type - b.type);
    this.gSkillCfgDic = new Map(skills.map((skill) => [skill.id, skill]));
  }

  parseComposeCfg(table: Table<ComposeRow>): void {
    this.composeRows = Object.entries(table).map(([id, row]) =>
      new DragonSoulComposeConfigVo().setData(Number(id), row),
    );
    // Several rows share a colour, one for each number of souls, so the Set drops the repeats: 4,
    // 3, 4 becomes 3, 4. The choice of souls relies on the rising order.
    this.gCanComposeQuality = [...new Set(this.composeRows.map(({ quality }) => quality))].sort((a, b) => a - b);
  }

  /**
   * Object.entries gives whole-number keys in rising order, so the steps stay in sequence for the
   * panel that lists them.
   */
  parseQuenchCfg(table: Table<QuenchRow>): void {
    this.quenchRows = Object.entries(table).map(([step, row]) =>
      new DragonSoulQuenchConfigVo().setData(Number(step), row),
    );
  }

  parseRebuildCfg(table: Table<RebuildRow>): void {
    // The table's keys are dropped, because rows are found by their own quality.
    this.rebuildRows = Object.values(table).map((row) => new DragonSoulRebuildConfigVo().setData(row));
  }

  getSkillConfigVo(id: number): DragonSoulSkillConfigVo | null {
    return this.gSkillCfgDic.get(id) ?? null;
  }

  /** The rarest first. */
  getSkillConfigVoListByLv(level: number): DragonSoulSkillConfigVo[] {
    return [...this.gSkillCfgDic.values()].filter((skill) => skill.level === level);
  }

  /**
   * The count must match a row exactly. A number of souls without a row gives null and not the
   * nearest row.
   */
  getComposeCfg(color: number, count: number): DragonSoulComposeConfigVo | null {
    return this.composeRows.find(({ quality, costNum }) => quality === color && costNum === count) ?? null;
  }

  /**
   * Callers ask for the level plus one, so null also means that no further step exists.
   */
  getQuenchCfg(step: number): DragonSoulQuenchConfigVo | null {
    return this.quenchRows.find((row) => row.step === step) ?? null;
  }

  getQuenchCfgList(): readonly DragonSoulQuenchConfigVo[] {
    return this.quenchRows;
  }

  getRebuildCfg(color: number): DragonSoulRebuildConfigVo | null {
    return this.rebuildRows.find(({ quality }) => quality === color) ?? null;
  }

  /**
   * A subtype that the last info message did not list counts as 0.
   */
  getRebuildCount(subtype: number): number {
    return this.gRebuildCountDic.get(subtype) ?? 0;
  }

  /** The stars that a hero needs for his first slot (0) or his second (1). */
  getUnlockStar(index: number): number {
    return index ? this.unlockStar2 : this.unlockStar1;
  }

  updateInfo({ composeValue, rebuildCountList }: M_DRAGON_SOUL_INFO): void {
    this.composeValue = composeValue;
    // The map is replaced and not merged, so subtypes missing from the message fall back to 0. The
    // key comes wrapped in an object, the count does not.
    this.gRebuildCountDic = new Map(rebuildCountList.map(({ key, value }) => [key.value, value]));
    // Sent after both values are set, since the rebuild panel reads its count from here as soon as
    // it hears this.
    GameDispatcher.send(EventName.DRAGON_SOUL_INFO_UPDATE);
    CompoundManager.getInstance().updateCompoundBubbleState();
  }

  /**
   * Takes the first item of the answer. With an empty list no event goes out.
   */
  updateQuench({ newItemInfo: [quenched] }: M_DRAGON_SOUL_QUENCH): void {
    if (!quenched) return;
    GameDispatcher.send(EventName.DRAGON_SOUL_QUENCH, propOf(quenched));
  }

  /** The souls that can be composed, the weakest first. */
  getComposeDragonSoulList(): PropVo[] {
    const souls = soulsInBag().filter(({ color }) => this.gCanComposeQuality.includes(color));
    // The filter has made a new array, so sorting in place leaves the bag's list alone. The id
    // settles ties between souls of equal colour and strength.
    return souls.sort((a, b) => a.color - b.color || a.fight - b.fight || a.id - b.id);
  }

  /**
   * Souls for the one-key choice: `count` souls of the lowest colour that has enough, else all of the lowest colour.
   */
  getOneKeyDragonSoul(count: number): PropVo[] {
    const groups = this.gCanComposeQuality.map((quality) => soulsInBag().filter(({ color }) => color === quality));
    // With a count of 5, two souls of colour 3 and six of colour 4 give five of colour 4. If
    // colour 4 had only three, no group would be large enough, and the two of colour 3 would be
    // taken.
    const group = groups.find(({ length }) => length >= count) ?? groups.find(({ length }) => length > 0);
    return group?.slice(0, count) ?? [];
  }

  /**
   * Whether the page for composing has a red dot. Only the award lights it, and not the souls in the bag, since a
   * compose can fail.
   */
  getDragonSoulComposeBubble(): boolean {
    return this.isDragonSoulOpen() && this.canClaimAward;
  }

  /**
   * Whether a hero has something to do in his slots: fill an empty one from the bag, or quench the
   * soul in a filled one. A hero without a config has no slots and so no dot.
   */
  checkHeroDragonSoulBubble(hero: HeroVo | null): boolean {
    if (!hero || !this.isDragonSoulOpen()) return false;
    const slots = [1, 2].slice(0, hero.heroConfigVo?.dragonSoulNum ?? 0);
    let canFill = soulsInBag().length > 0;
    return slots.some((pos) => {
      const soul = hero.dragonSoulList.find(({ dragonSoulPos }) => dragonSoulPos === pos);
      // Once false this stays false, so a locked first slot also keeps the second from counting as
      // fillable. With 5 stars, and 4 and 6 needed, the first slot can be filled but the second
      // cannot.
      canFill &&= hero.star >= this.getUnlockStar(pos - 1);
      return soul ? this.checkDragonSoulQuench(soul) : canFill;
    });
  }

  /**
   * Only golden souls have a next step to look for. No soul, another colour, a missing step or an
   * unpaid cost each give false.
   */
  checkDragonSoulQuench(soul: PropVo | null): boolean {
    const step = soul?.color === ColorType.GOLDEN && this.getQuenchCfg(soul.quenchLv + 1);
    return !!step && !shortFor(step.cost);
  }

  /**
   * The two ways differ: with showMessage the answer comes from mayUse, otherwise from the
   * system's entry, where a missing entry counts as open.
   */
  isDragonSoulOpen(showMessage = false): boolean {
    if (showMessage) return mayUse(SystemIconID.DRAGON_SOUL);
    return SystemOpenManager.getInstance().getSystempOpenConfigVo(SystemIconID.DRAGON_SOUL)?.isOpened ?? true;
  }
}
