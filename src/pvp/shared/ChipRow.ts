import type { Image } from '#core/picture/Image';
import { Group } from '#engine/layout/Group';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';

const GAP = 4;
export const CHIP_PITCH = 52;
const COLOURS = { chosen: 0xffffff, open: 0xd6cead, locked: 0xa3957c };

class Chip extends BaseContainer {
  gImgTab: Image;
  gTxtLabel: Label;

  constructor(label: string, width: number, choose: () => void) {
    super('skins.chip');
    this.width = width;
    this.gTxtLabel.text = label;
    this.onTap(this, choose);
  }

  set look(look: keyof typeof COLOURS) {
    this.gImgTab.source = `skin_button_json.skin_button_tab_${look === 'chosen' ? 'on' : 'off'}_png`;
    this.gTxtLabel.textColor = COLOURS[look];
  }
}

/** A row of choices, which share its width. A tap only reports the choice. The owner shows it by calling `mark`. */
export class ChipRow extends Group {
  private chips: Chip[] = [];

  offer(labels: readonly string[], choose: (index: number) => void, perLine = labels.length): void {
    const pitch = Math.floor((this.width + GAP) / perLine);
    this.removeChildren();
    this.chips = labels.map((label, at) => {
      const chip = this.addChild(new Chip(label, pitch - GAP, () => choose(at)));
      chip.position.set((at % perLine) * pitch, Math.floor(at / perLine) * CHIP_PITCH);
      return chip;
    });
    this.mark(-1);
  }

  /** Shows which choice is selected. Those from the index `open` on look locked. */
  mark(index: number, open = this.chips.length): void {
    for (const [at, chip] of this.chips.entries()) chip.look = at === index ? 'chosen' : at < open ? 'open' : 'locked';
  }
}
