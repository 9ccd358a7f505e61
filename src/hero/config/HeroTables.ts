/*
 * Turns raw hero tables into records and answers lookups on them. The parse methods fill the
 * fields, mostly as maps by numeric id, and the lookups read these and give null, 0 or an empty
 * list for what is missing. Stars and stages are kept as one array per quality or hero, so that a
 * step is found by its index. The hero rows themselves live in `heroRows`, where other modules can
 * read them without this class. Links between tables, such as from a skill to its action, are
 * followed at the time of the lookup.
 */
import { ConfigTable } from '#core/config/ConfigTable';
import {
  type AdviserSkillRow,
  type GroupSkillRow,
  HeroAdviserSkillConfigVo,
  HeroCamp,
  type HeroConfigVo,
  HeroGroupSkillConfigVo,
  HeroSayCfgVo,
  HeroShotAttrConfigVo,
  HeroSkillActionConfigVo,
  HeroSkillConfigVo,
  HeroSkillShowConfigVo,
  HeroTalentConfigVo,
  type SayRow,
  type SkillActionRow,
} from './configs';
import { HeroStageConfigVo, type HeroStageRow, HeroStarConfigVo, type HeroStarRow } from './growth';
import { heroRows } from './heroRows';
import { heroIdOfItem } from './materials';

type Table<Row> = Readonly<Record<string, Row>>;

export const SayPosition = { UP: 1, MIDDLE: 2, DOWN: 3 } as const;

/**
 * Object keys are strings, but the lookups use numbers, and a `Map` doesn't treat '7' and 7 as the
 * same key. So each id is converted here.
 */
function byId<Row, Made>(table: Table<Row>, make: (id: number, row: Row) => Made): Map<number, Made> {
  return new Map(Object.entries(table).map(([id, row]) => [Number(id), make(Number(id), row)]));
}

/** Sorts rows by track, and by their step within it. A track is the series of steps for one hero or one quality. */
function byTrack<Row>(rows: Iterable<Row>, placeOf: (row: Row) => [track: number, step: number]): Map<number, Row[]> {
  const tracks = new Map<number, Row[]>();
  for (const row of rows) {
    const [track, step] = placeOf(row);
    const steps = tracks.get(track) ?? [];
    // The step is the index, so the order of the rows doesn't matter. A second row for the same
    // step replaces the first, and a missing step leaves a hole, which the lookups turn into null.
    steps[step] = row;
    tracks.set(track, steps);
  }
  return tracks;
}

/**
 * Gives the highest step, not the number of rows: a track with rows at 1, 2 and 3 has length 4 and
 * gives 3. An unknown track gives 0.
 */
const lastOf = (track: readonly unknown[] | undefined) => (track ? track.length - 1 : 0);

/** The tables about heroes. */
export class HeroTables {
  readonly skills = new ConfigTable(HeroSkillConfigVo, 'id');
  readonly skillShows = new ConfigTable(HeroSkillShowConfigVo, 'id');
  readonly shotAttrs = new ConfigTable(HeroShotAttrConfigVo);
  /** All heroes, the best first. Nameless troops aren't listed. */
  heroWholeConfigList: readonly HeroConfigVo[] = [];

  private talents: readonly HeroTalentConfigVo[] = [];
  /**
   * The table is kept as it came. Its keys are strings, but indexing an object with a number finds
   * them too.
   */
  private places: Table<{ readonly level: number } | undefined> = {};
  /**
   * The key is the quality, and the index in the array is `starLv`.
   */
  private stars = new Map<number, HeroStarConfigVo[]>();
  /**
   * The key is the hero's id, and the index in the array is `stageLv`.
   */
  private stages = new Map<number, HeroStageConfigVo[]>();
  private sayings = new Map<number, HeroSayCfgVo>();
  private adviserSkills = new Map<number, HeroAdviserSkillConfigVo>();
  private groupSkills = new Map<number, HeroGroupSkillConfigVo>();
  private skillActions = new Map<number, HeroSkillActionConfigVo>();

  parseData(table: Table<Partial<HeroConfigVo>>): void {
    heroRows.table.parse(table);
    // `filter` makes a new array, so the sort below, which works in place, can't disturb a list
    // that belongs to the table.
    const heroes = heroRows.table.all().filter(({ isSoldier }) => !isSoldier);
    this.heroWholeConfigList = heroes.sort(this.sortFuncByQuality);
  }

  parseTalentData(table: Table<Partial<HeroTalentConfigVo>>): void {
    const talents = Object.values(table).map((row) => Object.assign(new HeroTalentConfigVo(), row));
    // `filter` keeps this order, so the lists that the lookups return are sorted by star and `seq`
    // without more work.
    this.talents = talents.sort((a, b) => a.star - b.star || a.seq - b.seq);
  }

  parseStarData(table: Table<HeroStarRow>): void {
    const rows = byId(table, (id, row) => new HeroStarConfigVo(id, row));
    this.stars = byTrack(rows.values(), ({ quality, starLv }) => [quality, starLv]);
  }

  parseStageData(table: Table<HeroStageRow>): void {
    const rows = byId(table, (id, row) => new HeroStageConfigVo(id, row));
    this.stages = byTrack(rows.values(), ({ heroId, stageLv }) => [heroId, stageLv]);
  }

  parseHeroSayHandler(table: Table<SayRow>): void {
    this.sayings = byId(table, (id, row) => new HeroSayCfgVo(id, row));
  }

  parseAdviserSkillData(table: Table<AdviserSkillRow>): void {
    // The skill is looked up when the record needs it, not here, so this table can be parsed
    // before the one of hero skills.
    const skillOf = (skillId: number) => this.skills.get(skillId);
    this.adviserSkills = byId(table, (id, row) => new HeroAdviserSkillConfigVo(id, row, skillOf));
  }

  parseGroupSkillData(table: Table<GroupSkillRow>): void {
    this.groupSkills = byId(table, (id, row) => new HeroGroupSkillConfigVo(id, row));
  }

  parseSkillActionData(table: Table<SkillActionRow>): void {
    this.skillActions = byId(table, (_, row) => new HeroSkillActionConfigVo(row));
  }

  parsePlaceData(table: Table<{ readonly level: number }>): void {
    this.places = table;
  }

  /** The main-city level that opens this place in teams. */
  getEmbattlePlaceLimitLv(place: number): number {
    return this.places[place]?.level ?? 0;
  }

  /**
   * `parseData` hands this to `sort` without its object, so it must not use `this`. Equal
   * qualities are ordered by id: quality 5 with id 30 comes before quality 4 with id 2, and id 2
   * before id 9 within one quality.
   */
  sortFuncByQuality(a: HeroConfigVo, b: HeroConfigVo): number {
    return b.quality - a.quality || a.id - b.id;
  }

  getHeroConfigData(heroId: number): HeroConfigVo | null {
    return heroRows.table.get(heroId);
  }

  getStarConfig(quality: number, star: number): HeroStarConfigVo | null {
    return this.stars.get(quality)?.[star] ?? null;
  }

  getHeroStarMaxLvByQuality(quality: number): number {
    return lastOf(this.stars.get(quality));
  }

  getUpgradeStageConfig(heroId: number, stage: number): HeroStageConfigVo | null {
    return this.stages.get(heroId)?.[stage] ?? null;
  }

  getHeroStageMaxLv(heroId: number): number {
    return lastOf(this.stages.get(heroId));
  }

  getHeroTalentConfigVo(star: number, seq: number): HeroTalentConfigVo | null {
    // If several talents share the star and `seq`, the last one wins. `pop` takes it from the
    // filtered copy, so `talents` stays whole.
    const same = this.getHeroTalentConfigVoList(star).filter((talent) => talent.seq === seq);
    return same.pop() ?? null;
  }

  getHeroTalentConfigVoList(star: number): HeroTalentConfigVo[] {
    return this.talents.filter((talent) => talent.star === star);
  }

  getStepTalentStarList(step: number): number[] {
    // The set drops repeated stars and keeps the order of first appearance, so the stars ascend as
    // `talents` does.
    return [...new Set(this.talents.filter((talent) => talent.step === step).map(({ star }) => star))];
  }

  /** The texts of what a hero says when this part of his picture is tapped. */
  getHeroSayConfigVoFromId(heroId: number, position: number): readonly number[] {
    const sayings = this.sayings.get(heroId);
    if (!sayings) return [];
    if (position === SayPosition.UP) return sayings.upSayList;
    // Every position other than UP and MIDDLE counts as DOWN.
    return position === SayPosition.MIDDLE ? sayings.middleSayList : sayings.downSayList;
  }

  getArmyAdviserSkillConfig(adviserSkillId: number): HeroAdviserSkillConfigVo | null {
    return this.adviserSkills.get(adviserSkillId) ?? null;
  }

  getArmyAdviserSkillConfigMap(): ReadonlyMap<number, HeroAdviserSkillConfigVo> {
    return this.adviserSkills;
  }

  /** The first adviser skill whose camps these heroes satisfy. */
  getActiveArmyAdviserSkillId(heroIds: readonly number[]): number | null {
    // A hero without a row gives undefined, which matches no camp. An id that is listed twice
    // counts twice.
    const camps = heroIds.map((id) => this.getHeroConfigData(id)?.belongCamp);
    // The four names rely on the order in which `HeroCamp` declares its camps. Heroes of camps 1,
    // 1 and 2 give the counts 2, 1, 0, 0.
    const [wei, shu, wu, qun] = Object.values(HeroCamp).map((camp) => camps.filter((its) => its === camp).length);
    // Whole-number keys of an object come in ascending order, so among several fitting skills the
    // one with the lowest id wins. The counts are minimums: 2, 1, 0, 0 satisfies a skill that
    // needs 2, 0, 0, 0, but not one that needs 3.
    for (const skill of this.adviserSkills.values()) {
      if (wei >= skill.wei && shu >= skill.shu && wu >= skill.wu && qun >= skill.qun) return skill.adviserSkillId;
    }
    return null;
  }

  /** The adviser skill of these heroes, by the id of the hero skill that it gives. */
  getArmyAdviserSkillId(heroIds: readonly number[]): number | null {
    const id = this.getActiveArmyAdviserSkillId(heroIds);
    return id === null ? null : (this.adviserSkills.get(id)?.skillList[0] ?? null);
  }

  getHeroGroupSkillConfigVoById(groupId: number): HeroGroupSkillConfigVo | null {
    return this.groupSkills.get(groupId) ?? null;
  }

  /** The group skills in which a hero takes part. */
  getHeroGroupSkillVoList(heroId: number): HeroGroupSkillConfigVo[] {
    return [...this.groupSkills.values()].filter(({ heroIds }) => heroIds.includes(heroId));
  }

  /** The group skills of which all heroes are in the list. */
  getHeroGroupSkills(heroIds: readonly number[]): HeroGroupSkillConfigVo[] {
    // Further heroes in the list don't matter: 3, 5 and 9 bring a group of 3 and 5, but not one of
    // 3 and 4.
    return [...this.groupSkills.values()].filter((group) => group.heroIds.every((id) => heroIds.includes(id)));
  }

  getHeroSkillConfigVo(skillId: number): HeroSkillConfigVo | null {
    return this.skills.get(skillId);
  }

  getHeroSkillActionConfigVo(actionId: number): HeroSkillActionConfigVo | null {
    return this.skillActions.get(actionId) ?? null;
  }

  getHeroSkillActionConfigVoBySkillId(skillId: number): HeroSkillActionConfigVo | null {
    // The action hangs on the skill's `showId`, while the banner below hangs on its `effectId`. An
    // unknown skill is looked up as 0.
    return this.getHeroSkillActionConfigVo(this.skills.get(skillId)?.showId ?? 0);
  }

  getHeroSkillShowConfigVo(effectId: number): HeroSkillShowConfigVo | null {
    return this.skillShows.get(effectId);
  }

  getHeroSkillShowConfigVoBySkillId(skillId: number): HeroSkillShowConfigVo | null {
    return this.getHeroSkillShowConfigVo(this.skills.get(skillId)?.effectId ?? 0);
  }

  getHeroShotAttrConfigVoList(group: number): HeroShotAttrConfigVo[] {
    return this.shotAttrs.all().filter((row) => row.group === group);
  }

  /** The template of a hero's card in this quality; 0 if there is none. */
  getSoulPropTid(heroId: number, quality: number): number {
    return this.getHeroConfigData(heroId)?.cards[quality] ?? 0;
  }

  getHeroIdByHeroSoulPropVo({ tid }: { readonly tid: number }): number {
    // This is arithmetic on the template alone: 3020105 gives hero 105, whether or not such a hero
    // has a row.
    return heroIdOfItem(tid);
  }

  /** The icon of a player's nation. Nations are numbered differently from heroes' camps. */
  getRoleCampIcon(camp: number): string {
    return `hero_json.hero_nationIcon_${camp}_png`;
  }
}
