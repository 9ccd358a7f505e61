import { clientSide } from '../host/clientSide';

/** Where every lost connection ends that can't be made anew. */
export function backToLogin(): void {
  clientSide.logout?.();
}
