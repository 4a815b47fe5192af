import { FuliPanel } from '../containers';

export default { NDPresentflowersPanel: () => FuliPanel.instance.show(3760, 8082) };
