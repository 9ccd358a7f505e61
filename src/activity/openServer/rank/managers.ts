/*
 * Holds the rankings and prizes received from the server and answers questions by list position.
 * The parse methods store what arrives, and a new ranking is announced through `changedEvent`.
 * Storing prizes announces nothing. The power ranking derives place and prize from the position,
 * while the other two read the place from the record and look the prize up by it.
 */
import { Manager } from '#core/state/Manager';
import { HeroManager } from '#hero/own/HeroManager';
import type {
  HallRankMsgVo,
  M_ACTIVITY_QM_FIGHT_RANK_CFG,
  M_ACTIVITY_QM_FIGHT_RANK_INFO,
  M_QM_HERO_NUM_RANK_CFG,
  M_QM_HERO_NUM_RANK_INFO,
  M_QM_MAIN_CITY_RANK_CFG,
  M_QM_MAIN_CITY_RANK_INFO,
  PlaceRangeMsgVo,
} from './messages';
import { CampaignHallRankAwardVo, CampaignHallRankVo, HeroNumRankCfgVo } from './records';

export abstract class HallRankManager extends Manager {
  /** Sorted by place, the first on top; null until the server has answered. */
  ranking: readonly CampaignHallRankVo[] | null = null;
  /**
   * The page listens for this name on the manager itself, so both sides must read it from here.
   */
  abstract readonly changedEvent: string;

  abstract placeAt(position: number): number;
  abstract hasPrizeAt(position: number): boolean;

  /**
   * The list is replaced before the event goes out, because listeners read `ranking` while
   * handling it.
   */
  protected setRanking(records: readonly HallRankMsgVo[]): void {
    this.ranking = records.map((record) => new CampaignHallRankVo(record));
    this.dispatchEventWith(this.changedEvent);
  }
}

/** The power ranking. A place and its prize follow from the position in the list. */
export class CampaignHallRankManager extends HallRankManager {
  /**
   * `CampaignHallSelfFightManager` uses the same string for a claim. The two don't mix as long as
   * listeners are attached to the manager object.
   */
  readonly changedEvent = 'FIGHT_AWARD_GET_SUCCESS';
  private prizes: readonly CampaignHallRankAwardVo[] = [];

  parseFightRankCFGMsgVo({ rankAward }: M_ACTIVITY_QM_FIGHT_RANK_CFG): void {
    this.prizes = rankAward.map((record) => new CampaignHallRankAwardVo(record));
  }

  parseFightRankIfoMsgVo({ rankMsg }: M_ACTIVITY_QM_FIGHT_RANK_INFO): void {
    this.setRanking(rankMsg);
  }

  getRankAwardMsg(): readonly CampaignHallRankAwardVo[] {
    return this.prizes;
  }

  placeAt(position: number): number {
    return position + 1;
  }

  /**
   * Prizes have no gaps: with 3 prizes, positions 0 to 2 have one and position 3 has none.
   */
  hasPrizeAt(position: number): boolean {
    return position < this.prizes.length;
  }
}

/** The base for rankings that the server sends from the last place to the first. One prize covers a range of places. */
abstract class RangeRankManager extends HallRankManager {
  readonly changedEvent = 'UPDATE_VIEW';
  /**
   * Keyed by place, not by list position. Places of one range share the same record.
   */
  private readonly prizes = new Map<number, HeroNumRankCfgVo>();

  /**
   * Gives 0 while there is no ranking or when the position is outside the list.
   */
  placeAt(position: number): number {
    return this.ranking?.[position]?.playerRank ?? 0;
  }

  prizeAt(position: number): HeroNumRankCfgVo | undefined {
    return this.prizes.get(this.placeAt(position));
  }

  hasPrizeAt(position: number): boolean {
    return !!this.prizeAt(position);
  }

  /**
   * Spreads a range over its places, both ends included: 4 to 10 stores one record under seven
   * keys. Where ranges overlap, the later row wins.
   */
  protected setPrizes(rows: readonly PlaceRangeMsgVo[]): void {
    for (const row of rows) {
      const prize = new HeroNumRankCfgVo(row);
      for (let place = prize.lv_1; place <= prize.lv_2; place++) this.prizes.set(place, prize);
    }
  }

  /**
   * Puts the first place on top. The copy is needed because `reverse` works in place and would
   * change the message's own array.
   */
  protected override setRanking(records: readonly HallRankMsgVo[]): void {
    super.setRanking([...records].reverse());
  }
}

export class HeroNumRankManager extends RangeRankManager {
  /** For each hero quality the points that a hero adds to the score. */
  readonly HeroQualityCfgDic = this.kept(new Map<number, number>());

  parseHeroQualityCfg(rows: Readonly<Record<string, { num: number }>>): void {
    // `Object.entries` gives the keys as strings, but `ownScore` looks them up by number, so
    // without the conversion nothing would match.
    for (const [quality, { num }] of Object.entries(rows)) this.HeroQualityCfgDic.set(Number(quality), num);
  }

  parseHeroNumRankCFGMsgVo({ cfg }: M_QM_HERO_NUM_RANK_CFG): void {
    this.setPrizes(cfg);
  }

  parseHeroNumRankMsgVo({ rankMsg }: M_QM_HERO_NUM_RANK_INFO): void {
    this.setRanking(rankMsg);
  }

  /**
   * Adds the points of the player's heroes by quality. With 5 points for quality 3 and 10 for
   * quality 4, two heroes of quality 3 and one of quality 4 give 20. A quality without an entry
   * adds 0.
   */
  ownScore(): number {
    const { heroListVo } = HeroManager.getInstance();
    return heroListVo.reduce(
      (sum, { heroConfigVo }) => sum + (this.HeroQualityCfgDic.get(heroConfigVo?.quality ?? 0) ?? 0),
      0,
    );
  }
}

export class LevelRankManager extends RangeRankManager {
  parseLevelRankCFGMsgVo({ cfg }: M_QM_MAIN_CITY_RANK_CFG): void {
    this.setPrizes(cfg);
  }

  parseLevelRankMsgVo({ rankMsg }: M_QM_MAIN_CITY_RANK_INFO): void {
    this.setRanking(rankMsg);
  }
}
