export interface SceneEffectRow {
  readonly effect_id: number;
  /** Where its middle is, in the map's coordinates. */
  readonly pos_x: number;
  readonly pos_y: number;
}

const RIPPLES = 1543;
const PETALS = 1544;
const BIRDS = 1542;

/** What stirs at fixed places of the city. They go with the painting of the ground. */
export const MAIN_SCENE_EFFECT_CFG: Readonly<Record<number, SceneEffectRow>> = {
  1: { effect_id: RIPPLES, pos_x: 2400, pos_y: 2000 },
  2: { effect_id: PETALS, pos_x: 1200, pos_y: 900 },
  3: { effect_id: BIRDS, pos_x: 1600, pos_y: 500 },
};
