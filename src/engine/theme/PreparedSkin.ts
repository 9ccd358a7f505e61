import type { DisplayObject } from '../display/DisplayObject';
import { Group } from '../layout/Group';
import { LateGroup } from '../layout/LateGroup';
import type { Anchors, Layout } from '../layout/Layout';
import { ColumnLayout, RowLayout } from '../layout/LineLayout';
import { TileLayout } from '../layout/TileLayout';
import type { Scroller } from '../list/Scroller';
import type { Dress, Skin } from './Skin';
import type { SkinNode, SkinValue } from './SkinNode';
import { classOf, engineElement } from './tags';

const layouts: Record<string, new (options: object) => Layout> = {
  Row: RowLayout,
  Column: ColumnLayout,
  Tiles: TileLayout,
};

type Members = Record<string, SkinValue>;

interface States {
  [state: string]: Members;
}

/** Tells how to create one object of a skin. It is prepared once and used for all components with this skin. */
interface Plan {
  tag: string;
  id: string | undefined;
  names: readonly string[];
  values: readonly SkinValue[];
  anchors: Anchors | undefined;
  layout: Layout | null;
  states: States | undefined;
  children: readonly Plan[];
  /** Whether the object is a scroller, whose only child is its content. */
  scrolls: boolean;
  /** Whether the object has to place its children. */
  arranges: boolean;
}

/** An object whose look depends on the state of the component. */
interface Changing {
  members: Members;
  states: States;
  /** The values that the current state has replaced. `shown` has the new ones. */
  replaced: Members;
  shown: Members;
}

/** What is collected while the parts of one component are created. */
interface Making {
  parts: Record<string, DisplayObject>;
  changing: Changing[];
  arranging: Group[];
  onLate: (parts: Dress['parts']) => void;
}

export class PreparedSkin implements Skin {
  private readonly width: number;
  private readonly height: number;
  private readonly plans: readonly Plan[];

  constructor(node: SkinNode) {
    this.width = Number(node.set?.width ?? Number.NaN);
    this.height = Number(node.set?.height ?? Number.NaN);
    this.plans = (node.children ?? []).map(planFor);
  }

  dress(host: Group, onLate: Making['onLate']): Dress {
    const making: Making = { parts: {}, changing: [], arranging: [], onLate };
    const children = this.plans.map((plan) => host.addChild(make(plan, making)));
    const { parts, changing, arranging } = making;
    const anchored = this.plans.some((plan) => plan.anchors);
    // Runs the layouts from the outside to the inside, since the outer groups set the sizes of the inner ones. This
    // happens at once, since a view may need the positions before the next frame.
    const arrange = () => {
      // The component is still being created, so this calls only the method of `Group` and not that of a subclass.
      if (anchored) Group.prototype.arrange.call(host);
      arrangeAll(arranging);
    };
    return {
      width: this.width,
      height: this.height,
      children,
      parts,
      arrange,
      setState: (state) => {
        for (const each of changing) change(each, state);
      },
    };
  }
}

function planFor(node: SkinNode): Plan {
  const children = (node.children ?? []).map(planFor);
  const Layout = layouts[node.tag];
  return {
    tag: node.tag,
    id: node.id,
    names: Object.keys(node.set ?? {}),
    values: Object.values(node.set ?? {}),
    anchors: node.anchors,
    layout: Layout ? new Layout(node.layout ?? {}) : null,
    states: node.states,
    children,
    scrolls: engineElement(node.tag)?.holds === 'viewport',
    arranges: !!Layout || children.some((child) => child.anchors),
  };
}

function make(plan: Plan, making: Making): DisplayObject {
  const Class = classOf(plan.tag);
  if (!Class) throw new Error(`no class is registered for <${plan.tag}>`);
  const object = new Class();
  const members = object as unknown as Members;
  if (plan.id) making.parts[plan.id] = object;
  object.touchEnabled = true;
  // Groups in skins take touches in their whole area, since views listen to taps on them.
  if (Class === Group || Class === LateGroup) object.touchArea = true;
  for (let i = 0; i < plan.names.length; i++) members[plan.names[i]] = own(plan.values[i]);
  if (plan.anchors) object.anchors = { ...plan.anchors };
  if (plan.scrolls) (object as Scroller).viewport = make(plan.children[0], making) as Group;
  else if (object instanceof LateGroup) object.fill = () => fillLate(object, plan, making);
  else for (const child of plan.children) object.addChild(make(child, making));
  if (plan.layout) (object as Group).layout = plan.layout;
  if (plan.arranges) making.arranging.push(object as Group);
  if (plan.states) making.changing.push({ members, states: plan.states, replaced: {}, shown: {} });
  return object;
}

function fillLate(group: LateGroup, plan: Plan, making: Making): void {
  const late: Making = { ...making, parts: {}, arranging: plan.arranges ? [group] : [] };
  for (const child of plan.children) group.addChild(make(child, late));
  arrangeAll(late.arranging);
  Object.assign(making.parts, late.parts);
  making.onLate(late.parts);
}

function arrangeAll(groups: readonly Group[]): void {
  for (let i = groups.length - 1; i >= 0; i--) groups[i].arrange();
}

/** Copies a value, since the object that gets it may change it. */
function own(value: SkinValue): SkinValue {
  return typeof value === 'object' ? { ...value } : value;
}

function change({ members, states, replaced, shown }: Changing, state: string): void {
  const look = states[state] ?? {};
  for (const name in shown) {
    // If the view has changed the value in the meantime, the new value is kept for the normal state.
    if (!isSame(members[name], shown[name])) replaced[name] = plain(members[name]);
    delete shown[name];
    if (name in look) continue;
    members[name] = replaced[name];
    delete replaced[name];
  }
  for (const name in look) {
    if (!(name in replaced)) replaced[name] = plain(members[name]);
    members[name] = look[name];
    shown[name] = plain(members[name]);
  }
}

/**
 * Copies the value of a member. A point is always the same object and only changes its numbers, so these have to be
 * copied.
 */
function plain(value: SkinValue): SkinValue {
  return isPoint(value) ? { x: value.x, y: value.y } : value;
}

function isSame(a: SkinValue, b: SkinValue): boolean {
  return a === b || (isPoint(a) && isPoint(b) && a.x === b.x && a.y === b.y);
}

function isPoint(value: SkinValue | null): value is { x: number; y: number } {
  return typeof value === 'object' && value !== null && 'x' in value && !('width' in value);
}
