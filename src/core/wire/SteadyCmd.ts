import { BaseCmd } from './BaseCmd';

/**
 * The base of commands that mean the same whatever the server answers to others meanwhile: they look something up,
 * claim by an id, buy one piece at a fixed price, or save a choice. They neither wait for the orders of their feature
 * nor hold them back.
 */
export class SteadyCmd extends BaseCmd {}
