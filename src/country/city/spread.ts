import type { SimpleButton } from '#ui/button/SimpleButton';

/** Spreads the visible buttons evenly around the middle of their parent. */
export function spread(
  buttons: readonly SimpleButton[],
  along: 'horizontalCenter' | 'verticalCenter',
  pitch: number,
): void {
  const shown = buttons.filter(({ visible }) => visible);
  for (const [i, button] of shown.entries()) button[along] = (i - (shown.length - 1) / 2) * pitch;
}
