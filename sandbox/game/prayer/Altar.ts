/*
 * Models one kind of prayer: what can be won, what it costs, the player's wishes and the stages
 * that reward a number of prayers. `Draws` counts the prayers and calls back for the pool and the
 * sure prize, and `Tiers` calls back for the progress, so both see the current wishes and totals.
 * The draws' total is not reset when the stages start again; `before` is subtracted from it
 * instead.
 */
import { PrayParam, PrayType, StageStatus } from '#activity/prayer/messages';
import type { GodEquipPrayCfgVo, GodEquipPraySelectConfigVo } from '#activity/prayer/records';
import { ESSENCE, HEAVEN_FIRE, PIECES, STAR_IRON } from '#content/features/godEquip/suits';
import { FLAME_CHARM, STAR_CHARM, SURE_EVERY } from '#content/features/prayer/wishes';
import { rowsOf } from '#content/tables';
import { SystemIconID } from '#core/const/SystemIconID';
import { ItemRules } from '../bag/ItemRules';
import { addAwards } from '../bag/items';
import { Draws, type Prize, prize } from '../events/draws';
import type { Event } from '../events/Event';
import { type Tier, Tiers } from '../events/tiers';
import type { Game } from '../Game';
import { parameter } from '../parameter';
import { need } from '../refusal';

type Wishes = Readonly<Record<number, GodEquipPraySelectConfigVo | undefined>>;
type Chance = readonly [what: number, count: number, weight: number];

const PRICES = rowsOf<GodEquipPrayCfgVo>('godEquipPray');
/**
 * A wish is an id in the table of its own prayer type, so the same id can stand for different
 * pieces in the two tables.
 */
const WISHES: Readonly<Record<PrayType, Wishes>> = {
  [PrayType.FIRST]: rowsOf<GodEquipPraySelectConfigVo>('godEquipPrayFirst'),
  [PrayType.SECOND]: rowsOf<GodEquipPraySelectConfigVo>('godEquipPraySecond'),
};
/**
 * With two pieces to wish for and one of them wished, their weights are 8 and 2, so within that
 * pair the wished one comes in 8 cases of 10.
 */
const WISH_WEIGHT = { plain: 2, wished: 8 };
const SLOTS = 4;

/** All pieces with this many stars, each with this weight. */
const pieces = (stars: number, weight: number): Chance[] =>
  PIECES.filter(({ star }) => star === stars).map(({ tid }) => [tid, 1, weight]);
const OTHERS: Readonly<Record<PrayType, readonly Chance[]>> = {
  [PrayType.FIRST]: [...pieces(1, 30), ...pieces(2, 16), ...pieces(3, 6), [ESSENCE, 5, 300], [STAR_IRON, 2, 150]],
  [PrayType.SECOND]: [...pieces(3, 30), ...pieces(4, 8), [STAR_IRON, 5, 300], [HEAVEN_FIRE, 1, 20]],
};

/**
 * Ids follow the position and start at 1. The numbers of prayers have to rise, because `claim`
 * takes the last one as the length of a round.
 */
const stagesFor = (charm: number): Tier[] =>
  [
    [10, ESSENCE, 30],
    [30, charm, 3],
    [60, STAR_IRON, 20],
    [100, charm, 8],
    [150, HEAVEN_FIRE, 1],
  ].map(([times, tid, count], at) => ({ id: at + 1, need: times, awards: [{ tid, count }] }));
const STAGES = { [PrayType.FIRST]: stagesFor(STAR_CHARM), [PrayType.SECOND]: stagesFor(FLAME_CHARM) };

/** One type of prayer, with its draws and its stages. */
export class Altar {
  readonly draws: Draws<Prize>;
  readonly stages: Tiers<Tier>;
  /** `before` is the number of prayers whose stages have all been claimed. */
  private readonly state: () => { wishes: readonly number[]; before: number };
  /**
   * The part of the fare that does not depend on the number of prayers; `pray` adds the gold
   * price.
   */
  private readonly fare;

  constructor(
    private readonly game: Game,
    event: Event,
    readonly type: PrayType,
  ) {
    const ticket = { tid: parameter(PrayParam[type]), count: 1 };
    this.fare = { free: 1, ticket, goldLimit: this.prices.maxGoldTimes };
    this.state = event.perRun(() => ({ wishes: Array(SLOTS).fill(0), before: 0 }));
    this.draws = new Draws<Prize>(game, event, {
      of: SystemIconID.GOD_EQUIP,
      // A function rather than a list, because the weights depend on wishes that can change
      // between prayers.
      pool: () => [...this.wished(), ...OTHERS[type].map(([tid, count, weight]) => prize(tid, tid, count, weight))],
      // A turn divisible by `SURE_EVERY` draws from the pieces that can be wished for; other turns
      // return `undefined` and leave the choice to the pool.
      sure: (turn) => (turn % SURE_EVERY ? undefined : game.chance.draw(this.wished(true), ({ weight }) => weight)),
      fare: this.fare,
    });
    this.stages = new Tiers(game, event, {
      rows: STAGES[type],
      progress: (): number => this.times,
      codes: [StageStatus.LOCKED, StageStatus.READY, StageStatus.TAKEN],
    });
    game.rules(ItemRules).scarce.add(ticket.tid);
  }

  get wishes(): readonly number[] {
    return this.state().wishes;
  }

  /**
   * Prayers of the present round. With 170 in total and 150 in `before`, this is 20.
   */
  get times(): number {
    return this.draws.total - this.state().before;
  }

  /**
   * Lies between 1 and `SURE_EVERY`, and never at 0: right after a multiple it starts again at the
   * full count.
   */
  get needTimes(): number {
    return SURE_EVERY - (this.draws.total % SURE_EVERY);
  }

  /** How many prayers have been paid with gold today. */
  get goldTimes(): number {
    return this.prices.maxGoldTimes - this.draws.goldLeft;
  }

  wish(ids: readonly number[]): void {
    // An id of 0 is an empty slot, so the list has the full length even when fewer wishes are
    // made.
    need(ids.length === SLOTS && ids.every((id) => !id || WISHES[this.type][id]));
    const chosen = ids.filter(Boolean);
    // Empty slots may repeat but wishes may not: `[3, 0, 0, 5]` passes and `[3, 3, 0, 0]` is
    // refused.
    need(new Set(chosen).size === chosen.length);
    this.state().wishes = ids;
  }

  pray(times: number): ReturnType<typeof addAwards> {
    const { costPrice1, costPrice2 } = this.prices;
    const fare = { ...this.fare, gold: times === 1 ? costPrice1 : costPrice2 };
    // `give` does nothing here, because the prizes of all the prayers are collected and added
    // together below. Handing them out in both places would give them twice.
    const won = this.draws.draw(times, { fare, give: () => {} });
    return addAwards(
      this.game,
      won.flatMap(({ awards }) => awards),
    );
  }

  /** Gives a stage's awards. After the last stage, all begin anew. */
  claim(id: number): void {
    const rows = STAGES[this.type];
    this.stages.claim(id);
    if (this.stages.taken().size < rows.length) return;
    // Moves the start of the round by the last stage's 150 and not to the present total, so
    // surplus prayers count for the next round. After 170 prayers, 20 remain and the first stage,
    // at 10, is already reached.
    this.state().before += rows[rows.length - 1].need;
    // Has to go with the step above: the stage ids are used again, and without this they would
    // still count as taken.
    this.stages.taken().clear();
  }

  private get prices(): GodEquipPrayCfgVo {
    return PRICES[this.type]!;
  }

  /** The prizes that can be wished for. If the player has made wishes, a sure prayer brings one of those. */
  private wished(isSure = false): Prize[] {
    const { wishes } = this;
    const rows = Object.entries(WISHES[this.type]).flatMap(([id, row]) =>
      row ? { id: Number(id), tid: row.tid } : [],
    );
    const isWish = ({ id }: { id: number }) => wishes.includes(id);
    // A sure prayer without wishes falls back on all the rows. With wishes it keeps only those,
    // which then share one weight and are equally likely.
    const offered = isSure && rows.some(isWish) ? rows.filter(isWish) : rows;
    return offered.map((row) => prize(row.tid, row.tid, 1, isWish(row) ? WISH_WEIGHT.wished : WISH_WEIGHT.plain));
  }
}
