/*
 * Draws one team of a list, with its number, its power or a note, its heads and an optional
 * button. The row gets everything from its `TeamLine`, including the callbacks, so the list's
 * owner decides what a tap does.
 */
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { ArrayUtls } from '#core/util/ArrayUtls';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';
import type { TeamHero } from './ownTeams';
import { type Cover, type TeamHeads, TeamHeroHead } from './TeamHeroHead';

export const TEXT_TEAM = 7624000;
const TEXT_POWER = 7624001;

export interface TeamLine {
  /** The team's number, from 0. */
  readonly index: number;
  /** The heroes by place. */
  readonly heroes: readonly (TeamHero | null | undefined)[];
  /**
   * With a cover, the row shows `note` in place of the power, even if the heroes are known.
   */
  readonly cover?: Cover;
  /** The text that a team without heroes has instead of its power. */
  readonly note?: string;
  readonly isMarked?: boolean;
  readonly button?: { readonly textId: number; readonly act: () => void };
  readonly onHeads?: () => void;
}

/** A team as a row of a list, 564 × 162. */
export class TeamRow extends BaseItemRenderer<TeamLine> {
  gImgMarked: Image;
  gTeamIcon: Image;
  gTxtTeam: Label;
  gTxtFight: Label;
  gHeads: TeamHeads;
  gBtnAct: SimpleButton;

  constructor(Head = TeamHeroHead) {
    super('skins.teamRow');
    // `TeamHeads` makes its heads at the first `show`, so the class must be set before a line is
    // drawn.
    this.gHeads.Head = Head;
    // The line is looked up at the tap, so a row with new data runs the new callback.
    this.onTap(this.gBtnAct, () => this.data.button?.act());
    this.onTap(this.gHeads, () => this.data.onHeads?.());
  }

  protected override drawRow(line: TeamLine): void {
    const { index, heroes, cover, button, note = '', isMarked = false } = line;
    // An empty place or an unknown power counts as 0: 500, null and 300 give 800.
    const fight = cover ? 0 : ArrayUtls.sum(heroes, (hero) => hero?.fight ?? 0);
    this.gImgMarked.visible = isMarked;
    this.gTeamIcon.source = `warMap_json.warMap_teamIcon_${index + 1}_png`;
    this.gTxtTeam.text = LanguageUtil.getLanguage(TEXT_TEAM, index + 1);
    this.gTxtFight.text = fight ? LanguageUtil.getLanguage(TEXT_POWER, fight) : note;
    this.gHeads.show(heroes, cover);
    this.gBtnAct.visible = !!button;
    if (button) this.gBtnAct.textId = button.textId;
  }
}
