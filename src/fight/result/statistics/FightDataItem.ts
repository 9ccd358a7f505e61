/*
 * Draws one row of the damage ranking: the hero's name, the damage so far and a bar, coloured by
 * side. The owner calls setData first and setMaxValue afterwards, because the bar takes its length
 * from the stored record.
 */
import type { Image } from '#core/picture/Image';
import { HeroManager } from '#hero/own/HeroManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import { UIProgressBar } from '#ui/widget/UIProgressBar';

export const DataColor = { BLUE: 1, RED: 2 } as const;

export interface FightDataVo {
  readonly bgColor: number;
  /** The hero's id in the tables. */
  readonly tId: number;
  /**
   * Grows in place while FightDataView follows the fight; a row shows the new number only after
   * another setData.
   */
  value: number;
}

/** One hero in the list of damage that is shown during a fight. */
export class FightDataItem extends BaseContainer {
  gImgBg: Image;
  gTxtHeroName: Label;
  gTxtValue: Label;
  gImgBar: Image;
  gImgBarBg: Image;
  private gData: FightDataVo | null = null;
  private readonly bar: UIProgressBar;

  constructor() {
    super('skins.fightDataItem');
    this.pivot.set(Math.floor(this.width / 2), Math.floor(this.height / 2));
    this.bar = new UIProgressBar(this.gImgBar, this.gImgBarBg, 0, 0, 0);
  }

  get data(): FightDataVo | null {
    return this.gData;
  }

  setData(data: FightDataVo): void {
    const isBlue = data.bgColor === DataColor.BLUE;
    this.gData = data;
    this.gImgBg.source = isBlue ? 'fightData_json.item_bg_blue_jpg' : 'fightData_json.item_bg_red_jpg';
    this.gTxtHeroName.textColor = isBlue ? 0xa8dcff : 0xffb8a4;
    this.gTxtHeroName.text = HeroManager.getInstance().getHeroConfigData(data.tId)?.name ?? '';
    this.gTxtValue.text = `${data.value}`;
  }

  /**
   * A record of 50 with a max of 200 gives the bar 50 out of 200. A max of 0 gives it 0 out of 1,
   * so its range is never zero.
   */
  setMaxValue(max: number, animate = false): void {
    this.bar.setValue(max ? (this.gData?.value ?? 0) : 0, max || 1, animate);
  }
}
