import type {
  FightPetStatisticsMsgVo,
  FightStatisticsGodWeaponMsgVo,
  FightStatisticsHeroMsgVo,
  FightStatisticsMsgVo,
  FightStatisticsSideMsgVo,
} from './messages';

/** The damage, healing and losses of one participant. */
export class FightStatisticsEntry {
  /** The participant's fighting id. */
  id = 0;
  /** The damage that the participant has dealt. */
  kill = 0;
  realKill = 0;
  recoveryHp = 0;

  clone(other: this): this {
    return Object.assign(this, other);
  }

  protected setDeeds(record: Pick<FightPetStatisticsMsgVo, 'id' | 'kill' | 'realKill' | 'recoveryHp'>): this {
    this.id = record.id.value;
    this.kill = record.kill.value;
    this.realKill = record.realKill.value;
    this.recoveryHp = record.recoveryHp.value;
    return this;
  }
}

export class FightStatisticsHeroVo extends FightStatisticsEntry {
  heroId = 0;
  /** The troops that the hero has lost. */
  dead = 0;
  realDead = 0;

  setData(record: FightStatisticsHeroMsgVo): this {
    this.heroId = record.heroId;
    this.dead = record.dead.value;
    this.realDead = record.realDead.value;
    return this.setDeeds(record);
  }
}

export class FightStaticsPetVo extends FightStatisticsEntry {
  petId = 0;

  setData(record: FightPetStatisticsMsgVo): this {
    this.petId = record.petId;
    return this.setDeeds(record);
  }
}

/** The god weapon's statistics. Its id is 0 if the side has none. */
export class FightStatisticsGodWeaponVo extends FightStatisticsEntry {
  godWeaponId = 0;

  setData(record: FightStatisticsGodWeaponMsgVo): this {
    this.godWeaponId = record.godWeaponId;
    return this.setDeeds(record);
  }
}

// biome-ignore format: one list
const COPIED = [
  'heroDeadNum', 'heroTotalNum', 'realDamage', 'hpLoss', 'totalHp', 'maxHp', 'damage', 'hpLoss1', 'totalHp1', 'maxHp1',
  'recoveryHp',
] as const;

export class FightStatisticsSideVo {
  heroDeadNum = 0;
  heroTotalNum = 0;
  realDamage = 0;
  hpLoss = 0;
  totalHp = 0;
  maxHp = 0;
  damage = 0;
  hpLoss1 = 0;
  totalHp1 = 0;
  maxHp1 = 0;
  recoveryHp = 0;
  /** The heroes, sorted by their ids. */
  heroStatistics = [new FightStatisticsHeroVo()];
  petStatistics = [new FightStaticsPetVo()];
  godWeaponStatistics = new FightStatisticsGodWeaponVo();
  maxUnitDamage = 0;
  maxUnitHpLoss = 0;
  maxUnitRecover = 0;
  /** The participant who has dealt the most damage; 0 if nobody has dealt any. */
  bestDpsId = 0;
  /** The hero id of the participant in `bestDpsId`; 0 if he isn't a hero. */
  bestDpsHeroId = 0;

  setData(record: FightStatisticsSideMsgVo): this {
    for (const name of COPIED) this[name] = record[name].value;
    this.heroStatistics = record.heroStatistics.map((hero) => new FightStatisticsHeroVo().setData(hero));
    this.petStatistics = record.petStatistics.map((pet) => new FightStaticsPetVo().setData(pet));
    this.godWeaponStatistics = new FightStatisticsGodWeaponVo().setData(record.godWeaponStatistics);
    // This runs before the list is sorted. Of two with equal damage, the best is the one whom the server lists first.
    this.findBest([...this.heroStatistics, ...this.petStatistics, this.godWeaponStatistics]);
    this.heroStatistics.sort((a, b) => a.id - b.id);
    return this;
  }

  /** Copies the statistics for a replay, without the best fighter, since a replay doesn't show one. */
  clone(other: FightStatisticsSideVo): this {
    for (const name of COPIED) this[name] = other[name];
    this.heroStatistics = other.heroStatistics.map((hero) => new FightStatisticsHeroVo().clone(hero));
    this.petStatistics = other.petStatistics.map((pet) => new FightStaticsPetVo().clone(pet));
    this.godWeaponStatistics = new FightStatisticsGodWeaponVo().clone(other.godWeaponStatistics);
    this.findBest([]);
    return this;
  }

  private findBest(entries: readonly FightStatisticsEntry[]): void {
    const heroes = entries.filter((entry) => entry instanceof FightStatisticsHeroVo);
    this.maxUnitDamage = Math.max(0, ...entries.map(({ kill }) => kill));
    this.maxUnitHpLoss = Math.max(0, ...heroes.map(({ dead }) => dead));
    this.maxUnitRecover = Math.max(0, ...entries.map(({ recoveryHp }) => recoveryHp));
    const best = entries.find(({ kill }) => kill > 0 && kill === this.maxUnitDamage);
    this.bestDpsId = best?.id ?? 0;
    this.bestDpsHeroId = best instanceof FightStatisticsHeroVo ? best.heroId : 0;
  }
}

const MAXIMA = ['maxUnitDamage', 'maxUnitHpLoss', 'maxUnitRecover'] as const;

export class FightStatisticsVo {
  readonly attackSide = new FightStatisticsSideVo();
  readonly defenceSide = new FightStatisticsSideVo();
  /** The highest values of any participant on either side. */
  maxUnitDamage = 0;
  maxUnitHpLoss = 0;
  maxUnitRecover = 0;

  setData(record: FightStatisticsMsgVo): this {
    const sides = [this.attackSide.setData(record.attackSide), this.defenceSide.setData(record.defenceSide)];
    for (const name of MAXIMA) this[name] = Math.max(...sides.map((side) => side[name]));
    return this;
  }

  clone(other: FightStatisticsVo): this {
    this.attackSide.clone(other.attackSide);
    this.defenceSide.clone(other.defenceSide);
    for (const name of MAXIMA) this[name] = other[name];
    return this;
  }
}
