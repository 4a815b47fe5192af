/*
 * Passes the server's answers about equipment souls on to the forging dialog and the level
 * preview. When the equipment is told anew, the forging dialog gets the list that HeroGear holds.
 */
import { handle, listen } from '../../../net';
import { HeroGear } from '../../hero/gear/HeroGear';
import { EquipSoulPanel } from './EquipSoulPanel';
import { EquipSoulPreviewPanel } from './EquipSoulPreviewPanel';

const panel = EquipSoulPanel.instance;

handle('HeroHandler', {
  GC_HERO_EQUIP_ZHUHUN_QUERY: (soul, base) => panel.GC_HERO_EQUIP_ZHUHUN_QUERY(soul, base),
  GC_HERO_EQUIP_ZHUHUN_UP: (...level) => panel.GC_HERO_EQUIP_ZHUHUN_UP(...level),
  GC_HERO_EQUIP_ZHUHUN_PREVIEW: levels => EquipSoulPreviewPanel.instance.GC_HERO_EQUIP_ZHUHUN_PREVIEW(levels),
});

listen('HeroHandler', {
  GC_HERO_EQUIP_QUERY: () => panel.GC_HERO_EQUIP_QUERY(HeroGear.equipList),
});
