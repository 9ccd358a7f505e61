/*
 * Builds a table of a hero's attributes, each with its present value and, if there is a next step,
 * the value after it and the difference. StarGains collects the entries from the record and the
 * step, and hands each to a line that writes it. Lines are kept and reused between calls.
 */
import { AttType } from '#core/const/AttType';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { Group } from '#engine/layout/Group';
import { BaseContainer } from '#ui/base/BaseContainer';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { AttConst } from '../att/AttConst';
import type { HeroUpgradeVo } from '../own/HeroUpgradeVo';
import type { StarStep } from './starRules';

const TEXT_SPECIAL = 994171;
/** Attack, defence and troops include these rates already, so they aren't listed. */
const RATES: readonly number[] = [AttType.GONG_JI_JIA_CHENG, AttType.FANG_YU_JIA_CHENG, AttType.BING_LI_JIA_CHENG];

/**
 * Without next there is no further step, and the line shows the present value alone. write formats
 * all the numbers of a line in the same way.
 */
interface Gain {
  readonly name: string;
  readonly now: number;
  readonly next?: number;
  readonly write: (value: number) => string;
}

class GainLine extends BaseContainer {
  gTxtNow: Label;
  gGroupNext: Group;
  gTxtNext: Label;
  gTxtAdd: Label;

  constructor() {
    super('skins.heroStarGainLine');
  }

  show({ name, now, next, write }: Gain): void {
    this.gTxtNow.htmlText = HtmlUtil.color(`${name}：  `, '#9d8b71') + write(now);
    // A value that stands alone is moved towards the middle; otherwise it leaves room for the next
    // one.
    this.gTxtNow.x = next === undefined ? 190 : 50;
    this.gGroupNext.visible = next !== undefined;
    if (next === undefined) return;
    this.gTxtNext.text = write(next);
    this.gTxtAdd.text = write(next - now);
  }
}

/** A hero's attributes before and after a step. The table is 540 × 136. */
export class StarGains extends Group {
  private readonly lines: GainLine[] = [];

  show({ curPropertys, nextPropertys }: HeroUpgradeVo, { from, to }: StarStep): void {
    const gains = curPropertys.flatMap(({ type, value }, at): Gain[] => {
      if (RATES.includes(type.value)) return [];
      // The two lists are matched by position, so they must have the same order. The index counts
      // the skipped rates too, which keeps the pairs aligned.
      const next = to ? nextPropertys[at]?.value : undefined;
      return [{ name: AttConst.getAttTipsName(type.value), now: value, next, write: String }];
    });
    const raisesSpecial = to && to.specialProperty > from.specialProperty;
    if (raisesSpecial) {
      const name = LanguageUtil.getLanguage(TEXT_SPECIAL);
      // The special property is stored in hundredths of a percent: 250 is written as 2.5%.
      gains.push({ name, now: from.specialProperty, next: to.specialProperty, write: (value) => `${value / 100}%` });
    }
    // Lines are only added, never removed; those not needed this time are hidden below.
    while (this.lines.length < gains.length) this.lines.push(this.addChild(new GainLine()));
    this.lines.forEach((line, at) => {
      line.visible = at < gains.length;
      // The extra line needs a tighter layout. Four lines then stand at 0, 34, 68 and 102, while
      // three without it stand at 8, 52 and 96.
      line.y = raisesSpecial ? 34 * at : 8 + 44 * at;
      if (line.visible) line.show(gains[at]);
    });
  }
}
