import type { FieldBossAwardMsgVo, FieldBossTeamDetailMsgVo, FieldBossWarMsgVo } from './messages';

export const warIdOf = (camp: number, posX: number, posY: number): string => `${camp}_${posX}_${posY}`;

/** A mass. A nation has at most one for each boss. */
export class FieldBossWarVo {
  /** When it attacks. */
  readonly time: number;
  readonly attackHp: number;
  readonly attackId: string;
  readonly attackName: string;
  readonly attackCampId: number;
  readonly attackPosX: number;
  readonly attackPosY: number;
  readonly attaLvl: number;
  readonly targetHp: number;
  readonly targetPosX: number;
  readonly targetPosY: number;
  readonly targetType: number;
  readonly targetLevel: number;

  constructor(war: FieldBossWarMsgVo) {
    this.time = war.time;
    this.attackHp = war.attackHp;
    this.attackId = war.attackId.toString();
    this.attackName = war.attackName;
    this.attackCampId = war.attackCampId.value;
    this.attackPosX = war.attackPosX.value;
    this.attackPosY = war.attackPosY.value;
    this.attaLvl = war.attaLvl.value;
    this.targetHp = war.targetHp;
    this.targetPosX = war.targetPosX.value;
    this.targetPosY = war.targetPosY.value;
    this.targetType = war.targetType.value;
    this.targetLevel = war.targetLevel.value;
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

/** By the tile's level. */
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
