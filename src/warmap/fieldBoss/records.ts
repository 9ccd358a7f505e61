import { fillFrom } from '#core/wire/values';
import type { FieldBossAwardMsgVo, FieldBossTeamDetailMsgVo, FieldBossWarMsgVo } from './messages';

export const warIdOf = (camp: number, posX: number, posY: number): string => `${camp}_${posX}_${posY}`;

/**
 * A mass, which is a common attack on a field boss by several players of a nation. There is at most one for each boss
 * and nation.
 */
export class FieldBossWarVo {
  /** When the mass attacks. */
  readonly time: number = 0;
  readonly attackHp: number = 0;
  readonly attackId: string = '';
  readonly attackName: string = '';
  readonly attackCampId: number = 0;
  readonly attackPosX: number = 0;
  readonly attackPosY: number = 0;
  readonly attaLvl: number = 0;
  readonly targetHp: number = 0;
  readonly targetPosX: number = 0;
  readonly targetPosY: number = 0;
  readonly targetType: number = 0;
  readonly targetLevel: number = 0;

  constructor(war: FieldBossWarMsgVo) {
    fillFrom(this, war);
  }

  get id(): string {
    return warIdOf(this.attackCampId, this.targetPosX, this.targetPosY);
  }
}

export interface FieldBossTeamVo {
  readonly embattleId: number;
  readonly hp: number;
}

/** One player's part in a mass. */
export class FieldBossTeamDetailVo {
  readonly playerId: string;
  readonly playerName: string;
  readonly headId: number;
  readonly teamVoArray: readonly FieldBossTeamVo[];

  constructor({ playerId, playerName, headId, teamVoArray }: FieldBossTeamDetailMsgVo) {
    this.playerId = playerId.toString();
    this.playerName = playerName;
    this.headId = headId.value;
    this.teamVoArray = teamVoArray.map(({ embattleId, hp }) => ({ embattleId: embattleId.value, hp }));
  }

  get hp(): number {
    return this.teamVoArray.reduce((sum, { hp }) => sum + hp, 0);
  }

  get teamCount(): number {
    return this.teamVoArray.length;
  }
}

export class FieldBossAwardVo {
  readonly id: number;
  readonly mapType: number;
  readonly mapLevel: number;
  readonly propVoArray: readonly { readonly tid: number; readonly count: number }[];
  readonly time: number;

  constructor({ id, mapType, mapLevel, propVoArray, time }: FieldBossAwardMsgVo) {
    this.id = id.value;
    this.mapType = mapType.value;
    this.mapLevel = mapLevel.value;
    this.propVoArray = propVoArray;
    this.time = time;
  }
}

/** What a boss costs, and how many armies may join, for each level of its tile. */
export class FieldBossLevelRow {
  need_prop = 0;
  max_team = 0;
}

export interface WarDetailParams {
  readonly posX: number;
  readonly posY: number;
  readonly attackId: string;
  readonly level: number;
}
