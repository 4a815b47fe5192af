/*
 * Shows what players say of a hero and lets the player comment, like the hero or like a comment.
 * `onShow` picks the hero by `openType`, clears what the last one left and asks the comment
 * service; `reqLastServerOK` turns the reply into the list. Writing and liking go through
 * `tellService`, whose callback says whether it was accepted. A new comment or a liked one loads
 * the list again, while a like for the hero is counted on the spot.
 */
import { Global, Hero, LangManager, Utils } from '../../../core';
import { Event, Handler, registerNode, view } from '../../../engine';
import { type HeroStatic, Msg } from '../../../net';
import { PlatformManager } from '../../../platform';
import { CenterBroadcast, type DataHero, GridLogic, GridType, Panel, Widget } from '../../../ui';
import { features } from '../../features';
import { HeroData } from '../HeroData';
import { HeroShareTipPanel } from '../share/HeroShareTipPanel';
import { askComments, type Comment, forget, type Reply, tellService } from './commentService';

const WRITTEN = '此武将您已评论';
const LIKED = '此武将您已经赞过';
const COMMENT_LIKED = '该评论您已赞过';
/**
 * Kinds of message for `tellService`; it is told by the number what the fields are about.
 */
const [COMMENT, LIKE_COMMENT, LIKE_HERO] = [1, 2, 3] as const;

/** What one player says. */
export class HeroCommentItem extends view('heroSystem/comment/HeroCommentItem', Widget) {
  private data!: Comment;
  private isLiked = false;

  constructor() {
    super();
    this.btnGood.on(Event.CLICK, this, this.onGood);
  }

  /** `type` is 1 when the player likes it already. */
  setData(data: Comment, type: number): void {
    this.data = data;
    // Rows are filled anew for other comments, so this is set on each call and not just when true.
    this.isLiked = type === 1;
    if (Global.isTessaly()) this.imgBg.skin = 'res/image/com/mail/frame_tiaoxingdiban.png';
    this.txtName.text = data.role_name;
    this.txtContent.text = data.content;
    this.txtContent.color = HeroCommentPanel.instance.txtColor;
    this.txtLike.text = data.content_like;
  }

  onGood(): void {
    // A liked comment is answered here without asking the service.
    if (this.isLiked) CenterBroadcast.show(COMMENT_LIKED);
    else HeroCommentPanel.instance.giveDiscussLike(this.data.id);
  }
}

// Makes the list build its rows from this class; the path must match the scene.
registerNode('heroSystem/comment/HeroCommentItem', HeroCommentItem);

/** What players say of a hero. All forms of one general share their comments. */
export class HeroCommentPanel extends Panel {
  static readonly instance = new HeroCommentPanel();
  uiClass = view('heroSystem/comment/HerocommentPanel');

  /** Whose hero it is: 0 that of the hero screen, 1 of the handbook, 2 of the card that somebody has shared. */
  openType = 0;
  readonly txtColor = '#8a4e26';
  /**
   * The hero found by the last `onShow`; requests take his `fatherID`, which the forms of one
   * general share.
   */
  private hero!: DataHero;
  private curPlayerIsLike = false;
  private heroLikeCnt = 0;
  /**
   * Ids as strings, whatever form the service sends, so that `onRender` can compare them.
   */
  private likedContentArr: readonly string[] = [];

  override onFirst(): void {
    this.setDialog();
    const { txtInput, btnSend, btnGood, grid, listComments } = this.ui;
    txtInput.prompt = '请输入评论内容';
    Utils.initTextInput(txtInput);
    btnSend.on(Event.CLICK, this, this.onSend);
    btnGood.on(Event.CLICK, this, this.onGood);
    grid.setType(GridType.HERO2);
    Utils.initList(listComments);
    listComments.renderHandler = new Handler(this, this.onRender);
  }

  override onShow(): void {
    const [hero, staticData] = this.findHero();
    if (!hero) {
      this.close();
      return;
    }
    const { grid, txtName, weightLv, listComments } = this.ui;
    this.hero = hero;
    // Both are reset before the empty reply below is drawn: a reply without comments leaves the
    // count alone, so the last hero's likes would remain.
    this.curPlayerIsLike = false;
    this.heroLikeCnt = 0;
    // What was said of the last one goes, whether or not the service answers.
    this.reqLastServerOK({});
    listComments.scrollTo(0);
    forget();
    this.sendRequestData();
    grid.setData(hero);
    txtName.text = staticData?.name ?? hero.name;
    const weight = staticData?.weightLv ?? 0;
    Utils.loadImage(weightLv, weight ? HeroData.GetHeroWeightImgPath(weight) : HeroData.GetHeroWeightImgPath2(hero.star));
    // Set after the name, whose width decides where the picture stands: 10 beyond its right end.
    weightLv.x = txtName.x + txtName.width + 10;
  }

  /**
   * The static record may be missing; `onShow` then falls back on the hero's own name and a
   * picture by his stars.
   */
  private findHero(): [hero: DataHero | null, staticData: HeroStatic | undefined] {
    const { HeroBookPanel: book } = features;
    if (this.openType === 0) return [HeroData.curData, HeroData.curStaticData?.staticData];
    if (this.openType === 1) return [book?.curData ?? null, book?.curStaticData?.staticData];
    const { heroSimple, heroStatic, heroDynamic } = HeroShareTipPanel.instance;
    // A shared hero isn't in the player's bag, so a grid record is made from the simple one and
    // given the level from the dynamic one.
    const hero = GridLogic.create(heroSimple) as DataHero;
    hero.lv = heroDynamic.lv;
    return [hero, heroStatic];
  }

  sendRequestData(): void {
    askComments(this.hero.fatherID, reply => this.reqLastServerOK(reply));
  }

  reqLastServerOK({ hero_like_status, content_id, ...others }: Reply): void {
    // Sets the mark but doesn't take it back, so a reply that lacks the status can't undo a like
    // just given.
    if (Number(hero_like_status) === 1) this.curPlayerIsLike = true;
    this.likedContentArr = Array.isArray(content_id) ? content_id.map(String) : [];
    // The comments lie beside the two named fields in the same object, so what is left after
    // taking those out is the list; blank values are dropped.
    const comments = (Object.values(others).filter(Boolean) as Comment[]).sort(this.sortList);
    // Only comments tell how many like the hero.
    if (comments.length > 0) this.heroLikeCnt = Number(comments[0].hero_like);
    const { txtLike, txtCount, listComments } = this.ui;
    txtLike.text = this.heroLikeCnt;
    txtCount.text = LangManager.getLang('评论数：') + comments.length;
    listComments.array = comments;
  }

  sortList(a: Comment, b: Comment): number {
    // Most likes first, and among equals the smaller id: with 5 likes each, comment 9 stands
    // before comment 12. The values are made numbers, as strings would put "10" below "9".
    return Number(b.content_like) - Number(a.content_like) || Number(a.id) - Number(b.id);
  }

  onRender(row: HeroCommentItem, index: number): void {
    const comment: Comment = this.ui.listComments.array[index];
    // True becomes 1, the form in which `setData` expects it.
    row.setData(comment, Number(this.likedContentArr.includes(String(comment.id))));
  }

  onSend(): void {
    const { text } = this.ui.txtInput;
    if (!text) {
      CenterBroadcast.show('评论内容不能为空');
      return;
    }
    Msg.CG_CHAT_REPORT(text);
    // By the time the text is checked the player may be looking at another hero.
    const { fatherID } = this.hero;
    if (PlatformManager.checkMinGamePlatform()) PlatformManager.checkComment(text, checked => this.send(checked, fatherID));
    else this.send(text, fatherID);
  }

  /**
   * `onSend` passes the hero it remembered; the default is the one shown at the time of the call.
   */
  send(content: string, hero_id = this.hero.fatherID): void {
    const { name: role_name, lv: level, head: head_id } = Hero.roleBase;
    const comment = { role_name, level, head_id, content, hero_id, ESB: Global.GLOBAL_PF };
    tellService(COMMENT, comment, isDone => this.reqAllServerOK(isDone));
  }

  reqAllServerOK(isDone: boolean): void {
    // A refusal keeps the typed text; after success the input is cleared and the list loaded
    // again, so the new comment appears.
    if (!isDone) CenterBroadcast.show(WRITTEN);
    else {
      this.ui.txtInput.text = '';
      this.sendRequestData();
    }
  }

  onGood(): void {
    if (this.curPlayerIsLike) {
      CenterBroadcast.show(LIKED);
      return;
    }
    const like = { hero_id: this.hero.fatherID, content_like: 1 };
    // The game server hears of the like just when `tellService` returns true, without waiting for
    // the callback.
    if (tellService(LIKE_HERO, like, isDone => this.reqLikeOK(isDone))) Msg.CG_HERO_LIKE();
  }

  reqLikeOK(isDone: boolean): void {
    if (!isDone) CenterBroadcast.show(LIKED);
    else {
      this.curPlayerIsLike = true;
      // Counted here instead of asking again, since a reply without comments would not carry the
      // number.
      this.ui.txtLike.text = ++this.heroLikeCnt;
    }
  }

  giveDiscussLike(content_id: number | string): void {
    const like = { content_id, hero_id: this.hero.fatherID, content_like: 1 };
    if (tellService(LIKE_COMMENT, like, isDone => this.reqDisLikeOK(isDone))) Msg.CG_HERO_LIKE();
  }

  reqDisLikeOK(isDone: boolean): void {
    // The new list brings the raised count, the new order and the id among the liked ones, so the
    // row needs no change of its own.
    if (isDone) this.sendRequestData();
    else CenterBroadcast.show(COMMENT_LIKED);
  }
}

declare global {
  interface Features {
    HeroCommentPanel: HeroCommentPanel;
  }
  interface SceneClasses {
    'heroSystem/comment/HeroCommentItem': HeroCommentItem;
  }
}

// The hero screen opens the panel through this entry and sets `openType` on it beforehand.
features.HeroCommentPanel = HeroCommentPanel.instance;
