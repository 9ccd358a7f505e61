/*
 * Turns the bus's `OPEN_AGREEMENT_PANEL` into an open `AgreementPanel`, so senders need no
 * reference to it.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import type { AgreementType } from './AgreementType';

/** Opens the agreements, from any screen. */
export class AgreementController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.OPEN_AGREEMENT_PANEL, this.onOpenAgreementPanel, this);
  }

  private onOpenAgreementPanel({ data }: LumEvent<AgreementType | undefined>): void {
    // `null` becomes `undefined`, because only that makes `showPanel` fall back to the user
    // agreement.
    PopPanelManager.creatPanel('AgreementPanel')?.showPanel(data ?? undefined);
  }
}
