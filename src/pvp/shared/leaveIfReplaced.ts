import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { PopPanel } from '#ui/window/PopPanel';

interface Opponent {
  readonly playerInfo?: { readonly playerId: string };
  /** For a revenge, the id of his attack. Such an opponent isn't on the list. */
  readonly logId?: number;
}

/**
 * Closes the window of a challenge if a refresh has replaced its opponent. The player may have opened it while the new
 * opponents were still on their way. The server wouldn't let him fight the old one any more.
 */
export function leaveIfReplaced(
  window: PopPanel,
  { playerInfo, logId }: Opponent = {},
  offered: readonly { readonly playerId: string }[] = [],
): void {
  if (!playerInfo || logId || offered.some(({ playerId }) => playerId === playerInfo.playerId)) return;
  window.close();
  GameDispatcher.send(EventName.OFFER_CHANGED);
}
