/** A row of the model configuration. */
export interface ModelRow {
  res_id: number;
  zoom: number;
  dir_1: number;
  dir_2: number;
  dir_3: number;
  dir_4: number;
  dir_5: number;
  dir_6: number;
  dir_7: number;
  dir_8: number;
  /** Actions with their key frames, such as "attack,5|skill,3". */
  frame_event: string;
  cheap_x: number;
  cheap_y: number;
  volume: number;
  anchor_off_x: number;
  anchor_off_y: number;
  action: string;
  top_X: number;
  top_y: number;
  battle_off_x: number;
  res_pack_num: number;
}

/** A key frame: the frame of an action in which something happens, for example the blow hits. */
interface FrameEvent {
  readonly action: string;
  readonly frame: number;
}

/** The record of a unit model. */
export class ZhengbaModelCfgVo {
  id = 0;
  /** The folder with the model's clips. */
  resId = 0;
  zoom = 1;
  /** The number of the clip for each direction. A negative number means that the clip is mirrored. */
  dir_1 = 0;
  dir_2 = 0;
  dir_3 = 0;
  dir_4 = 0;
  dir_5 = 0;
  dir_6 = 0;
  dir_7 = 0;
  dir_8 = 0;
  frameEvent: readonly FrameEvent[] = [];
  cheapX = 0;
  cheapY = 0;
  volume = 0;
  anchorOffX = 0;
  anchorOffY = 0;
  action = '';
  topX = 0;
  topY = 0;
  battleOffX = 0;
  resPackNum = 0;
  isFrame = true;
  /** Milliseconds per frame. */
  delay = 136;
  isLoop = true;
  /** Milliseconds after which an action that doesn't loop is removed; 0 for never. */
  playTime = 0;

  setData(id: number, row: Partial<ModelRow>): void {
    this.id = id;
    this.resId = row.res_id ?? 0;
    this.zoom = row.zoom ?? 1;
    for (const dir of [1, 2, 3, 4, 5, 6, 7, 8] as const) this[`dir_${dir}`] = row[`dir_${dir}`] ?? 0;
    this.frameEvent = parseEvents(row.frame_event ?? '');
    this.cheapX = row.cheap_x ?? 0;
    this.cheapY = row.cheap_y ?? 0;
    this.volume = row.volume ?? 0;
    this.anchorOffX = row.anchor_off_x ?? 0;
    this.anchorOffY = row.anchor_off_y ?? 0;
    this.action = row.action ?? '';
    this.topX = row.top_X ?? 0;
    this.topY = row.top_y ?? 0;
    this.battleOffX = row.battle_off_x ?? 0;
    this.resPackNum = row.res_pack_num ?? 0;
  }
}

function parseEvents(text: string): FrameEvent[] {
  if (!text) return [];
  return text.split('|').map((event) => {
    const [action, frame] = event.split(',');
    return { action, frame: Number(frame) };
  });
}
