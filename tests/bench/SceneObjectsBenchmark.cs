/*
 * Measures a frame with 500 placed scene objects of ten kinds, spread over a grid with a player
 * object as their target. Run resets the loop, sets the target, places the objects, lets 300
 * frames pass so that start-up work is not counted, and then measures time and allocation.
 */
using System.Numerics;
using Client.Scene;
using Engine;
using Engine.Physics;

namespace Bench;

/// <summary>What the things placed in a scene cost while nobody is near them.</summary>
public sealed class SceneObjectsBenchmark : IBenchmark
{
    private const int Placed = 500;

    /// <summary>
    /// Each entry turns a bare object into one kind. Ten kinds over 500 objects make 50 of each, a
    /// number that the figure's name repeats for the view cones.
    /// </summary>
    private static readonly Action<SceneObject>[] s_kinds =
    [
        o => o.AddComponent<SceneTrigger>(),
        o => o.AddComponent<DynamicTrigger>().m_TriggerType = DynamicTrigger.ETriggerType.ETrigger_Sector,
        o => o.AddComponent<SceneObjCollision>(),
        o => o.AddComponent<SceneCollideHandle>(),
        o => o.AddComponent<SceneInteractObj>(),
        o => o.AddComponent<SceneElevator>(),
        o => o.AddComponent<SceneTrafficObj>(),
        o => o.AddComponent<SceneObjShoot>(),
        o => _ = new SceneObject("bird", o.AddComponent<FlyAITrigger>().Transform),
        o => o.AddComponent<ViewCone>().m_ObstacleMask = 1 << 9,
    ];

    private static void RunFrame() => FrameLoop.RunFrame(1 / 60.0);

    public void Run(Figures figures)
    {
        FrameLoop.Reset();
        GameSceneManager.GetInstance();
        DynamicTrigger.s_TargetTrans = new SceneObject("player").Transform;
        for (int i = 0; i < Placed; i++)
        {
            var placed = new SceneObject("placed");
            // Rows of 25, 8 units apart, beginning at 50: object 26 stands at x 58, z 58, and the
            // last at x 242, z 202.
            placed.Transform.Position = new Vector3(50 + i % 25 * 8, 0, 50 + i / 25 * 8);
            placed.AddComponent<BoxCollider>().IsTrigger = true;
            s_kinds[i % s_kinds.Length](placed);
        }

        // Until all birds have appeared.
        for (int i = 0; i < 300; i++)
            RunFrame();
        figures.Add("frame with 500 placed objects, 50 of them view cones", Figures.Milliseconds(RunFrame), "ms", "< 0.5");
        figures.Add("bytes allocated by that frame", Figures.BytesAllocated(RunFrame), "bytes", "0");
        FrameLoop.Reset();
    }
}
