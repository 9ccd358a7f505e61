/*
 * Keeps a list of running videos for each city and recycles the videos through one pool for each
 * type. A start takes a video from its pool, lists it and plays it; the callback handed to play
 * takes it off the list, gives it back and, after a duel, looks for the next fight. Several duels
 * can share a city, while a fight between armies starts only when no other video runs there.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { ModelDir } from '#core/model/ModelDir';
import { Pool } from '#core/pool/Pool';
import { single } from '#engine/base/single';
import { ZhengbaCityBattleVideoType } from '../../data/constants';
import { ZhengbaCityBattleManager } from '../ZhengbaCityBattleManager';
import { ZhengbaArmyBattleVideo } from './ZhengbaArmyBattleVideo';
import type { ZhengbaCityBattleBaseVideo as Video } from './ZhengbaCityBattleBaseVideo';
import { ZhengbaSinglePickVideo } from './ZhengbaSinglePickVideo';

const { ARMY_BATTLE, SINGLE_PICK } = ZhengbaCityBattleVideoType;

class ZhengbaCityBattleVideoCachePool {
  /**
   * Only these two types have a pool, so pop and push fail for any other videoType.
   */
  private readonly pools: Readonly<Record<number, Pool<Video>>> = {
    [ARMY_BATTLE]: new Pool<Video>(() => new ZhengbaArmyBattleVideo()),
    [SINGLE_PICK]: new Pool<Video>(() => new ZhengbaSinglePickVideo()),
  };

  static getInstance(): ZhengbaCityBattleVideoCachePool {
    return single(ZhengbaCityBattleVideoCachePool);
  }

  pop(videoType: number): Video {
    return this.pools[videoType].take();
  }

  push(video: Video): void {
    // The reset comes first so that the next user gets a video without running tweens or soldiers.
    // For a duel, it also frees the slot.
    video.reset();
    this.pools[video.videoType].giveBack(video);
  }
}

/** Decides which videos play in which city. */
export class ZhengbaCityBattleVideoManager {
  private readonly battles = ZhengbaCityBattleManager.getInstance();
  private readonly pool = ZhengbaCityBattleVideoCachePool.getInstance();
  /** The running videos of each city, in the order of their start. */
  private readonly playing = new Map<number, readonly Video[]>();

  static getInstance(): ZhengbaCityBattleVideoManager {
    return single(ZhengbaCityBattleVideoManager);
  }

  videosOf(cityId: number): readonly Video[] {
    return this.playing.get(cityId) ?? [];
  }

  /** Starts waiting duels of the city while there are free places for them. */
  playSinglePick(cityId: number): void {
    const { battles } = this;
    while (battles.checkSinglePickReport(cityId)) {
      const video = this.pool.pop(SINGLE_PICK);
      // The slot must be set before the start, since the places of the fighters depend on it.
      video.index = battles.getAndSetSinglePickIndex(cityId);
      this.start(cityId, video, battles.getCityBattlePKDefenderFace(cityId));
    }
  }

  /**
   * Does nothing while a duel is first in the list; removeVideo calls this again after each duel.
   * If a fight between armies already runs, only the event is sent and no second video starts.
   */
  playArmyBattleVideo(cityId: number): void {
    const [first] = this.videosOf(cityId);
    if (!first) this.start(cityId, this.pool.pop(ARMY_BATTLE), this.battles.getCityBattleDefenderFace(cityId));
    else if (first.videoType === ARMY_BATTLE) GameDispatcher.send(EventName.ZHENGBA_ARMY_REPORT_CALLBACK, cityId);
  }

  removeCityAllVideo(cityId: number): void {
    // Giving a video back this way doesn't go through removeVideo, so no waiting fight is started
    // in its place.
    for (const video of this.videosOf(cityId)) this.pool.push(video);
    this.playing.delete(cityId);
  }

  refreshAllCityBattleVideoInScene(): void {
    const fighting = this.battles.getFightingCityList();
    // The keys are copied because a handler of the event may remove cities from the map during the
    // loop. Cities whose last video has ended are still among them, with an empty list.
    for (const cityId of [...this.playing.keys()]) {
      if (!fighting.includes(cityId)) GameDispatcher.send(EventName.REMOVE_ZHENGBA_CITYBATTLE_HEAD_INFO, cityId);
    }
    for (const cityId of fighting) {
      if (this.battles.checkIsValidArmyBattleReport(cityId))
        GameDispatcher.send(EventName.SHOW_ZHENGBA_CITYBATTLE_HEAD_INFO, cityId);
      else GameDispatcher.send(EventName.SEND_ZHENGBA_BATTLE_CITY_REPORT, cityId);
    }
  }

  private start(cityId: number, video: Video, defenderDir: ModelDir): void {
    // The video is added before it starts, since a video without anything to show reports its end at once.
    this.playing.set(cityId, [...this.videosOf(cityId), video]);
    video.play(cityId, defenderDir, () => this.removeVideo(cityId, video));
  }

  /**
   * Builds a new list instead of changing the old one, so a loop over a list from videosOf isn't
   * disturbed.
   */
  private removeVideo(cityId: number, video: Video): void {
    this.playing.set(
      cityId,
      this.videosOf(cityId).filter((other) => other !== video),
    );
    // Must come before the next fights are looked for, since this is what frees the duel's slot.
    this.pool.push(video);
    if (video.videoType !== SINGLE_PICK) return;
    // Another duel may have waited for a free place, and the fight between armies for the end of all duels.
    this.playArmyBattleVideo(cityId);
    this.playSinglePick(cityId);
  }
}
