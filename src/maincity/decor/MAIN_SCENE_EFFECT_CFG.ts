interface SceneEffectRow {
  readonly effect_id: number;
  /** The effect's middle, in the map's coordinates. */
  readonly pos_x: number;
  readonly pos_y: number;
}

const RIPPLES = 1543;
const PETALS = 1544;
const BIRDS = 1542;

/** Animated effects at fixed places of the city. The places have to match the picture of the ground. */
export const MAIN_SCENE_EFFECT_CFG: Readonly<Record<number, SceneEffectRow>> = {
  1: { effect_id: RIPPLES, pos_x: 2470, pos_y: 965 },
  2: { effect_id: RIPPLES, pos_x: 3420, pos_y: 2160 },
  3: { effect_id: RIPPLES, pos_x: 2780, pos_y: 2560 },
  4: { effect_id: RIPPLES, pos_x: 4120, pos_y: 1800 },
  5: { effect_id: RIPPLES, pos_x: 2950, pos_y: 3400 },
  6: { effect_id: RIPPLES, pos_x: 4050, pos_y: 3230 },
  7: { effect_id: PETALS, pos_x: 1130, pos_y: 920 },
  8: { effect_id: PETALS, pos_x: 860, pos_y: 1060 },
  9: { effect_id: PETALS, pos_x: 1730, pos_y: 1440 },
  10: { effect_id: PETALS, pos_x: 2300, pos_y: 900 },
  11: { effect_id: PETALS, pos_x: 4420, pos_y: 3100 },
  12: { effect_id: BIRDS, pos_x: 1620, pos_y: 460 },
  13: { effect_id: BIRDS, pos_x: 700, pos_y: 560 },
  14: { effect_id: BIRDS, pos_x: 3300, pos_y: 800 },
  15: { effect_id: BIRDS, pos_x: 1300, pos_y: 2250 },
  16: { effect_id: BIRDS, pos_x: 4700, pos_y: 2850 },
};
