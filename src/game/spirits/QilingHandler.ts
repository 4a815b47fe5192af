/*
 * Passes the server's messages about gear and spirits to the panels they concern. Gear messages go
 * on only if they are for the hero on the main hero panel, and without the arguments that the
 * panel has no use for. The others go on unfiltered, and the panel of the piece compares the
 * hero's index itself.
 */
import { handle, listen } from '../../net';
import { HeroMainPanel } from '../hero/HeroMainPanel';
import { QiLingPanel } from './QiLingPanel';
import { QiLingSelectPanel } from './QiLingSelectPanel';
import { ZhuLingPanel } from './ZhuLingPanel';

const panel = QiLingPanel.instance;

/** The player may have gone on to another hero before the answer came. */
const isShown = (heroIndex: number) => heroIndex === HeroMainPanel.instance.herIndex;

listen('HeroHandler', {
  GC_HERO_EQUIP_QUERY: (id, index, equips, _fuwens, _grid, _levels, spirits) =>
    void (isShown(index) && panel.GC_HERO_EQUIP_QUERY(id, index, equips, spirits)),
  GC_HERO_EQUIP_PUTON: (id, index, equip, _level, spirits) =>
    void (isShown(index) && panel.GC_HERO_EQUIP_PUTON(id, index, equip, spirits)),
  GC_HERO_EQUIP_PUTOFF: (id, index, slot) => void (isShown(index) && panel.GC_HERO_EQUIP_PUTOFF(id, index, slot)),
});

handle('HeroHandler', {
  GC_QILING_PUT(...change): void {
    // The slot is updated first, so the panel beneath is already right when the dialog closes.
    panel.GC_QILING_PUT(...change);
    QiLingSelectPanel.instance.GC_QILING_PUT();
  },
  GC_QILING_UP_QUERY: (...terms) => ZhuLingPanel.instance.GC_QILING_UP_QUERY(...terms),
  GC_QILING_UP_DO(...change): void {
    // The stored slot gets the raised spirit before the panel for raising hears of it.
    panel.GC_QILING_UP_DO(...change);
    ZhuLingPanel.instance.GC_QILING_UP_DO(...change);
  },
  GC_ZHIZUN_UP_QUERY: (...answer) => panel.GC_ZHIZUN_UP_QUERY(...answer),
  GC_ZHIZUN_UP_DO: (...change) => panel.GC_ZHIZUN_UP_DO(...change),
});
