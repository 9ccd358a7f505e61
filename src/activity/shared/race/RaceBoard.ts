import type { BusEvent } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { RankPlace } from '#social/chart/RankPlace';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { LumScroller } from '#ui/list/LumScroller';
import type { Label } from '#ui/text/Label';
import { CheckBox } from '#ui/widget/CheckBox';
import { pageList } from '../pageList';
import type { RaceManager, Racer } from './RaceManager';
import type { RaceEntry, RaceRow } from './RaceRow';
import type { RechargeProgressPoint } from './RechargeProgressPoint';
import type { StageBar } from './StageBar';

const TEXT_VACANT = 65528;
const TEXT_NAMELESS = 995010;
const TEXT_SHOW_NAME = 995004;
const TEXT_OWN_PLACE = 995007;
const TEXT_UNRANKED = 995006;
const LIST = { top: 146, bottom: 536 };

/** What differs between the races. */
export interface RaceKind {
  readonly manager: () => RaceManager;
  readonly Row: new () => RaceRow;
  /** The class of the boxes on the bar, if not the usual one. */
  readonly Point?: typeof RechargeProgressPoint;
  /** The events on the bus after which the board has to be redrawn. */
  readonly changes: readonly BusEvent[];
  /** Asks the server for the ranking. It runs each time the board appears. */
  readonly ask: () => void;
  readonly openStage: (id: number) => void;
  readonly openAwards: () => void;
  /**
   * The ids of texts with a score in them: for a row of the ranking, and for the player's own score. A row can also
   * build its text by a function.
   */
  readonly scoreText: number | ((score: number) => string);
  readonly ownScoreText: number;
  /** Hides or shows the player's name. Without it, nobody can hide his name. */
  readonly hideName?: (isHidden: boolean) => void;
  /** A button that leads to where the score is earned. It replaces the tick that hides the name. */
  readonly toScore?: { readonly textId: number; readonly go: () => void };
}

/**
 * The boxes, the ranking and the player's own place, 640 × 622. It fills a page below its head, in a hall as well as in
 * the operate window.
 */
export class RaceBoard extends BaseContainer {
  /** The anchors for a page in a hall, and for one in the operate window. */
  static readonly IN_HALL = { top: 276, bottom: 4 };
  static readonly IN_OPERATE = { top: 226, bottom: 4 };

  gStages: StageBar;
  gOwnPlace: RankPlace;
  gTxtOwnPlace: Label;
  gTxtOwnScore: Label;
  gCheckName: CheckBox;
  gBtnToScore: SimpleButton;
  gBtnAwards: SimpleButton;
  readonly gList: LumScroller;

  constructor(private readonly kind: RaceKind) {
    super('skins.RaceBoard');
    this.gList = this.addChild(pageList(kind.Row, LIST.top, LIST.bottom, this.height));
    this.gStages.Point = kind.Point;
    this.gStages.onStage = ({ id }) => kind.openStage(id);
    this.gCheckName.label = LanguageUtil.getLanguage(TEXT_SHOW_NAME);
    this.gCheckName.visible = !!kind.hideName;
    this.gCheckName.addEventListener(CheckBox.CHANGE, this.onNameSwitched, this);
    this.onTap(this.gBtnAwards, kind.openAwards);
    this.gBtnToScore.visible = !!kind.toScore;
    if (kind.toScore) {
      this.gBtnToScore.textId = kind.toScore.textId;
      this.onTap(this.gBtnToScore, kind.toScore.go);
    }
  }

  override active(): void {
    super.active();
    for (const change of this.kind.changes) this.listenPerFrame(change, this.refresh);
    this.update(true);
    this.kind.ask();
  }

  private refresh(): void {
    this.update(false);
  }

  private update(isFirst: boolean): void {
    const { manager, scoreText, ownScoreText } = this.kind;
    const { stages, score, ownPlace, isNameHidden } = manager();
    this.gStages.show(stages, score);
    this.gOwnPlace.place = ownPlace;
    this.gTxtOwnPlace.htmlText = LanguageUtil.getLanguage(
      TEXT_OWN_PLACE,
      ownPlace || LanguageUtil.getLanguage(TEXT_UNRANKED),
    );
    this.gTxtOwnScore.htmlText = LanguageUtil.getLanguage(ownScoreText, score);
    this.gCheckName.onlySelectShow = !isNameHidden;
    this.gList.updateData(
      manager()
        .getRank()
        .map((racer) => this.entryOf(racer, scoreText)),
      isFirst,
    );
  }

  private entryOf({ playerId, name, isNameHidden, score, place }: Racer, scoreText: RaceKind['scoreText']): RaceEntry {
    const awards = this.kind.manager().awardsOf(place);
    if (!score) return { place, awards, name: LanguageUtil.getLanguage(TEXT_VACANT), value: '' };
    return {
      place,
      awards,
      playerId,
      isNameless: isNameHidden,
      name: isNameHidden ? LanguageUtil.getLanguage(TEXT_NAMELESS) : name,
      note: typeof scoreText === 'number' ? LanguageUtil.getLanguage(scoreText, score) : scoreText(score),
      value: '',
    };
  }

  /** The tick itself changes only when the server has confirmed the choice. */
  private onNameSwitched(): void {
    const { isNameHidden } = this.kind.manager();
    this.gCheckName.onlySelectShow = !isNameHidden;
    this.kind.hideName?.(!isNameHidden);
  }
}
