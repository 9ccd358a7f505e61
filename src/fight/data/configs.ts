export class FightBuffConfigVo {
  id = 0;
  name = '';
  /** Buffs of one type share an icon. */
  buffType = 0;
  /** 1 if the buff harms its bearer. */
  isDebuff = 0;
  /** The effect that is shown on the unit while the buff lasts; 0 for none. */
  effectId = 0;
}

export class FightTiredConfigVo {
  /** The level of tiredness; 0 if there is none to show. */
  level = 0;
  /** With markup. */
  desc = '';
}

/** An animated effect on a battle's background, such as fire or fog. */
export interface SceneEffectData {
  readonly effectId: number;
  readonly x: number;
  readonly y: number;
}

/** The effects of a battle's background. The rows' ids are those of the backgrounds. */
export class FightSceneConfigVo {
  effects: readonly SceneEffectData[] = [];
}
