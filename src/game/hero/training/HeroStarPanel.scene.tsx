/*
 * Stacks two full-size columns in one box: the step to the next star with its material and button,
 * and the view for a hero who has all stars. HeroStarPanel shows at most one of them when it
 * draws; boxMax starts hidden, and boxStar is faded in through its alpha.
 */
import { scene } from '#scene';

export default scene(
  'heroSystem/HeroStarPanel',
  <page on="sheet" width={672} height={474}>
    <box fill>
      <column name="boxStar" fill justify="between" gap={8}>
        <starstep name="step" />
        <column ground="inset" width={672}>
          <attrs name="attrs" width={640} height={132} columns={2} />
        </column>
        <row gap={14}>
          <material name="material" />
          <button name="btnAdd" src="ui/plus.png" />
        </row>
        <button name="btnUp" label="升星" width={300}>
          <dot name="redUp" visible={false} />
        </button>
      </column>
      <column name="boxMax" fill justify="center" gap={20} visible={false}>
        <stars name="starsMax" />
        <text kind="heading" text="已达最高星级" />
        <column ground="inset" width={400}>
          <attrs name="attrsMax" width={360} height={88} />
        </column>
      </column>
    </box>
  </page>,
);
