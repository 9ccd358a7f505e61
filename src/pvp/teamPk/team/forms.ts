// The dialogs that set a team's name, its conditions, or both.
import { StringRegFilterUtil } from '#core/filter/StringRegFilterUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import type { TextInput } from '#engine/text/TextInput';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Message } from '#ui/message/Message';
import { addInput } from '#ui/text/addInput';
import type { CheckBox } from '#ui/widget/CheckBox';
import { ExtendBtnData } from '#ui/widget/ExtendBtnData';
import { ExtendBtnGroup } from '#ui/widget/ExtendBtnGroup';
import { ExtendBtnType } from '#ui/widget/ExtendBtnType';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { teamPKServer } from '../TeamPKController';
import { teamPK } from '../TeamPKManager';
import { TEXT_BAD_NAME, TEXT_NO_TEAM } from '../texts';

const TEXT_PROMPT = 33265;
/**
 * Not the same text as the `TEXT_ANY` in `texts.ts`, which has another id.
 */
const TEXT_ANY = 33276;
const TEXT_FORBIDDEN_WORD = 33277;
const TEXT_RENAMED = 33228;
const TEXT_CONDITIONS_SET = 33229;
/**
 * The input enforces this limit, so `confirm` doesn't look at the length.
 */
const NAME_LENGTH = 6;

/**
 * The name, the level, the power and the check of applicants as 0 or 1. Taken from the signature
 * of the create command, so a change there shows up here as a type error.
 */
type Settings = Parameters<ReturnType<typeof teamPKServer>['sendCreateTeamCmd']>;

/**
 * The value 0 is falsy, so its button gets the text for "any" while its data stays 0; 20 is shown
 * as "20". The selector goes in at index 0, beneath whatever else the group holds.
 */
function addSelector(place: Group, values: readonly number[]): ExtendBtnGroup {
  const selector = place.addChildAt(new ExtendBtnGroup(0, ExtendBtnType.DOWN, 997, 365, 50, 24), 0);
  selector.setBtnList(
    values.map((value) => new ExtendBtnData(`${value || LanguageUtil.getLanguage(TEXT_ANY)}`, value)),
  );
  return selector;
}

/** The texts for the results of `checkName`. */
const REFUSALS = [0, TEXT_BAD_NAME, TEXT_FORBIDDEN_WORD];

/**
 * The base of the dialogs that set a team's name or its conditions. Values for which a dialog's skin has no field stay
 * as they are.
 */
abstract class TeamForm extends PopPanel {
  gGroupInput?: Group;
  gGroupLevel?: Group;
  gGroupFight?: Group;
  gCheckVerify?: CheckBox;
  gBtnCancel: SimpleButton;
  gBtnOk: SimpleButton;
  /**
   * Stays undefined if the skin has no group for it, which `confirm` takes to mean that the name
   * isn't to be changed.
   */
  readonly gTxtTeamName?: TextInput;
  /**
   * The level comes first and the power second. `confirm` reads them in this order.
   */
  private readonly selectors: readonly ExtendBtnGroup[] = [];

  constructor(
    skinName: string,
    titleId: number,
    private readonly doneText = 0,
  ) {
    super(skinName, Frame.DIALOG_NO_STRIP);
    this.setSubImgTitle(titleId);
    const prompt = LanguageUtil.getLanguage(TEXT_PROMPT);
    if (this.gGroupInput) this.gTxtTeamName = addInput(this.gGroupInput, { prompt, maxChars: NAME_LENGTH });
    if (this.gGroupLevel && this.gGroupFight) {
      const { levels, fights } = teamPK().rules;
      this.selectors = [addSelector(this.gGroupLevel, levels), addSelector(this.gGroupFight, fights)];
    }
    for (const selector of this.selectors) {
      selector.addEventListener(ExtendBtnGroup.EXTEND_STATE_CHANGE, () => {
        // Opening one list closes the other. A list that closes does nothing here, so the closing
        // that this line causes goes no further.
        if (selector.extend) for (const other of this.selectors) other.extend = other === selector;
      });
    }
    this.onTap(this.gBtnCancel, () => this.close());
    this.onTap(this.gBtnOk, this.confirm);
  }

  /**
   * Resets the fields to defaults, not to the team's present settings: an empty name, the check of
   * applicants switched on and the first value in each list.
   */
  override active(): void {
    super.active();
    if (this.gTxtTeamName) this.gTxtTeamName.text = '';
    if (this.gCheckVerify) this.gCheckVerify.selected = true;
    for (const selector of this.selectors) {
      selector.extend = false;
      selector.setIndex(0);
    }
  }

  /**
   * Changes the existing team, with all four settings in one command. The team is looked up at the
   * time of sending, because it may have gone while the dialog was open.
   */
  protected send(...settings: Settings): void {
    if (!teamPK().myTeamInfo) Message.say(TEXT_NO_TEAM);
    else this.closeAfter(teamPKServer().sendUpdateConditionCmd(...settings), () => Message.say(this.doneText));
  }

  private confirm(): void {
    const name = this.gTxtTeamName?.text;
    // An empty name asks for input. Otherwise the result of `checkName` picks the text: 0 lets the
    // name pass and 2 reports a forbidden word. Without a name field, `name` is undefined and
    // nothing is refused.
    const refusal = name === '' ? TEXT_PROMPT : name && REFUSALS[StringRegFilterUtil.checkName(name)];
    if (refusal) {
      Message.say(refusal);
      return;
    }
    const { teamName = '', needLv = 0, needFight = 0, needVerify = 0 } = teamPK().myTeamInfo ?? {};
    // Without selectors the mapped list is empty, so the team's own values apply. A chosen 0
    // remains 0, because these defaults replace only undefined.
    const [level = needLv, fight = needFight] = this.selectors.map(({ page }) => page);
    // `??` keeps the false of an unticked box, so it is sent as 0. Only a dialog without the box
    // falls back to the team's value.
    this.send(name ?? teamName, level, fight, Number(this.gCheckVerify?.selected ?? needVerify));
  }
}

export class TeamPKCreateTeamPanel extends TeamForm {
  constructor() {
    super('skins.teamPKCreateTeamPanel', 293);
  }

  /**
   * Founding a team needs none to exist, so the check of the base class is left out.
   */
  protected override send(...settings: Settings): void {
    teamPKServer().sendCreateTeamCmd(...settings);
  }
}

export class TeamPKTeamRenamePanel extends TeamForm {
  constructor() {
    super('skins.teamPKTeamRenamePanel', 294, TEXT_RENAMED);
  }
}

export class TeamPKTeamConditionPanel extends TeamForm {
  constructor() {
    super('skins.teamPKTeamConditionPanel', 295, TEXT_CONDITIONS_SET);
  }
}
