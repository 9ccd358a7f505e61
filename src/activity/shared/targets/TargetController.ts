import { Controller } from '#core/bus/Controller';
import type { BusData, BusEvent } from '#core/bus/EventName';
import { attempt } from '#core/wire/Attempt';
import { TapGuard } from '#ui/widget/TapGuard';
import type { TargetManager } from './TargetManager';

/** The names of all events that carry a number, here a target's id. */
export type ClaimEvent = { [Name in BusEvent]: BusData[Name] extends number ? Name : never }[BusEvent];

export class TargetController extends Controller {
  /**
   * After a claim the next target moves to the same place. One guard for all targets stops a double tap from claiming
   * that, too.
   */
  private readonly guard = new TapGuard();

  protected onClaim(event: ClaimEvent, manager: TargetManager, send: (id: number) => void): void {
    this.addEventListener(event, ({ data: id }) => {
      if (this.guard.pass()) attempt(() => send(id)).until(manager, manager.claimedEvent, ({ data }) => data === id);
    });
  }
}
