import { Controller } from '#core/bus/Controller';
import type { BusData, BusEvent } from '#core/bus/EventName';
import { TapGuard } from '#ui/widget/TapGuard';
import type { TargetManager } from './TargetManager';

/** An event that carries a target's id. */
export type ClaimEvent = { [Name in BusEvent]: BusData[Name] extends number ? Name : never }[BusEvent];

export class TargetController extends Controller {
  /** The next target slides under the finger after a claim, so the pause holds for all of them. */
  private readonly guard = new TapGuard();

  protected onClaim(event: ClaimEvent, manager: TargetManager, send: (id: number) => void): void {
    this.addEventListener(event, ({ data: id }) => {
      if (!this.guard.pass()) return;
      manager.gId = id;
      send(id);
    });
  }
}
