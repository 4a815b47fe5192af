/*
 * Builds the four level scenes from the plans in `maps`, whose first four entries fit the four
 * ground pictures by index. The boxes for path, places and soldiers stand at 0, 0 without a size,
 * so their children keep plain map coordinates. `LevelControl` gets its nodes by reference.
 */
import { prefab, ref, scene } from '#scene';
import { GROUND, type MapPlan, maps } from './maps';

/** As large as the heroes who stand there. */
const place = { width: 100, height: 130 };

/**
 * A place's point is where the feet stand, so its box begins 50 further left and 130 higher: [80,
 * 300] gives 30, 170. The last point of the road carries the plate with the gate's hit points.
 */
const level = <P extends string>(path: P, index: number, { path: road, places }: MapPlan) => {
  const [gateX, gateY] = road[road.length - 1];
  return scene(
    path,
    <box width={720} height={900}>
      <component
        type="LevelControl"
        ground={ref('ground')}
        box_objs={ref('box_objs')}
        box_points={ref('box_points')}
        box_path={ref('box_path')}
        playerHP={ref('playerHP')}
        prefabDogface={prefab('MiniGame/Prefabs/box_dogface')}
      />
      <picture name="ground" src={`MiniGame/towerDefence/map${index + 1}.jpg`} x={0} y={-GROUND.above} />
      <box name="box_path" x={0} y={0} width={0} height={0}>
        {road.map(([x, y], i) => (
          <box name={`road${i}`} x={x} y={y} width={0} height={0} />
        ))}
      </box>
      <box name="box_points" x={0} y={0} width={0} height={0}>
        {places.map(([x, y]) => (
          <box name={x > 360 ? 'points_r' : 'points_l'} x={x - place.width / 2} y={y - place.height} {...place}>
            <picture name="icon_points" src="MiniGame/res/ui_common/place.png" x={-10} y={93} />
          </box>
        ))}
      </box>
      <box name="box_objs" x={0} y={0} width={0} height={0} />
      <box name="bg_pool" ground="plate" x={gateX - 62} y={gateY + 14} width={124} height={48}>
        <picture src="MiniGame/res/ui_common/heart.png" x={10} y={8} />
        <text name="playerHP" size={24} bold align="center" width={76} x={42} y={9} anchorX={0.5} anchorY={0.5} sample="10/10" />
      </box>
    </box>,
  );
};

/**
 * `LevelPrefabUrl` goes round these four, so level 5 is played on level_1 again.
 */
export default [
  level('MiniGame/Prefabs/level_1', 0, maps[0]),
  level('MiniGame/Prefabs/level_2', 1, maps[1]),
  level('MiniGame/Prefabs/level_3', 2, maps[2]),
  level('MiniGame/Prefabs/level_4', 3, maps[3]),
];
