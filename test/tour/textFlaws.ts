// Finds texts of a window that are cut off, overlap or are too small.
import type { DisplayObject } from '#engine/display/DisplayObject';
import { Engine } from '#engine/Engine';
import type { TextField } from '#engine/text/TextField';
import { TextInput } from '#engine/text/TextInput';
import { InlineTips } from '#hero/skill/InlineTips';
import { DropUpSelector } from '#items/godEquip/DropUpSelector';
import { Picker } from '#pvp/totalWar/main/Picker';
import { ChatMoreFunctionView } from '#social/chat/ChatMoreFunctionView';
import { GetWayDrawer } from '#ui/getWay/GetWayDrawer';
import { ExtendBtnGroup } from '#ui/widget/ExtendBtnGroup';
import { fields, isInSight } from './screen';

/** In pixels. The box of a line is slightly larger than its visible characters. */
const TOLERANCE = 4;
/**
 * The smallest size of texts that can be read on a phone, in pixels of the stage. It is slightly less than 18, since
 * many cells are scaled down.
 */
const LEAST_SIZE = 16.5;
/** Views with a background of their own, which are meant to cover what lies below them. */
const COVERS = [InlineTips, GetWayDrawer, DropUpSelector, ExtendBtnGroup, Picker, ChatMoreFunctionView];

interface Box {
  readonly field: TextField;
  readonly left: number;
  readonly top: number;
  readonly right: number;
  readonly bottom: number;
  readonly size: number;
}

/**
 * Returns the flaws by a key, which contains the flaw's place. If the same key is there again a little later, the flaw
 * doesn't belong to an animation.
 */
export function textFlaws(window: DisplayObject): Map<string, string> {
  const flaws = new Map<string, string>();
  const note = ({ left, top }: Box, flaw: string) => flaws.set(`${Math.round(left)},${Math.round(top)} ${flaw}`, flaw);
  const { stageWidth } = Engine.getInstance().stage;
  const boxes = fields(window).flatMap(linesInSight);
  boxes.forEach((box, i) => {
    const { field } = box;
    const overEdge = (box.left < -TOLERANCE || box.right > stageWidth + TOLERANCE) && !isMasked(field);
    if (overEdge || isCut(field)) note(box, `cut: ${quoted(field)}`);
    if (box.size < LEAST_SIZE) note(box, `small: ${quoted(field)} with ${Math.round(box.size)} px`);
    for (const other of boxes.slice(i + 1)) {
      // The same words twice are a text and its shadow.
      if (other.field.text === field.text || !overlap(box, other)) continue;
      if (coverAround(other.field) !== coverAround(field)) continue;
      note(box, `overlap: ${quoted(field)} and ${quoted(other.field)}`);
    }
  });
  return flaws;
}

function linesInSight(field: TextField): Box[] {
  return field.layout.lines.flatMap(({ x, y, height, spans }) => {
    const width = spans.reduce((sum, { widths }) => sum + total(widths), 0);
    const from = field.toGlobal({ x, y });
    const to = field.toGlobal({ x: x + width, y: y + height });
    const middle = { x: (from.x + to.x) / 2, y: (from.y + to.y) / 2 };
    if (!width || !isInSight(field, middle)) return [];
    const size = ((to.y - from.y) / height) * Math.min(...spans.map((span) => span.size));
    return { field, left: from.x, top: from.y, right: to.x, bottom: to.y, size };
  });
}

function isCut(field: TextField): boolean {
  if (field instanceof TextInput) return false;
  const { lines, height } = field.layout;
  const last = lines[lines.length - 1];
  const lacksLines = last.y + last.height - lines[0].y < height - 1;
  return lacksLines || lines.some(({ spans }) => spans.some(({ widths, width }) => total(widths) < width - 1));
}

function isMasked(object: DisplayObject | null): boolean {
  return object !== null && (Boolean(object.mask) || isMasked(object.parent));
}

function coverAround(object: DisplayObject | null): DisplayObject | null {
  return !object || COVERS.some((cover) => object instanceof cover) ? object : coverAround(object.parent);
}

function overlap(a: Box, b: Box): boolean {
  const across = Math.min(a.right, b.right) - Math.max(a.left, b.left);
  const down = Math.min(a.bottom, b.bottom) - Math.max(a.top, b.top);
  return across > TOLERANCE && down > TOLERANCE;
}

function total(widths: readonly number[]): number {
  return widths.reduce((sum, width) => sum + width, 0);
}

function quoted({ text }: TextField): string {
  return JSON.stringify(text.length > 24 ? `${text.slice(0, 24)}…` : text);
}
