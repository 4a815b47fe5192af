/*
 * Routes server messages about advisors to the shared state in `Hall`, to the panels that show
 * them and to `Recruiting`. Messages that change the state go to `Hall` first, and the refreshing
 * or the next step of recruiting follows. The others pass straight to the panel concerned.
 * Importing the module is enough to register the handlers.
 */
import { handle, listen } from '../../net';
import { ConsultantJiBanDetailPanel } from './bonds/ConsultantJiBanDetailPanel';
import { ConsultantJiBanPanel } from './bonds/ConsultantJiBanPanel';
import { ConsultantAutoSelectPanel } from './ConsultantAutoSelectPanel';
import { ConsultantPanel } from './ConsultantPanel';
import { Hall } from './Hall';
import { ConsultantJiJiuPanel } from './learning/ConsultantJiJiuPanel';
import { ConsultantXueShiPanel } from './learning/ConsultantXueShiPanel';
import { ConsultantXueShiUpPanel } from './learning/ConsultantXueShiUpPanel';
import { Recruiting } from './Recruiting';

const hall = ConsultantPanel.instance;
const rescue = ConsultantJiJiuPanel.instance;

handle('BusinessHandler', {
  GC_BUSINESS_ADVISOR_QUERY(list, tempList, detail) {
    // A false result ends the handling here: nothing is redrawn and recruiting does not go on.
    if (!Hall.GC_BUSINESS_ADVISOR_QUERY(list, tempList, detail)) return;
    hall.refresh();
    // Only reopened when it is on the stage, so that an answer does not bring up a panel that is
    // not there.
    if (rescue.inStage()) rescue.openAnew();
    Recruiting.goOn();
  },

  GC_BUSINESS_ADVISOR_QUERY_TEMP_LIST(tempList, isStart, isEnd) {
    // The list may come in parts, marked by `isStart` and `isEnd`; recruiting goes on only when
    // `Hall` returns true.
    if (Hall.GC_BUSINESS_ADVISOR_QUERY_TEMP_LIST(tempList, isStart, isEnd)) Recruiting.goOn();
  },

  GC_BUSINESS_ADVISOR_BONDS_ACTIVE(...part) {
    Hall.GC_BUSINESS_ADVISOR_BONDS_ACTIVE(...part);
    hall.refresh();
  },
  GC_BUSINESS_ADVISOR_COVER: item => hall.GC_BUSINESS_ADVISOR_COVER(item),
  GC_BUSINESS_ADVISOR_DO_LVUP: () => hall.GC_BUSINESS_ADVISOR_DO_LVUP(),
  GC_BUSINESS_ADVISOR_AUTO_QUERY: list => ConsultantAutoSelectPanel.instance.GC_BUSINESS_ADVISOR_AUTO_QUERY(list),
  GC_BUSINESS_ADVISOR_SU_QUERY: (...state) => ConsultantXueShiPanel.instance.GC_BUSINESS_ADVISOR_SU_QUERY(...state),
  GC_BUSINESS_ADVISOR_SU_LVUP: (...levels) => ConsultantXueShiUpPanel.instance.GC_BUSINESS_ADVISOR_SU_LVUP(...levels),
  GC_BUSINESS_ADVISOR_BONDS: (...state) => ConsultantJiBanPanel.instance.GC_BUSINESS_ADVISOR_BONDS(...state),
  GC_BUSINESS_ADVISOR_BONDS_DETAIL: list => ConsultantJiBanDetailPanel.instance.GC_BUSINESS_ADVISOR_BONDS_DETAIL(list),
});

// The content of this message is not used; its arrival alone resumes recruiting.
listen('SceneHandler', { GC_ZZ_HUMAN_INFO: () => Recruiting.resume() });
