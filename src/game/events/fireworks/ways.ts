import { FuliPanel } from '../containers';

export default { FireworksPanel: () => FuliPanel.instance.show(3760, 8081) };
