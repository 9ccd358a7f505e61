/*
 * Turns the list of skills into a table keyed by skill id, built anew on each call; of two skills
 * with one id the later stays.
 */
import { SKILLS } from '../ladders';

export default () => Object.fromEntries(SKILLS.map((skill) => [skill.id, skill]));
