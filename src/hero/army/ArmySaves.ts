import type { Attempt } from '#core/wire/Attempt';

/** Knows which armies the player has changed since the server last answered. Each change is an order that saves one. */
export class ArmySaves {
  /** The oldest comes first. Some may have been answered. */
  private saves: readonly { readonly armyId: number; readonly order: Attempt<unknown> }[] = [];

  add(armyId: number, order: Attempt<unknown>): void {
    this.saves = [...this.saves.filter((save) => save.order.isWaiting), { armyId, order }];
  }

  /** The armies whose changes the server hasn't confirmed yet, once for each save. */
  get unanswered(): number[] {
    return this.saves.flatMap(({ armyId, order }) => (order.isWaiting ? armyId : []));
  }

  /**
   * The armies that the player has saved again before the first answer. Each answer belongs to the oldest save, so the
   * next message about these armies doesn't have his last changes yet.
   */
  get outdated(): number[] {
    return this.unanswered.filter((armyId, at, all) => all.indexOf(armyId) < at);
  }
}
