/*
 * Builds one row for each step of the terrace, with its model, gains and crystal cost.
 */
import type { PetBaseStepRow } from '#hero/petBuilding/configs';
import { gains } from '../../pet/gains';
import { baseModelOf, LEVELS_A_STEP, PetItem, STEPS } from '../../pet/kinds';

/**
 * Step 2 unlocks at three times LEVELS_A_STEP, gives fight 1200 and costs 30 crystals.
 */
export default Object.fromEntries(
  STEPS.map((step): [number, PetBaseStepRow] => [
    step,
    {
      step,
      unlock_lvl: LEVELS_A_STEP * (step + 1),
      model_id: baseModelOf(step),
      fight: 600 * step,
      attr: gains(20 * step),
      hero_attr: gains(15 * step),
      item_cost: [{ tid: PetItem.CRYSTAL, num: 10 * (step + 1) }],
    },
  ]),
);
