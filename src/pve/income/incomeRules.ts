import { param } from '#core/config/param';
import { MoneyId } from '#core/money/MoneyId';
import { GameManager } from '#core/state/GameManager';
import { ComPropNumVo } from '#items/prop/ComPropNumVo';
import type { CityVo } from '../campaign/data/CityVo';
import { CampaignParam } from '../campaign/data/constants';
import { MapManager } from '../campaign/data/MapManager';

export const EXPERIENCE: readonly number[] = [MoneyId.GENERALS_EXP, MoneyId.MAINCITY_EXP];

/**
 * The looks of the income's chest. `below` is the system parameter with the seconds of income up to which a look is
 * used.
 */
const TIERS = [
  { below: 202, icon: 'cityBattle_json.cityBattle_incomeOpen_png', effect: 5061 },
  { below: 203, icon: 'cityBattle_json.cityBattle_income1_png', effect: 5061 },
  { below: 204, icon: 'cityBattle_json.cityBattle_income2_png', effect: 5062 },
  { below: 205, icon: 'cityBattle_json.cityBattle_income3_png', effect: 5063 },
];
const TOP_TIER = { icon: 'cityBattle_json.cityBattle_income4_png', effect: 5064 };

export const tierOf = (seconds: number): typeof TOP_TIER =>
  seconds <= 0 ? TIERS[0] : (TIERS.find(({ below }) => seconds < param(below)) ?? TOP_TIER);

/** The seconds of income after which the limit is reached. */
export const fullTime = (): number => param(CampaignParam.LOOP_AWARD_TIME);

export function gatheredTime(): number {
  const left = MapManager.getInstance().getLoopAwardEndTime() - GameManager.getInstance().serverSec;
  return Math.max(0, fullTime() - Math.max(0, left));
}

/** The city that was taken last. It decides the income, and how many expedition tokens the player may hold. */
export function lastPassedCity(): CityVo | null {
  const map = MapManager.getInstance();
  return map.getCityData(map.passCityId[map.passCityId.length - 1] ?? 0);
}

export const countOf = (awards: readonly ComPropNumVo[], tid: number): number =>
  awards.reduce((sum, award) => sum + (award.tid === tid ? award.count : 0), 0);

/** The experience in a list of awards, summed up by kind, in the order of the list. */
export function experienceIn(awards: readonly ComPropNumVo[]): ComPropNumVo[] {
  const kinds = new Set(awards.map(({ tid }) => tid).filter((tid) => EXPERIENCE.includes(tid)));
  return [...kinds].map((tid) => new ComPropNumVo(tid, countOf(awards, tid)));
}
