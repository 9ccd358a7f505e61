/*
 * Registers the tags `TeamHeads` and `ChipRow`, and the types of the attributes for `TeamHeads`.
 */
import { registerTag } from '#engine/theme/tags';
import { ChipRow } from '../ChipRow';
import { TeamHeads } from './TeamHeroHead';

registerTag('TeamHeads', TeamHeads, { perLine: 'number', pitch: 'number', headScale: 'number', named: 'flag' });
registerTag('ChipRow', ChipRow);
