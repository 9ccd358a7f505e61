const icons = new Map<number, () => boolean>();
/** Icons that don't wait for their own function. Until it opens, a tap on them says when it will. */
export const earlyIcons = new Set<number>();

/**
 * Shows the function's icon on the main screen when the function is open. For an icon that comes and goes, `isWanted`
 * says whether it is needed now. Features that add and remove their icon themselves don't call this.
 */
export function registerIcon(systemId: number, isWanted: () => boolean = () => true): void {
  icons.set(systemId, isWanted);
}

export function registeredIcons(): ReadonlyMap<number, () => boolean> {
  return icons;
}
