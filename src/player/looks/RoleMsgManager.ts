/*
 * Holds what the client knows about the player's looks: a wardrobe for each kind, the marks of new
 * portraits and two settings. LooksController feeds the wardrobes from server messages, and they
 * build their looks from the rows in `tables`. Most of the methods only pass a question on to one
 * wardrobe, so that callers needn't know how it is built. The wardrobes and the marks send the
 * events themselves.
 */
import { EventName } from '#core/bus/EventName';
import { Manager } from '#core/state/Manager';
import { HeadFrameVo, LookVo, TalkFrameVo, TitleVo } from './LookVo';
import { LOOK_KINDS, type LookKind } from './messages';
import { type LookRows, NewMarks, Wardrobe } from './Wardrobe';

/** The id of the standard look, which every player has. It is the same for each kind. */
export const PLAIN_LOOK = 1;

/** The player's looks, and two settings that are saved on the server. */
export class RoleMsgManager extends Manager {
  static readonly UPDATE_CHANG_HEAD_RED_TIPS = EventName.UPDATE_CHANG_HEAD_RED_TIPS;

  /**
   * Filled from outside, one entry for each kind, as the tables are loaded. The wardrobes get a
   * function and not the rows, since this is still empty when they are created. A wardrobe keeps
   * the list it builds on first use, so its table has to be here before that; otherwise the list
   * stays empty until it is built again.
   */
  readonly tables = this.kept<Partial<Record<LookKind, LookRows>>>({});
  readonly headFrame = new Wardrobe(
    HeadFrameVo,
    () => this.tables.headFrame ?? {},
    EventName.UPDATE_HEAD_FRAME,
    EventName.CHANG_HEAD_FRAME_SUCCESS,
  );
  readonly talkFrame = new Wardrobe(
    TalkFrameVo,
    () => this.tables.talkFrame ?? {},
    EventName.UPDATE_TALK_FRAME,
    EventName.CHANG_TALK_FRAME_SUCCESS,
  );
  readonly mainCitySkin = new Wardrobe(
    LookVo,
    () => this.tables.mainCitySkin ?? {},
    EventName.UPDATE_MAIN_CITY_SKIN,
    EventName.CHANGE_MAIN_CITY_SKIN_SUCCESS,
  );
  readonly mainCityPlate = new Wardrobe(
    LookVo,
    () => this.tables.mainCityPlate ?? {},
    EventName.UPDATE_MAIN_CITY_PLATE,
    EventName.CHANGE_MAIN_CITY_PLATE_SUCCESS,
  );
  readonly title = new Wardrobe(
    TitleVo,
    () => this.tables.title ?? {},
    EventName.UPDATE_TITLE,
    EventName.CHANGE_TITLE_SUCCESS,
  );
  /** The heroes whose portraits the player hasn't seen yet. */
  readonly newPortraits = new NewMarks();
  /** 1 if the screen's border turns red for warnings on the world map. */
  isShowEffect = 1;
  /** 1 if numbers are shown in battles. */
  isShowFightDataView = 1;

  /**
   * `this[kind]` relies on the wardrobes having the same names as the keys of `LOOK_WIRE`. A new
   * kind there needs a field here.
   */
  get hasNewLooks(): boolean {
    return this.getHeadChangRedTips() || LOOK_KINDS.some((kind) => this[kind].marks.any);
  }

  getHeadChangRedTips(): boolean {
    return this.newPortraits.any;
  }

  getHeadFrameRedTips(): boolean {
    return this.headFrame.marks.any;
  }

  getTalkFrameRedTips(): boolean {
    return this.talkFrame.marks.any;
  }

  getMainCitySkinRedTips(): boolean {
    return this.mainCitySkin.marks.any;
  }

  getTitleRedTips(): boolean {
    return this.title.marks.any;
  }

  getMainCityPlateRedTips(): boolean {
    return this.mainCityPlate.marks.any;
  }

  /**
   * 0 means that no title is in use, for example before the first info message. The frames below
   * fall back to the standard look instead.
   */
  get dressTitleId(): number {
    return this.title.used?.id ?? 0;
  }

  getUseFrame(): HeadFrameVo | null {
    return this.headFrame.used;
  }

  /**
   * Also gives 1 if the id in use isn't in the table, because `used` is then null.
   */
  getUseFrameId(): number {
    return this.headFrame.used?.id ?? PLAIN_LOOK;
  }

  getUseTalkFrameId(): number {
    return this.talkFrame.used?.id ?? PLAIN_LOOK;
  }

  getTalkFrameVo(id: number): TalkFrameVo | null {
    return this.talkFrame.get(id);
  }

  getTitleVo(id: number): TitleVo | null {
    return this.title.get(id);
  }

  getDressTitle(): TitleVo | null {
    return this.title.used;
  }

  /**
   * Changes the client's state only, without a command to the server. Listeners learn of it
   * through the wardrobe's switch event.
   */
  switchToDefaultTitle(): void {
    this.title.use(PLAIN_LOOK);
  }

  getMainCitySkinVoById(id: number): LookVo | null {
    return this.mainCitySkin.get(id);
  }

  getMainCityPlateVoById(id: number): LookVo | null {
    return this.mainCityPlate.get(id);
  }

  addNewHeroId(heroId: number): void {
    this.newPortraits.add(heroId);
  }

  /**
   * Sends its events only if there was a mark, so it may be called on every leave.
   */
  clearNewHeroId(): void {
    this.newPortraits.clear();
  }

  /** Removes the player's title if it has expired. */
  updateTitleTime(): void {
    const worn = this.title.used;
    // Nothing happens without a title, with one that has no end (`expireDate` 0), or with one that
    // is still active.
    if (!worn?.expireDate || worn.isActive) return;
    // Otherwise the tab would stay marked for a title that the player no longer has.
    this.title.marks.remove(worn.id);
    this.switchToDefaultTitle();
  }
}
