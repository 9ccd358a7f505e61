import { FontManager } from '#core/text/FontManager';
import type { Group } from '#engine/layout/Group';
import type { CellSource } from '#engine/list/List';
import { TextInput } from '#engine/text/TextInput';
import { LumScroller } from '../list/LumScroller';
import { BeautyTipsManager } from '../tips/BeautyTipsManager';

/** The width of the picture that an empty list shows. */
const HINT_WIDTH = 330;

/** Adds a text input to the group that a skin reserves for it. */
export function fillWithInput(place: Group, size: number, maxChars: number, lines: 'one' | 'many' = 'one'): TextInput {
  const input = place.addChild(new TextInput());
  Object.assign(input, { size, maxChars, width: place.width, height: place.height, textColor: 0xfff0cc });
  input.fontFamily = FontManager.getInstance().fontName;
  if (lines === 'one') return Object.assign(input, { textAlign: 'center', verticalAlign: 'middle' });
  return Object.assign(input, { multiline: true, wordWrap: true, lineSpacing: 8 });
}

/** Adds a list to the group that a skin reserves for it. */
export function fillWithList(place: Group, cell: CellSource, gap = 8): LumScroller {
  const list = place.addChild(new LumScroller(cell, place.width, place.height, 0, gap));
  list.setOrientation('rows');
  list.anchors = { top: 0, bottom: 0 };
  return list;
}

/** Shows the rows, or a hint if there are none. The list keeps its position unless `fromTop` is true. */
export function showRows(list: LumScroller, rows: readonly unknown[], emptyTextId: number, fromTop = false): void {
  const place = list.parent as Group;
  list.updateData([...rows], fromTop);
  const hint = BeautyTipsManager.showIfNone(place, rows.length, emptyTextId, (list.width - HINT_WIDTH) / 2);
  // The group may grow afterwards, so the hint is anchored to its middle.
  if (hint) hint.anchors = { verticalCenter: 0 };
}
