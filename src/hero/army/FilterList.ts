/*
 * Shows a filter's chosen value on a button and, while open, a list of options above a cover that
 * spans the stage. A tap on an option goes through the `value` setter, which redraws the button
 * and calls `onChange`. The open state has no field of its own: it is the visibility of
 * `gOptions`.
 */
import { GameUtil } from '#core/util/GameUtil';
import type { Group } from '#engine/layout/Group';
import { BaseContainer } from '#ui/base/BaseContainer';
import { SimpleButton } from '#ui/button/SimpleButton';

const OPTION = 'army_json.army_option_png';
const LABEL_SIZE = 22;

export type FilterOption = readonly [value: number, markup: string];

/** A button with the chosen value of a filter. A tap opens the list of the other values. */
export class FilterList extends BaseContainer {
  gBtnFilter: SimpleButton;
  gCover: Group;
  gOptions: Group;
  private chosen = 0;

  constructor(
    private readonly options: readonly FilterOption[],
    private readonly onChange: () => void,
  ) {
    super('skins.filterList');
    this.showValue();
    this.onTap(this.gBtnFilter, () => {
      this.isOpen = !this.isOpen;
    });
    this.onTap(this.gCover, () => {
      this.isOpen = false;
    });
  }

  get value(): number {
    return this.chosen;
  }

  set value(value: number) {
    // Choosing the present value again only closes the list; `onChange` isn't called.
    if (value === this.chosen) return;
    this.chosen = value;
    this.showValue();
    this.onChange();
  }

  get isOpen(): boolean {
    return this.gOptions.visible;
  }

  set isOpen(isOpen: boolean) {
    const { gCover, parent } = this;
    // The buttons are made at the first opening and kept, so a later opening adds no second set.
    if (isOpen && !this.gOptions.numChildren) this.addOptions();
    this.gOptions.visible = isOpen;
    gCover.visible = isOpen;
    if (!isOpen) return;
    // The cover closes the list at a tap beside it. The other filters lie above the cover, so they can still be tapped.
    const corner = this.toGlobal({ x: 0, y: 0 });
    // The position counts from this component's own corner. If that is at (300, 80) on the stage,
    // the cover goes to (-300, -80).
    gCover.position.set(-corner.x, -corner.y);
    gCover.width = GameUtil.stageWidth;
    gCover.height = GameUtil.stageHeight;
    for (const other of parent?.children ?? []) if (other !== this && other instanceof FilterList) other.isOpen = false;
    // This comes after the loop, since it reorders the children through which the loop walks.
    parent?.setChildIndex(this, 0);
  }

  override deActive(): void {
    super.deActive();
    this.isOpen = false;
  }

  private addOptions(): void {
    for (const [value, markup] of this.options) {
      const button = this.gOptions.addChild(new SimpleButton());
      button.source = OPTION;
      button.label = markup;
      button.labelSize = LABEL_SIZE;
      this.onTap(button, () => {
        // The list closes first, so `onChange` already finds it closed.
        this.isOpen = false;
        this.value = value;
      });
    }
  }

  private showValue(): void {
    this.gBtnFilter.label = this.options.find(([value]) => value === this.chosen)?.[1] ?? '';
  }
}
