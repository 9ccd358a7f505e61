import { WarfareMapManager } from '../store/WarfareMapManager';
import type { MapAwardVo, MapCheckVo } from '../tile/MapCheckVo';
import type { MapVo } from '../tile/MapVo';
import { type Rate, Rates } from './rates';

const TEXT_AWARDS = 5127;
const TEXT_BOSS_AWARDS = 30158;
const TEXT_FIRST_AWARDS = 32300;
const TEXT_NANBAN_LOSS = 56101;
const TEXT_BOSS_LOSS = 56103;
const TEXT_MONSTER_LOSS = 56105;
/** A target without a row of its own has the model with this id plus its level. */
const PLAIN_MODELS = 6000;

/** The data that is shown about a monster, a barbarian camp or a field boss. */
export interface Foe {
  readonly level: number;
  readonly fight: number;
  readonly awards: readonly MapAwardVo[];
  readonly awardText: number;
  readonly isFirstKill: boolean;
  readonly loss: Rate;
  readonly lossText: number;
  readonly modelId: number;
  /** When the target leaves the map; 0 if it stays. */
  readonly liveTime: number;
}

/** Describes monsters and bosses by their rows in the tables, and all others by the server's details. */
export function describeFoe(tile: MapVo, detail: MapCheckVo | null): Foe {
  const store = WarfareMapManager.getInstance();
  const row = store.getManorVoByLvl(tile.level, tile.type);
  const plain: Foe = {
    level: tile.level,
    fight: detail?.totalFight ?? 0,
    awards: detail?.firstAwards ?? [],
    awardText: TEXT_AWARDS,
    isFirstKill: false,
    loss: Rates.MONSTER_LOSS,
    lossText: TEXT_MONSTER_LOSS,
    modelId: row?.modelId ?? PLAIN_MODELS + tile.level,
    liveTime: 0,
  };
  if (tile.isNanbanType) return { ...plain, loss: Rates.NANBAN_LOSS, lossText: TEXT_NANBAN_LOSS };
  if (!tile.isMonsterType && !tile.isFieldBossType) return plain;

  const realLevel = store.realManorMaxLvl(tile.level);
  const isUnbeaten = realLevel > store.monsterMaxLv;
  const listed: Foe = {
    ...plain,
    fight: row?.deployFight ?? plain.fight,
    awards: (isUnbeaten ? row?.firstAwardList : row?.normalAwardList) ?? [],
    liveTime: tile.liveTime,
  };
  if (tile.isMonsterType) {
    return {
      ...listed,
      level: realLevel,
      isFirstKill: isUnbeaten,
      awardText: isUnbeaten ? TEXT_FIRST_AWARDS : TEXT_AWARDS,
    };
  }
  const level = store.getMingZhenRealLvl(tile.level);
  return { ...listed, level, awardText: TEXT_BOSS_AWARDS, loss: Rates.FIELD_BOSS_LOSS, lossText: TEXT_BOSS_LOSS };
}
