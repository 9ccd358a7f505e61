/*
 * Shows the chosen value and, after a tap, a list of options above it. Call setOptions before the
 * list first opens, because the buttons are then built from the options and kept. A tap that opens
 * the list dispatches OPEN, and choosing a different value dispatches CHANGE; the listener then
 * reads value.
 */
import type { Image } from '#core/picture/Image';
import type { Group } from '#engine/layout/Group';
import { BaseContainer } from '#ui/base/BaseContainer';
import { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';

export type Option = readonly [label: string, value: number];

const PITCH = 52;

/** Lets the player choose one of a few values from a list that opens upwards. */
export class DropUpSelector extends BaseContainer {
  static readonly OPEN = 'OPEN';
  static readonly CHANGE = 'CHANGE';

  gImgBg: Image;
  gImgArrow: Image;
  gTxtChosen: Label;
  gGroupOptions: Group;
  value: number;
  private options: readonly Option[];

  constructor() {
    super('skins.godEquipSelector');
    this.isOpen = false;
    this.onTap(this.gImgBg, () => {
      this.isOpen = !this.gGroupOptions.visible;
      if (this.gGroupOptions.visible) this.dispatchEventWith(DropUpSelector.OPEN);
    });
  }

  set isOpen(isOpen: boolean) {
    if (isOpen && !this.gGroupOptions.numChildren) this.addOptions();
    this.gGroupOptions.visible = isOpen;
    this.gImgArrow.scale.y = isOpen ? 1 : -1;
  }

  setOptions(options: readonly Option[], first: number): void {
    this.value = first;
    this.options = options;
    // The first value is set without a CHANGE event. If it is not among the options, the label
    // stays empty.
    this.gTxtChosen.text = options.find(([, value]) => value === first)?.[0] ?? '';
  }

  override deActive(): void {
    super.deActive();
    this.isOpen = false;
  }

  private addOptions(): void {
    for (const [at, option] of this.options.entries()) {
      const button = this.gGroupOptions.addChild(new SimpleButton());
      button.source = 'godEquip_json.option_png';
      button.label = option[0];
      button.labelSize = 22;
      // Negative positions make the list grow upwards: three options stand at -156, -104 and -52,
      // with the last one nearest to the selector.
      button.y = (at - this.options.length) * PITCH;
      this.onTap(button, () => this.choose(option));
    }
  }

  private choose([label, value]: Option): void {
    this.isOpen = false;
    if (value === this.value) return;
    // Stored before the event goes out, so that listeners already read the new value.
    this.value = value;
    this.gTxtChosen.text = label;
    this.dispatchEventWith(DropUpSelector.CHANGE);
  }
}
