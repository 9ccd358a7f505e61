/*
 * Stores each ranking under its type and answers questions about the player's progress. Rankings
 * arrive through `parseHonourRank`, which tells the manager's listeners which type is new. The
 * progress object is filled from outside, by the message handlers, and only read here.
 */
import { CountryManager } from './CountryManager';
import { CountryAwardState, HonourType } from './constants';
import type * as wire from './messages';
import { type HonourRankVo, HonourReachGloryInfoVo } from './records';

/** The rankings of honour, and the player's progress towards their awards. */
export class CountryHonour {
  readonly gHonourReachGloryStates = new HonourReachGloryInfoVo();
  private readonly gHonour = new Map<number, readonly HonourRankVo[]>();

  constructor(private readonly country: CountryManager) {}

  parseHonourRank({ type, list }: wire.M_COUNTRY_HONOR_RANK): void {
    const ranking = list.map((entry) => ({ ...entry, playerId: entry.playerId.toString() }));
    this.gHonour.set(type, ranking);
    this.country.dispatchEventWith(CountryManager.UPDATA_HONOUR, false, type);
  }

  /**
   * An empty list can also mean that the ranking hasn't arrived yet.
   */
  getHonourInfo(type: number): readonly HonourRankVo[] {
    return this.gHonour.get(type) ?? [];
  }

  /**
   * An award that the server hasn't mentioned counts as still running.
   */
  getHonorAwardStatesById(id: number): number {
    return this.gHonourReachGloryStates.statesDic.get(id) ?? CountryAwardState.RUNNING;
  }

  getHonorBuildCount(): number {
    return this.gHonourReachGloryStates.buildTimes;
  }

  getHonorCountryWarCount(): number {
    return this.gHonourReachGloryStates.countryWarTimes;
  }

  getHonorPrestigeCount(): number {
    return this.gHonourReachGloryStates.prestige;
  }

  /**
   * Any type other than `BUILD` and `PRESTIGE` gets the count of nation wars.
   */
  getHonorCountByType(type: number): number {
    if (type === HonourType.BUILD) return this.getHonorBuildCount();
    return type === HonourType.PRESTIGE ? this.getHonorPrestigeCount() : this.getHonorCountryWarCount();
  }
}
