const icons = new Map<number, () => boolean>();

/**
 * Says that the function's icon belongs on the main screen as soon as the function is open. One that comes and goes
 * says when it is wanted. Features that add and remove their icon themselves don't register it.
 */
export function registerIcon(systemId: number, isWanted: () => boolean = () => true): void {
  icons.set(systemId, isWanted);
}

export function registeredIcons(): ReadonlyMap<number, () => boolean> {
  return icons;
}
