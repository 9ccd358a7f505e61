/*
 * Adds nothing to the shared head, but gives the mode a class of its own.
 */
import { TeamHeroHead } from '../../shared/teams/TeamHeroHead';

export class TeamPKHeroHead extends TeamHeroHead {}
