/*
 * Gives this mode its own hero head class, with `TeamHeroHead`'s behaviour unchanged.
 */
import { TeamHeroHead } from '../../shared/teams/TeamHeroHead';

export class TotalWarHeroHead extends TeamHeroHead {}
