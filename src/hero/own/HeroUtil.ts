import { ColorType } from '#core/color/ColorType';
import { ColorUtil } from '#core/color/ColorUtil';
import { SysParamManager } from '#core/config/SysParamManager';
import { AttType } from '#core/const/AttType';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { escapeMarkup } from '#engine/text/markup';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { HeroConfigVo } from '../config/configs';
import { HeroManager } from './HeroManager';
import { HeroParam } from './HeroParam';
import type { HeroVo } from './HeroVo';
import { byWorth } from './heroOrder';

const TEXT_ON_WALL = 1000144;
const TEXT_IN_ARMY = 1000415;
const TEXT_FIELD_ARMIES: readonly number[] = [1000145, 1000146, 1000147, 1000148];
const TEXT_IN_TEAM = 1000149;
const TEXT_CAMPS: readonly number[] = [991100, 991101, 991102, 1000684];
/** The names of players' nations. They are numbered differently from heroes' camps. */
const TEXT_NATIONS: readonly number[] = [991100, 991102, 991101];
/** Texts by quality, from white on. */
const TEXT_COLOURS: readonly number[] = [7100001, 7100002, 7100003, 7100004, 7100005, 7100006, 7100007];
const TEXT_HERO_WORDS: readonly number[] = [7100011, 7100012, 7100013, 7100014, 7100015, 7100016, 7100017];
const TEXT_STAGE = 7100020;
const TEXT_USER_IN_UNION = 7100021;
const LAST_FIELD_ARMY = 100;

/** The part of a bar's picture that is stretched: x, y, width and height. */
type Grid = readonly [number, number, number, number];

// biome-ignore format: a table
const GRADES: readonly { letter: string; from: number; color: string; bar: string; grid: Grid }[] = [
  { letter: 'S', from: 0.7, color: ColorUtil.ORANGE_STR, bar: 'skin_progressbar_json.bar_15_png', grid: [12, 2, 73, 2] },
  { letter: 'A', from: 0.5, color: ColorUtil.PURPLE_STR, bar: 'skin_progressbar_json.bar_19_png', grid: [3, 3, 4, 4] },
  { letter: 'B', from: 0.4, color: ColorUtil.BLUE_STR, bar: 'skin_progressbar_json.bar_16_png', grid: [12, 2, 73, 2] },
  { letter: 'C', from: -Infinity, color: ColorUtil.GREEN_STR, bar: 'skin_progressbar_json.bar_4_png', grid: [1, 2, 75, 15] },
];

const BADGES: Readonly<Record<number, string | undefined>> = {
  [ColorType.GOLDEN]: 'hero_json.hero_aptitude_sg_png',
  [ColorType.RED]: 'hero_json.hero_aptitude_sa_png',
  [ColorType.ORANGE]: 'hero_json.hero_aptitude_s_png',
  [ColorType.PURPLE]: 'hero_json.hero_aptitude_a_png',
  [ColorType.BLUE]: 'hero_json.hero_aptitude_b_png',
  [ColorType.GREEN]: 'hero_json.hero_aptitude_c_png',
};

const GROWTH: Readonly<Record<number, ((row: HeroConfigVo) => [base: number, perLevel: number]) | undefined>> = {
  [AttType.GONG_JI]: (row) => [row.atk, row.lvAttack],
  [AttType.FANG_YU]: (row) => [row.def, row.lvDef],
  [AttType.DAI_BING_SHU]: (row) => [row.hpmax, row.lvHp],
};

function gradeOf(aptitude: number) {
  const share = aptitude / (SysParamManager.getInstance().getSysParameter(HeroParam.FULL_APTITUDE) ?? Number.NaN);
  return GRADES.find(({ from }) => share >= from);
}

/** The name with this number, counted from 1. */
function nameIn(texts: readonly number[], number: number): string {
  const id = texts[Math.floor(number) - 1];
  return id ? LanguageUtil.getLanguage(id) : '';
}

/** A hero's values and names, as the player sees them. */
export class HeroUtil {
  static getHeroAptitudeGrade(aptitude: number, coloured = true): string {
    const grade = gradeOf(aptitude);
    if (!grade) return '()';
    return `(${coloured ? HtmlUtil.color(grade.letter, grade.color) : grade.letter})`;
  }

  static getProgressUrlByHeroAptitude(aptitude: number): [grid: Grid, source: string] | null {
    const grade = gradeOf(aptitude);
    return grade ? [grade.grid, grade.bar] : null;
  }

  static getHeroTotalAptitudeGradeUrlByQuality(quality: number): string {
    return BADGES[quality] ?? '';
  }

  /** A hero's attack, defence or troops without any equipment. */
  static getGrowBasicAttr(heroId: number, type: number, star: number, level: number, quality?: number): number {
    const heroes = HeroManager.getInstance();
    const row = heroes.getHeroConfigData(heroId);
    const [base, perLevel] = (row && GROWTH[type]?.(row)) ?? [0, 0];
    const ofStar = heroes.getStarConfig(quality || row?.quality || ColorType.WHITE, star)?.attr[type] ?? 0;
    return base + (level - 1) * perLevel + ofStar;
  }

  /** What a hero or pet is doing, by the army of the world map in which he stands. */
  static getStatesTipsByEmbattleId(armyId: number): string {
    if (!armyId) return '';
    if (armyId > LAST_FIELD_ARMY) return LanguageUtil.getLanguage(TEXT_ON_WALL);
    const army = nameIn(TEXT_FIELD_ARMIES, armyId);
    return army ? LanguageUtil.getLanguage(TEXT_IN_ARMY, army) : LanguageUtil.getLanguage(TEXT_IN_TEAM);
  }

  static getQualityName(quality: number): string {
    return nameIn(TEXT_COLOURS, quality);
  }

  /** The name of a quality as markup, in its colour. */
  static getQualityName2(quality: number): string {
    return HtmlUtil.color(HeroUtil.getQualityName(quality), ColorUtil.getPropColor(quality));
  }

  /** The word for a quality that stands before a hero's name. */
  static getQualityHeroName2(quality: number): string {
    return nameIn(TEXT_HERO_WORDS, quality);
  }

  static getBelongCampName(camp: number): string {
    return nameIn(TEXT_CAMPS, camp);
  }

  /** The word before the number of a stage. It is the same for all stages. */
  static getHeroStageName(_stage: number): string {
    return LanguageUtil.getLanguage(TEXT_STAGE);
  }

  static getHeroStageName2(stage: number): string {
    return HeroUtil.getHeroStageName(stage);
  }

  /** A player's name in a battle's log, as markup. Before it stands his union, or his nation if he has none. */
  static getUserName(name: string, unionName: string, camp: number): string {
    const side = escapeMarkup(unionName) || nameIn(TEXT_NATIONS, camp);
    return side ? LanguageUtil.getLanguage(TEXT_USER_IN_UNION, side, escapeMarkup(name)) : escapeMarkup(name);
  }

  /** Heroes with `isBattle` come first. */
  static sortHeroVoByBattle(a: HeroVo, b: HeroVo): number {
    return Number(b.isBattle) - Number(a.isBattle) || byWorth(a, b);
  }
}
