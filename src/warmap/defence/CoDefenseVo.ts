/*
 * Turns the server's messages about a defended city into read-only records for the windows. The
 * city's owner and each ally are described by the same fields, so both records share a base class.
 * Wrapped numbers are unpacked here, so the windows don't deal with the wire format.
 */
import type { CoDefenseArmyMsgVo, DeployDetailHeroMsgVo, M_CO_DEFENSE_DATA } from './messages';

const PLAIN_FRAME = 1;

class Defender {
  readonly playerId: string;
  readonly playerName: string;
  readonly playerHead: number;
  readonly playerLevel: number;
  readonly playerHeadFrameId: number;

  constructor({ playerId, name, head, level, headFrameId }: CoDefenseArmyMsgVo | M_CO_DEFENSE_DATA) {
    // As a text, the id can be compared with `===` and be part of a row's key.
    this.playerId = playerId.toString();
    this.playerName = name;
    this.playerHead = head;
    this.playerLevel = level.value;
    // A frame id of 0 is replaced with 1.
    this.playerHeadFrameId = headFrameId.value || PLAIN_FRAME;
  }
}

export class CoDefenseArmyVo extends Defender {
  readonly embattleId: number;
  readonly soldier: number;
  readonly fight: number;
  readonly camp: number;

  constructor(army: CoDefenseArmyMsgVo) {
    super(army);
    this.embattleId = army.embattleId.value;
    this.soldier = army.soldier;
    this.fight = army.fight;
    this.camp = army.camp.value;
  }
}

/** A player's city with the allies who help to hold it. */
export class CoDefenseVo extends Defender {
  readonly posX: number;
  readonly posY: number;
  /** The wall's level. */
  readonly defLv: number;
  readonly list: readonly CoDefenseArmyVo[];

  constructor(city: M_CO_DEFENSE_DATA) {
    super(city);
    this.posX = city.posX.value;
    this.posY = city.posY.value;
    this.defLv = city.defLv.value;
    this.list = city.list.map((army) => new CoDefenseArmyVo(army));
  }
}

export type DeployDetailHeroVo = Readonly<
  Record<'position' | 'heroId' | 'blood' | 'totalBlood' | 'level' | 'fight' | 'quality', number>
>;

export function toDeployDetailHero(hero: DeployDetailHeroMsgVo): DeployDetailHeroVo {
  // The three unpacked numbers must follow the spread, or the wrapped ones would overwrite them.
  return { ...hero, position: hero.position.value, level: hero.level.value, quality: hero.quality.value };
}
