/*
 * Gives the mode its own hero head class, with the shared behaviour unchanged.
 */
import { TeamHeroHead } from '../shared/teams/TeamHeroHead';

export class HegemonyHeroHead extends TeamHeroHead {}
