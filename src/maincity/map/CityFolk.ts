/*
 * Fills the city with moving figures and lets some of them talk. `refresh` creates the figures
 * once, `update` moves them and their bubbles on, and `cull` decides which are visible. New
 * bubbles prefer visible figures, so the result of `cull` also steers the talk.
 */
import { CAMP_BUILDING_ID_ARRAY } from '#core/const/MainCityMapId';
import { MainCityManager } from '../city/MainCityManager';
import { MainCityMovieItem } from '../decor/MainCityMovieItem';
import { MainCityTalkItem, MainCityTalkItem_Const } from '../decor/MainCityTalkItem';
import { MainCityPanelManager } from '../level/MainCityPanelManager';
import { MainCitySceneController } from '../scene/MainCitySceneController';
import { MainCityLayerManager } from './MainCityLayerManager';

/** The effect of exercising soldiers. */
const CAMP_EFFECT = 3009;
/**
 * The `layer` of a row whose figure is drawn in the top group. Other values lead to the bottom
 * group.
 */
const ABOVE_BUILDINGS = 1;
const MARGIN = 200;
/** Milliseconds until the first speech bubble. */
const FIRST_TALK = 6000;
/** The distance between a bubble's tail and the speaker. */
const TAIL = 35;

/** The figures that walk through the city, and their speech bubbles. They appear only after the tutorial. */
export class CityFolk {
  private movies: readonly MainCityMovieItem[] = [];
  private readonly talkers = new Map<number, MainCityMovieItem>();
  private readonly bubbles: MainCityTalkItem[] = [];
  private hasCamp = false;
  private gCreateTalkGap = FIRST_TALK;
  private readonly layers = MainCityLayerManager.getInstance();
  private readonly scene = MainCitySceneController.getInstance();

  /** Adds the figures that the city's present level allows. */
  refresh(): void {
    const city = MainCityManager.getInstance();
    // Comes before the early return, so that a camp opened later is noticed even though the
    // figures already exist.
    this.hasCamp = CAMP_BUILDING_ID_ARRAY.some((id) => city.getMainCityMapConfigVoById(id)?.isOpened);
    if (this.movies.length || !MainCityPanelManager.getInstance().isGuideEndByLv()) return;
    this.movies = city.mainCityMovieInfoVoArr.map((row) => {
      const movie = new MainCityMovieItem(row);
      movie.create();
      // Figures start hidden and without a running effect, until `cull` shows them.
      show(movie, false);
      // `isShowChat` is more than a flag: `speakerFor` uses it as the id of the partner movie.
      if (row.isShowChat) this.talkers.set(row.id, movie);
      if (row.layer === ABOVE_BUILDINGS) this.layers.addItemToTopMovieGroup(movie);
      else this.layers.addItemToBottomGroup(movie);
      return movie;
    });
  }

  update(elapsed: number): void {
    for (const movie of this.movies) movie.updateTime(elapsed);
    if (!this.talkers.size) return;
    this.gCreateTalkGap -= elapsed;
    if (this.gCreateTalkGap < 0) {
      // Between half and one and a half times `GAP`: a random 0.25 gives 1.25 times.
      this.gCreateTalkGap = Math.floor((1.5 - Math.random()) * MainCityTalkItem_Const.GAP);
      this.beginTalk();
    }
    // Runs backwards, since `splice` moves the later bubbles down.
    for (let i = this.bubbles.length - 1; i >= 0; i--) {
      const bubble = this.bubbles[i];
      // Also places a bubble that `beginTalk` has just added.
      this.carry(bubble);
      bubble.updateGap(elapsed);
      if (bubble.showTime <= 0) end(this.bubbles.splice(i, 1)[0]);
    }
  }

  cull(): void {
    for (const movie of this.movies) {
      // Soldiers exercise only if at least one camp is open.
      const isOut = this.hasCamp || movie.movieConfigVo.effectID !== CAMP_EFFECT;
      show(movie, isOut && this.scene.isInScreen(movie.x, movie.y, MARGIN));
    }
  }

  dispose(): void {
    this.bubbles.splice(0).forEach(end);
    this.movies.forEach(end);
  }

  /** Shows a speech bubble, if possible over a visible figure. */
  private beginTalk(): void {
    const all = [...this.talkers.values()];
    const seen = all.filter((movie) => movie.visible);
    const choice = seen.length ? seen : all;
    const { id } = this.speakerFor(choice[Math.floor(Math.random() * choice.length)]).movieConfigVo;
    // A figure has one bubble at a time, and a new one is requested only if the figure has none.
    const bubble = !this.bubbles.some(({ follow }) => follow === id) && MainCityTalkItem.isCanShowTalkItem();
    if (!bubble) return;
    bubble.follow = id;
    this.bubbles.push(bubble);
    this.layers.addItemToTopMovieGroup(bubble);
  }

  private carry(bubble: MainCityTalkItem): void {
    // `follow` holds only ids from `talkers`, so the lookup succeeds.
    const speaker = this.speakerFor(this.talkers.get(bubble.follow)!);
    // Hands the bubble over when the figure's other movie takes its place.
    bubble.follow = speaker.movieConfigVo.id;
    bubble.position.set(speaker.x + TAIL, speaker.y - bubble.height + TAIL);
    bubble.visible = speaker.alpha > 0 && this.scene.isInScreen(bubble.x, bubble.y, MARGIN);
  }

  /**
   * The movie that shows the speech bubble. A figure may consist of several movies, of which only one is visible at a
   * time.
   */
  private speakerFor(movie: MainCityMovieItem): MainCityMovieItem {
    // Without a partner the faded movie itself is returned, and `carry` then hides the bubble.
    return movie.alpha > 0 ? movie : (this.talkers.get(movie.movieConfigVo.isShowChat) ?? movie);
  }
}

function show(movie: MainCityMovieItem, visible: boolean): void {
  // Keeps a running effect from being restarted by each `cull`.
  if (movie.visible === visible) return;
  movie.visible = visible;
  if (visible) movie.playEffect();
  else movie.stopEffect();
}

function end(item: MainCityMovieItem | MainCityTalkItem): void {
  item.removeFromParent();
  item.reset();
}
