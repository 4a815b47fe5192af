/*
 * Lays out a hall picture, a money bar, a column of money and camp parts, and a sheet with heads,
 * skills, stars, titles, costs, hero cards and steppers. Variants stand next to each other: the
 * last two heads are toned, the last two skills have a plate, and the three steppers differ in
 * their kind.
 */
import { scene } from '#scene';

/**
 * The numbered names are what the panel takes its parts by, so a renamed part must be renamed
 * there as well. The rows with nothing but a height of 14 only keep space between their
 * neighbours.
 */
export default scene(
  'gallery/WidgetsGallery',
  <page>
    <picture src="ui/hall.png" centerX={0} centerY={0} />
    <node type="commonpanel/MoneyBarPanel" name="bar" />
    <column gap={10} padding={[12, 24]}>
      <row justify="between">
        <money name="money" type="ZUANSHI" />
        <amount name="amount" />
        <node type="component/MoneyItem4" name="amount4" />
        <node type="component/JoinTipsItem" name="join" />
      </row>
      <node type="component/CampStat" name="camps" />
    </column>
    <column ground="sheet" fill gap={18}>
      <row justify="between">
        <head name="head0" />
        <head name="head1" />
        <head name="head2" />
        <head name="head3" toned />
        <head name="head4" toned />
      </row>
      <row justify="between">
        <skill name="skill0" />
        <skill name="skill1" />
        <skill name="skill2" />
        <skill name="skill3" plate />
        <skill name="skill4" plate />
      </row>
      <row height={14} />
      <row justify="between">
        <stars name="stars0" />
        <stars name="stars1" />
        <stars name="stars2" />
      </row>
      <row justify="between">
        <honour name="title0" />
        <column>
          <cost name="cost0" />
          <cost name="cost1" />
        </column>
        <honour name="title1" />
      </row>
      <row justify="between">
        <node type="grid/HeroGrid" name="card0" />
        <node type="grid/HeroGrid" name="card1" />
        <node type="grid/HeroRankItem" name="rank0" />
        <node type="grid/HeroRankItem" name="rank1" />
      </row>
      <stepper name="stepper0" />
      <stepper name="stepper1" kind="slider" />
      <row height={14} />
      <stepper name="stepper2" kind="drag" />
    </column>
  </page>,
);
