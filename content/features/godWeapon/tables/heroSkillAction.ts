/*
 * Gives each weapon one action row, keyed by its skill id at level 1, with the hit effect and the
 * sound picked by the weapon's element.
 */
import type { SkillActionRow } from '#hero/config/configs';
import { effectOf, soundOf } from '../../battle/staging';
import { skillOf, WEAPONS } from '../catalogue';

const COMPANION = 6001;
const ALL_FROM_AFAR = 12;

export default Object.fromEntries(
  WEAPONS.map(({ id, element }): [number, SkillActionRow] => [
    skillOf(id, 1),
    {
      skill_type: COMPANION,
      attack_type: ALL_FROM_AFAR,
      effectId: effectOf(element, 'hit'),
      soundId: soundOf(element),
    },
  ]),
);
