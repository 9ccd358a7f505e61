import { BaseCmd } from './BaseCmd';

/**
 * The base of commands that ask for a fight or a replay. Only one such command can wait for its answer, in all features
 * together.
 */
export class FightCmd extends BaseCmd {}
