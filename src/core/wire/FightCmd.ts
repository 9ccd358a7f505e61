import { BaseCmd } from './BaseCmd';

/** The base of commands that ask for a fight or a replay. Only one of all features can be on its way. */
export class FightCmd extends BaseCmd {}
