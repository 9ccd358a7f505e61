/*
 * Stands between the pets' views, `PetManager` and the server. Events from the views open windows
 * or become requests. The answers come back as messages and go into the manager, which changes its
 * records and, for most of them, sends the news to the views itself. Changes of teams and armies
 * also arrive here, because they decide which pets can have a red dot.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { oncePerFrame } from '#core/time/oncePerFrame';
import { sampleOf } from '#items/prop/propOf';
import { tellShortage } from '#items/shortage/tellShortage';
import { Message } from '#ui/message/Message';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { WarfareManager } from '#warmap/army/WarfareManager';
import { HeroManager } from '../own/HeroManager';
import {
  C_PET_QUEUE_RENAME,
  C_PET_QUEUE_SAVE,
  C_PET_UP_STAR,
  M_PET_ADD,
  M_PET_DEL,
  M_PET_LIST,
  M_PET_QUEUE_INFO,
  M_PET_QUEUE_SAVE,
  M_PET_UP_STAR,
} from './messages';
import { PetManager, type StarObstacle } from './PetManager';

const TEXT_SHORT = 14328;
const TEXT_TOP = 14355;
const TEXT_QUEUE_SAVED = 7611020;

export class PetController extends Controller {
  private readonly pets = PetManager.getInstance();

  override listNotification(): void {
    this.addEventListener(EventName.OPEN_PET_DETAIL_VIEW, ({ data: { vo, list } }) =>
      PopPanelManager.creatPanel('pet.PetDetailView')?.show(vo, list),
    );
    this.addEventListener(EventName.OPEN_PET_SHOWALL_VIEW, () =>
      PopPanelManager.creatPanel('pet.PetShowAllView', true),
    );
    // Only sends the request. The star changes when `M_PET_UP_STAR` arrives.
    this.addEventListener(EventName.SEND_PET_UP_STAR, ({ data: id }) => this.socket.request(C_PET_UP_STAR, { id }));
    this.addEventListener(EventName.PET_UP_STAR_HINDERED, ({ data }) => this.tellObstacle(data));
    this.addEventListener(EventName.SHOW_PET_EMBATTLE_QUEUE, ({ data }) =>
      PopPanelManager.creatPanel('pet.PetEmbattleView')?.showPanel(
        data.type,
        data.list,
        data.embattleId,
        data.embattleType,
        data.embattleIdList,
      ),
    );
    this.addEventListener(EventName.PET_SAVE_EMBATTLE_ADJUST, ({ data: { queueId, list } }) => {
      // Without a queue id, the places belong to no saved queue: they go to the heroes' line-up by
      // an event, and the server isn't asked.
      if (!queueId) this.dispatcherEvent(EventName.UPDATE_HERO_EMBATTLE_PET_QUEUE, list);
      else this.socket.request(C_PET_QUEUE_SAVE, { id: queueId, posList: list.map((place) => place.toCommand()) });
    });
    // `getPanel` is used here, not `creatPanel`: a chosen queue is meant for a line-up window that
    // is already there.
    this.addEventListener(EventName.PET_SELECT_SAVE_QUEUE, ({ data }) =>
      PopPanelManager.getPanel('pet.PetEmbattleView')?.takeQueue(data),
    );
    this.addEventListener(EventName.OPEN_PET_QUEUE_RENAME, ({ data }) =>
      PopPanelManager.creatPanel('pet.PetQueueRenameView')?.open(data),
    );
    // Only pets in a team have a red dot, so changes of the teams count too.
    HeroManager.getInstance().addEventListener(EventName.HERO_BATTLE_UPDATE, this.onTeamsChanged, this);
    WarfareManager.getInstance().addEventListener(EventName.MAP_EMBATTLE_UPDATE, this.onTeamsChanged, this);
  }

  override registerMsgHandler(): void {
    const { socket, pets } = this;
    socket.addMsgListener(M_PET_LIST, (message) => pets.updatePetListInfo(message));
    socket.addMsgListener(M_PET_ADD, (message) => pets.updatePetAddInfo(message));
    socket.addMsgListener(M_PET_DEL, (message) => pets.updatePetDelInfo(message));
    socket.addMsgListener(M_PET_UP_STAR, ({ pet }) => pets.updatePetStar(pet));
    socket.addMsgListener(M_PET_QUEUE_INFO, (message) => pets.updatePetQueueInfo(message));
    socket.addMsgListener(M_PET_QUEUE_SAVE, ({ id, posList }) => {
      // The places are stored before the event goes out, so that its listeners read the new ones.
      // If no queue has this id, nothing is stored, but the event and the message still follow.
      pets.getPetQueueVo(id.value)?.UpdateListBySaveMsg(posList);
      this.dispatcherEvent(EventName.PET_QUEUE_UPDATE);
      Message.say(TEXT_QUEUE_SAVED);
    });
  }

  onSendPetQueueRenameHandler(id: number, name: string): void {
    this.socket.request(C_PET_QUEUE_RENAME, { id, name });
  }

  private onTeamsChanged(): void {
    // Without pets there are no dots to count. One battle change can bring several events, and
    // `oncePerFrame` joins those of a frame into one count.
    if (this.pets.getPetVoList().length) oncePerFrame(this.updateDots, this);
  }

  private updateDots(): void {
    // Called for its side effect, so the result is dropped: it renews the set of pets in use that
    // `checkNeedRedTipsBypetId` reads. It has to run before the event, or views would ask the old
    // set.
    this.pets.hasPetStarUp();
    this.dispatcherEvent(EventName.PET_UPDATE_RED_TIPS);
  }

  private tellObstacle(obstacle: StarObstacle): void {
    // The obstacle is either the word `top` or a cost. After this return only a cost is left, so
    // `tid` can be read below.
    if (obstacle === 'top') {
      Message.say(TEXT_TOP);
      return;
    }
    tellShortage(obstacle, { text: LanguageUtil.getLanguage(TEXT_SHORT, sampleOf(obstacle.tid).name), way: 'tips' });
  }
}
