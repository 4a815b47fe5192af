/*
 * Brings the different ranking answers into one shape, Place, and fills the shared ranking parts
 * of a screen with it. The placeOf functions translate the messages, so Board itself only tells
 * places apart by an optional hero or banner. Its show method fills the podium, the list and the
 * player's own row, and the heads of the latter two go through showHead, which settles picture,
 * level and tap.
 */
import { ConfigManager, Hero, LangManager, MySoundManager, Utils } from '../../core';
import { Event } from '../../engine';
import type { BillBoardGroup, BillboardHeroNet, RoleBase } from '../../net';
import { type RapidScrollView, rapidList } from '../../ui';
import { flagOf } from '../guild/flagOf';

/** One in a ranking. */
export interface Place {
  rank: number;
  role: RoleBase;
  name: string;
  note: string;
  value: number;
  /** Of a ranking of heroes. */
  hero?: BillboardHeroNet;
  /** The picture of a guild, which has no face. */
  banner?: string;
}

/** None for who is not in the ranking. */
export function placeOf({ group }: BillBoardGroup): Place | null {
  // Only the first entry of a group counts.
  const [entry] = group;
  if (!entry) return null;
  const { rank, roleBase: role, arg: value, name, svrName } = entry;
  // A name in the entry itself goes before the name of the role; an empty one falls back to it.
  return { rank, role, value, name: name || role.name, note: whereFrom(role, svrName) };
}

/** Its head is the number of its banner. */
export function placeOfGuild(group: BillBoardGroup): Place | null {
  const place = placeOf(group);
  if (!place) return null;
  const { head, lv } = place.role;
  const server = group.group[0].svrName || place.role.svrName;
  const note = [LangManager.getLangArg('{1}级', [lv]), server].filter(Boolean).join(' · ');
  return { ...place, note, banner: flagOf(head) };
}

export function placeOfHero(hero: BillboardHeroNet): Place {
  const { rank, roleBase: role, srvName, zhandouli: value } = hero;
  return { rank, role, name: role.name, note: whereFrom(role, srvName), value, hero };
}

/**
 * Empty parts are dropped together with their separator, so a player without a guild gets the
 * server's name alone.
 */
const whereFrom = ({ svrName, unionName }: RoleBase, server: string) =>
  [server || svrName, unionName].filter(Boolean).join(' · ');

/** His rank, in words. */
export function epochOf({ epoch }: RoleBase): string {
  // Epochs count from 1 and the list from 0: epoch 4 reads entry 3. An epoch outside the list
  // gives an empty text.
  const rank = ConfigManager.epochList[epoch - 1];
  return rank ? `${LangManager.getLang(rank[3].grade)} ${LangManager.getLang(rank[2].position)}` : '';
}

type Parts = Pick<
  ScenePaths['billboard/BillboardMainPanel'],
  'podium' | 'panelRanks' | 'medalOwn' | 'headOwn' | 'txtNameOwn' | 'txtNoteOwn' | 'txtValueOwn'
>;

/** Fills the ranking in a screen. */
export class Board {
  private readonly list: RapidScrollView<Place>;

  constructor(
    private readonly ui: Parts,
    /** What a tap on a head does, in place of opening the player's card; null leaves it at that. */
    private readonly tapOf: (place: Place) => (() => void) | null | undefined = () => undefined,
    private readonly write: (value: number) => string = Utils.formatNumber,
  ) {
    this.list = rapidList(
      ui.panelRanks,
      { spacingY: 8 },
      {
        ItemHead: ({ medal, head }, place: Place) => {
          medal.setRank(place.rank);
          this.showHead(head, place);
        },
        ItemText: ({ txtName, txtNote }, { name, note }) => {
          txtName.text = name;
          txtNote.text = note;
        },
        ItemButton: ({ txtValue }, { value }) => void (txtValue.text = this.write(value)),
      },
    );
  }

  show(places: Place[], own: Place | null, vacant = '未上榜'): void {
    const { podium, medalOwn, headOwn, txtNameOwn, txtNoteOwn, txtValueOwn } = this.ui;
    // Taken by position, not by rank, so the places must come in with the best first.
    podium.show(
      places.slice(0, 3).map(({ name, value, role, banner }) => {
        return { name, note: this.write(value), ...(banner ? { banner } : { body: role.body }) };
      }),
    );
    this.list.updateView(places, 'top');
    // A player without a place still gets a row, with his own name and rank 0.
    const { rank, name, note, value } = own ?? { rank: 0, name: Hero.roleBase.name, note: '', value: 0 };
    medalOwn.setRank(rank);
    if (rank === 0) medalOwn.txtRank.text = vacant;
    this.showHead(headOwn, own ?? { role: Hero.roleBase as RoleBase });
    txtNameOwn.text = name;
    txtNoteOwn.text = note;
    txtValueOwn.text = value > 0 ? this.write(value) : '';
  }

  private showHead(head: Parts['headOwn'], place: Pick<Place, 'role' | 'hero' | 'banner'>): void {
    // Must come first, since a banner or a hero then replaces the picture and level of the player.
    head.showPlayer(place.role);
    if (place.banner) {
      head.setHead1byUrl(place.banner);
      head.setTopLeftLv1(0);
    }
    if (place.hero) {
      head.setHead(place.hero.head);
      head.setTopLeftLv1(place.hero.lv);
    }
    // For an unranked player the place holds nothing but his role, so tapOf may rely only on role,
    // hero and banner.
    const tap = this.tapOf(place as Place);
    if (tap === undefined) return;
    // The player's own head is filled again with each show; without this, old handlers would pile
    // up and fire together.
    head.offAll(Event.CLICK);
    if (tap)
      head.on(Event.CLICK, this, () => {
        MySoundManager.playOnClickSound();
        tap();
      });
  }
}
