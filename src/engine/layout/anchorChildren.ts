import type { DisplayObject } from '../display/DisplayObject';

/** Places the children that have anchors; the others stay where they were put. */
export function anchorChildren(parent: DisplayObject, width: number, height: number): void {
  for (const child of parent.children) {
    const a = child.anchors;
    if (!a) continue;
    const across = place(child.width, width, a.left, a.right, a.horizontalCenter, a.percentWidth);
    const down = place(child.height, height, a.top, a.bottom, a.verticalCenter, a.percentHeight);
    if (across.size !== undefined) child.width = across.size;
    if (down.size !== undefined) child.height = down.size;
    if (across.at !== undefined) child.x = across.at;
    if (down.at !== undefined) child.y = down.at;
  }
}

function place(own: number, room: number, near?: number, far?: number, center?: number, percent?: number) {
  const stretched = near !== undefined && far !== undefined ? room - near - far : undefined;
  const size = percent !== undefined ? (room * percent) / 100 : stretched;
  const used = size ?? own;
  if (center !== undefined) return { size, at: (room - used) / 2 + center };
  if (near !== undefined) return { size, at: near };
  return { size, at: far !== undefined ? room - far - used : undefined };
}
