export class FightBuffConfigVo {
  id = 0;
  name = '';
  /** Buffs of one type share an icon. */
  buffType = 0;
  /** 1: it harms whoever has it. */
  isDebuff = 0;
  /** Plays on the unit for as long as the buff lasts; 0: none. */
  effectId = 0;
}

export class FightTiredConfigVo {
  /** 0: nothing to show. */
  level = 0;
  /** With markup. */
  desc = '';
}

/** What burns or drifts on a battle's background. */
export interface SceneEffectData {
  readonly effectId: number;
  readonly x: number;
  readonly y: number;
}

/** By the id of the background. */
export class FightSceneConfigVo {
  effects: readonly SceneEffectData[] = [];
}
