import { BaseCmd } from './BaseCmd';

/**
 * The base of commands whose meaning doesn't depend on the answers to other commands: they ask for data, claim an award
 * by its id, buy one piece at a fixed price, or save a choice. They don't wait for other orders of their feature, and
 * those don't wait for them.
 */
export class SteadyCmd extends BaseCmd {}
