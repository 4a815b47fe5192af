import { HeroBagPanel } from './HeroBagPanel';

export default { HeroBagPanel: () => HeroBagPanel.instance.show() };
