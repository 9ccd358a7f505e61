/*
 * Joins a random surname to a random given name; every sex other than 1 gets a woman's name.
 */
import names from './names.json';

const SURNAMES = names.surnames.split(' ');
const MEN = names.men.split(' ');
const WOMEN = names.women.split(' ');

const MALE = 1;

/** Proposes names for new players. */
export class RandomName {
  static getRandomName(sex: number): string {
    return any(SURNAMES) + any(sex === MALE ? MEN : WOMEN);
  }
}

function any(list: readonly string[]): string {
  // Math.random() stays below 1, so the index never reaches the length.
  return list[Math.floor(Math.random() * list.length)];
}
