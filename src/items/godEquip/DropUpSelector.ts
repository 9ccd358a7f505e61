import type { Image } from '#core/picture/Image';
import type { Group } from '#engine/layout/Group';
import { BaseContainer } from '#ui/base/BaseContainer';
import { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';

export type Option = readonly [label: string, value: number];

const PITCH = 52;

/** One of a few values, whose list unfolds upwards. */
export class DropUpSelector extends BaseContainer {
  static readonly OPEN = 'OPEN';
  static readonly CHANGE = 'CHANGE';

  gImgBg: Image;
  gImgArrow: Image;
  gTxtChosen: Label;
  gGroupOptions: Group;
  value: number;

  constructor() {
    super('skins.godEquipSelector');
    this.isOpen = false;
    this.onTap(this.gImgBg, () => {
      this.isOpen = !this.gGroupOptions.visible;
      if (this.gGroupOptions.visible) this.dispatchEventWith(DropUpSelector.OPEN);
    });
  }

  set isOpen(isOpen: boolean) {
    this.gGroupOptions.visible = isOpen;
    this.gImgArrow.scale.y = isOpen ? 1 : -1;
  }

  setOptions(options: readonly Option[], first: number): void {
    this.value = first;
    options.forEach((option, at) => {
      const button = this.gGroupOptions.addChild(new SimpleButton());
      button.source = 'godEquip_json.option_png';
      button.label = option[0];
      button.labelSize = 22;
      button.y = (at - options.length) * PITCH;
      this.onTap(button, () => this.choose(option));
      if (option[1] === first) this.gTxtChosen.text = option[0];
    });
  }

  override deActive(): void {
    super.deActive();
    this.isOpen = false;
  }

  private choose([label, value]: Option): void {
    this.isOpen = false;
    if (value === this.value) return;
    this.value = value;
    this.gTxtChosen.text = label;
    this.dispatchEventWith(DropUpSelector.CHANGE);
  }
}
