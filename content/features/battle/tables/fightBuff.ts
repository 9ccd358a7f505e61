import { BUFF_EFFECTS, Buff } from '../staging';

/** `attack` and `defence` in percent, and `burn` in percent of the caster's attack, are for the stand-in. */
export default {
  [Buff.RALLIED]: { name: '鼓舞', buffType: 1, effectId: BUFF_EFFECTS.rallied, attack: 20 },
  [Buff.BURNING]: { name: '灼烧', buffType: 2, isDebuff: 1, effectId: BUFF_EFFECTS.burning, burn: 20 },
  [Buff.WEAKENED]: { name: '虚弱', buffType: 3, isDebuff: 1, attack: -15 },
  [Buff.SUNDERED]: { name: '破甲', buffType: 4, isDebuff: 1, defence: -25 },
};
