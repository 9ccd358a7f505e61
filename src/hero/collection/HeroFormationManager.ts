import { Manager } from '#core/state/Manager';

/** The player's collection: groups of heroes that make all his heroes stronger. */
export class HeroFormationManager extends Manager {
  private formationFight = 0;

  /** What the active groups add to the power of every hero. */
  getFormationFight(): number {
    return this.formationFight;
  }
}
