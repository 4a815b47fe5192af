/*
 * Lays a picture in the middle and, over it, a paper column with a name and a welcome.
 */
import { scene } from '#scene';

export default scene(
  'main/MainPanel',
  <page>
    <picture src="server/bg.jpg" centerX={0} centerY={0} />
    <column ground="paper" centerX={0} centerY={0} width={520} gap={10} padding={[36, 30, 40, 30]}>
      <text name="txtName" kind="title" color="red" sample="主公" />
      <text name="txtWelcome" text="欢迎回到王城" />
    </column>
  </page>,
);
