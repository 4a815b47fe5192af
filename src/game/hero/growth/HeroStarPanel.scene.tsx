/*
 * Lays out the star tab of the hero screen as two boxes in the same area: boxStar shows the step
 * to the next star with its material and button, boxMax shows a hero who has no star left to gain.
 * Numbered names such as txtOld1 and txtNew1 are built from the row's index, and HeroStarPanel.ts
 * reaches them as fields of its ui, so a name changed here must change there too. Four narrow rows
 * stand in two columns; the fifth takes the full width and a wider name, since it holds a skill.
 */
import { scene } from '#scene';

/** What one thing is now, and what it will be. */
const Change = ({ index, ...place }: { index: number; fill?: boolean; width?: number }) => (
  <row name={`row${index}`} ground="inset" height={50} padding={[0, 14, 0, 14]} gap={8} {...place}>
    <text name={`txtName${index}`} color="soft" size={22} width={index > 4 ? 240 : 92} shrink />
    <text name={`txtOld${index}`} bold size={22} fill align="right" shrink />
    <picture src="heroSystem/becomes.png" />
    <text name={`txtNew${index}`} bold size={22} color="jade" fill shrink />
  </row>
);

/**
 * The path is the one that view() asks for in HeroStarPanel.ts. boxMax and redUp begin hidden, so
 * nothing claims a full set of stars or a possible step before the server has answered; draw and
 * setPanelData switch them on.
 */
export default scene(
  'heroSystem/HeroStarPanel',
  <page on="sheet" width={672} height={474}>
    <box fill>
      <column name="boxStar" fill justify="between" gap={8}>
        <row gap={14}>
          <stars name="starsOld" />
          <text name="txtStarOld" bold width={56} />
          <picture src="heroSystem/becomes.png" />
          <stars name="starsNew" />
          <text name="txtStarNew" bold width={56} />
        </row>
        <column gap={8}>
          <grid columns={2} gap={12} rowGap={8}>
            {[1, 2, 3, 4].map(index => (
              <Change index={index} width={330} />
            ))}
          </grid>
          <Change index={5} width={672} />
        </column>
        <row gap={14}>
          <cell name="cellItem" scaleX={0.8} scaleY={0.8} />
          <column align="start" gap={8}>
            <row width={330} gap={8}>
              <text name="txtItem" bold fill shrink />
              <text name="txtCount" bold width={110} align="right" />
            </row>
            <progress name="barItem" width={330} />
          </column>
          <button name="btnAdd" src="ui/plus.png" />
        </row>
        <button name="btnUp" label="升星" width={300}>
          <dot name="redUp" visible={false} />
        </button>
      </column>
      <column name="boxMax" fill justify="center" gap={20} visible={false}>
        <stars name="starsMax" />
        <text kind="heading" text="已达最高星级" />
        <row gap={12}>
          {[1, 2].map(index => (
            <row ground="inset" width={330} height={56} gap={10} justify="between">
              <text name={`txtMaxName${index}`} color="soft" sample="攻击" />
              <text name={`txtMaxValue${index}`} bold sample="1000000" />
            </row>
          ))}
        </row>
      </column>
    </box>
  </page>,
);
