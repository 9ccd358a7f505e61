/*
 * Gives each kind one action, keyed without a level, whose effect and sound follow its element.
 */
import { effectOf, soundOf } from '../../battle/staging';
import { KINDS, skillOf } from '../kinds';

const COMPANION = 6001;

export default Object.fromEntries(
  KINDS.map(({ id, element }) => [
    skillOf(id),
    { skill_type: COMPANION, attack_type: 11, effectId: effectOf(element, 'hit'), soundId: soundOf(element) },
  ]),
);
