/*
 * Shows the guild's requests for help in the relic and leads the player to the dialog that answers
 * the one he taps. A pushed list is kept, and drawn at once if the panel is on stage; showing the
 * panel draws the kept list and asks for a new one. A tap hands cell and uuid to the statue or the
 * hero dialog before the query for its contents is sent. Once a reward is reported, the list is
 * asked for again.
 */
import { LangManager } from '../../../../core';
import { Event, view } from '../../../../engine';
import { Msg, type TerrHelpInfo } from '../../../../net';
import { Panel, type RapidScrollView, rapidList, writeOnline } from '../../../../ui';
import { features } from '../../../features';
import { FamilyMjMonsterInfo } from '../guards/FamilyMjMonsterInfo';
import { anybody, showWanted } from '../heroes/wanted';
import { FamilyMjHeroAssistDialog } from './FamilyMjHeroAssistDialog';

const STATUE = 1;
const HERO = 2;
const FROM_LIST = 2;

/** Whom a request is about, and in which slot he is to stand. Other players have written it. */
function wantedOf({ grid }: TerrHelpInfo) {
  const wanted = { id: 0, icon: 0, father: 0, camp: 0, lv: 0, type: 0, star: 0, index: 0 };
  try {
    // The text "null" is valid JSON, hence the empty object. Only the fields named above are taken
    // over, and as numbers: "5" becomes 5, while a missing or unreadable value becomes 0. Broken
    // JSON leaves all of them at 0.
    const told = JSON.parse(grid) ?? {};
    for (const field of Object.keys(wanted) as (keyof typeof wanted)[]) wanted[field] = Number(told[field]) || 0;
  } catch {
    // Nobody in particular.
  }
  // A request may name only the father: icon 0 and father 12 give icon 12.
  return { ...wanted, icon: wanted.icon || wanted.father };
}

/** Who of the guild needs help in the relic. */
export class FamilyMjAssistPanel extends Panel {
  static readonly instance = new FamilyMjAssistPanel();
  uiClass = view('familyMj/FamilyMjAssistPanel');

  private list: readonly TerrHelpInfo[] = [];
  private rows!: RapidScrollView<TerrHelpInfo>;

  GC_UNION_TERR_RELIC_HELP_LIST(list: readonly TerrHelpInfo[]): void {
    this.list = list;
    // rows exists only once onFirst has run, so a list that comes earlier is just kept for onShow.
    if (this.inStage()) this.rows.updateView([...list], 'top');
  }

  /** Somebody has been helped. */
  GC_UNION_TERR_RELIC_REWARD_TIPS(): void {
    if (this.inStage()) Msg.CG_UNION_TERR_RELIC_HELP_LIST();
  }

  override onFirst(): void {
    this.setDialog();
    this.rows = rapidList(
      this.ui.panelHelps,
      { spacingY: 8 },
      {
        ItemBg: ({ imgFrame }, request: TerrHelpInfo) => {
          imgFrame.skin = `res/image/com/familyMj/gh_frame_kuang0${request.type === STATUE ? 1 : 2}.png`;
          imgFrame.on(Event.CLICK, this, this.answer, [request]);
        },
        ItemHead: ({ head }, { roleBase }) => head.showPlayer(roleBase),
        ItemText: ({ txtName, txtWish, txtTime, imgKind }, { type, time, roleBase }) => {
          txtName.text = roleBase.name;
          txtWish.text = LangManager.getLang(type === STATUE ? '挑战雕像求助' : '英雄收集求助');
          writeOnline(txtTime, time <= 0, time);
          imgKind.skin = `res/image/com/familyMj/gh_icon_${type === STATUE ? 'tiaozhan' : 'yingxiong'}.png`;
        },
        ItemCell: ({ wanted }, request) => {
          const hero = wantedOf(request);
          // A level makes sense for the statue's fighter only; a wanted hero gets 0 whatever the
          // sender wrote.
          showWanted(wanted, request.type === STATUE ? hero : { ...hero, lv: 0 });
          if (hero.icon <= 0) wanted.setIcon(anybody(5));
        },
        ItemButton: ({ btnHelp }, request) => void btnHelp.on(Event.CLICK, this, this.answer, [request]),
      },
    );
  }

  override onShow(): void {
    // The kept list fills the panel until the answer to the query below replaces it.
    this.rows.updateView([...this.list], 'top');
    Msg.CG_UNION_TERR_RELIC_HELP_LIST();
  }

  private answer(request: TerrHelpInfo): void {
    const { type, uuid: uuID, gridId: gridID, roleBase } = request;
    if (type === STATUE) {
      FamilyMjMonsterInfo.instance.gridID = gridID;
      FamilyMjMonsterInfo.instance.uuID = uuID;
      FamilyMjMonsterInfo.instance.type = FROM_LIST;
      FamilyMjMonsterInfo.instance.request(() => Msg.CG_UNION_TERR_RELIC_HELP_QUERY(roleBase.uuid, gridID));
    } else if (type === HERO) {
      FamilyMjHeroAssistDialog.instance.gridID = gridID;
      FamilyMjHeroAssistDialog.instance.uuID = uuID;
      FamilyMjHeroAssistDialog.instance.request(() =>
        Msg.CG_UNION_TERR_RELIC_HELP_SJ_QUERY(uuID, gridID, wantedOf(request).index),
      );
    }
  }
}

declare global {
  interface Features {
    FamilyMjAssistPanel: FamilyMjAssistPanel;
  }
}

features.FamilyMjAssistPanel = FamilyMjAssistPanel.instance;
