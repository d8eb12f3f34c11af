/*
 * Times the entity managers of one running game as it is filled in stages. Run adds the crowd,
 * waits until the near ones are fully visible, and measures frames and range searches. MeasureWays
 * then uses the same crowd, while MeasureRunners removes it and brings a hundred of its own.
 * Stalls and client entities belong to two other managers, which are updated by hand. The stages
 * share the static entity list, so their order matters.
 */
using System.Diagnostics;
using System.Numerics;
using Client.Entity;
using Engine;
using static Bench.SceneGame;

namespace Bench;

/// <summary>
/// What a crowd costs in the running client, without drawing: 300 entities that all move over the meadow, 30 of them with their models shown.
/// </summary>
public sealed partial class EntitiesBenchmark : IBenchmark
{
    private const int Meadow = 1002;
    private const int Guard = 1003;
    private const int Crowd = 300;
    private const int Shown = 30;
    private const int FirstId = 100;

    private static readonly Vector3 s_start = new(70, 10, 17);

    private static EntityManager Entities => EntityManager.GetInstance();

    public void Run(Figures figures)
    {
        using var game = new SceneGame(Meadow, s_start);
        figures.Add("frame without a crowd", Figures.Milliseconds(RunFrame), "ms");

        // ToList runs TimeAdding once for each index, and the sorting turns a position into a
        // rank: 150 of 300 is the median, 285 the mark that 95 of 100 stay below.
        var adding = Enumerable.Range(0, Crowd).Select(TimeAdding).Order().ToList();
        figures.Add("adding an entity, median", adding[Crowd / 2], "ms", "< 0.3");
        figures.Add("adding an entity, 95 of 100", adding[Crowd * 95 / 100], "ms");

        // Entities that use a fake are left out. The wait for alpha 1 keeps the appearing of the
        // others out of the figures below.
        var shown = Entities.allEntity.Skip(1).OfType<CharacterEntity>().Where(entity => !entity.isUseFake).ToList();
        RunUntil(() => shown.TrueForAll(entity => entity.m_CurAlpha == 1));

        // A body takes some memory when it plays a clip for the first time, and people who stand make their idle gesture now and then.
        shown.ForEach(entity => entity.PlayAnimation("idle", mountAni: null, crossFadeTime: 0, force: true));
        RunFor(seconds: 1);
        shown.ForEach(entity => entity.PlayAnimationClip("walk"));
        RunFor(seconds: 1);
        figures.Add("entities shown as models", shown.Count, "");
        figures.Add($"frame with {Crowd} moving entities", Figures.Milliseconds(Move, rounds: 120), "ms", "< 4");
        figures.Add("bytes allocated by 60 such frames", Figures.BytesAllocated(() => Repeat(Move, 60)), "bytes", "0");
        figures.Add($"range search among {Crowd} entities", Figures.Nanoseconds(100, () => Repeat(Search, 100)) / 1000, "µs", "< 20");
        figures.Add("bytes that it allocates", Figures.BytesAllocated(Search), "bytes", "0");
        // Must come before MeasureRunners, which removes the crowd that the walkers are taken
        // from.
        MeasureWays(figures);
        MeasureRunners(figures);
        MeasurePlaced(figures);
        MeasureRiders(figures);
    }

    /// <summary>The entities' own update, without animation, while the server sends each of them round in a circle.</summary>
    private static void MeasureRunners(Figures figures)
    {
        const int Runners = 100, FramesPerState = 12;
        const float Speed = 4;
        Entities.RemoveAllEntityNoUser();
        // The ids start at 400, above the crowd's 100 to 399.
        for (int i = 0; i < Runners; i++)
            Add(FirstId + Crowd + i, EEntityType.NPC, s_start + new Vector3(i % 10 - 5, 0, i / 10 + 3), Guard).isAlwaysVisibility = true;

        var runners = Entities.allEntity.Skip(1).OfType<CharacterEntity>().ToList();
        RunUntil(() => runners.TrueForAll(runner => runner.m_CurAlpha == 1));
        int frame = 0;
        // One delegate is made here and reused. Passing the local function itself to Repeat would
        // make a new delegate in each measured run, and that would count as allocated bytes.
        Action update = Update;
        figures.Add($"update of {Runners} remote runners", Figures.Milliseconds(update, rounds: 120), "ms", "< 1");
        figures.Add("bytes allocated by 60 such updates", Figures.BytesAllocated(() => Repeat(update, 60)), "bytes", "0");

        void Update()
        {
            float angle = ++frame * 0.03f;
            // A runner gets a new state every 12th frame, and about a twelfth of them have their
            // turn in one frame: frame 1 serves 1, 13 and so on up to 97. Between two states of a
            // runner the angle grows by 12 * 0.03 = 0.36.
            for (int i = frame % FramesPerState; i < Runners; i += FramesPerState)
                runners[i].SetMoveState(runners[i].position, angle, Speed, Vector3.Zero, angle);
            Entities.UpdateAllEntities(Time.Now, Time.Delta);
        }
    }

    /// <summary>Stalls and client entities that are all too far away to have a body.</summary>
    private static void MeasurePlaced(Figures figures)
    {
        const int Stalls = 400, Placed = 200, Stall = 1006;
        var (stalls, placed) = (BaitanEntityManager.GetInstance(), ClientEntityManager.GetInstance());
        for (int i = 0; i < Stalls; i++)
            stalls.CreateBaitanEntity(Stall, Meadow, s_start + new Vector3(i % 20, 0, 70 + i / 20), angle: 0);
        // The minus applies before the remainder, so x runs from 0 down to -19 and these rows
        // extend to the other side of the start than the stalls: i = 21 gives x -1, z 71.
        for (int i = 0; i < Placed; i++)
            placed.CreateClientEntity(Guard, "", Meadow, s_start + new Vector3(-i % 20, 0, 70 + i / 20), angle: 0, checkExist: false);

        Action update = () =>
        {
            stalls.OnUpdate(Time.Delta);
            placed.OnUpdate(Time.Delta);
        };
        figures.Add($"{Stalls} stalls and {Placed} client entities far away", Figures.Milliseconds(update, rounds: 120), "ms", "< 0.3");
        figures.Add("bytes that they allocate in 60 frames", Figures.BytesAllocated(() => Repeat(update, 60)), "bytes", "0");
    }

    private static double TimeAdding(int index)
    {
        // Fifteen stand in a row, two apart. The first 30 get z offsets 3 and 4, the rest 62 to
        // 79, which keeps them far off: index 31 gives x -13, z 62. The place is worked out before
        // the clock starts.
        Vector3 place = s_start + new Vector3(index % 15 * 2 - 15, 0, index / 15 + (index < Shown ? 3 : 60));
        long start = Stopwatch.GetTimestamp();
        Add(FirstId + index, EEntityType.NPC, place, Guard);
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    private static void Move()
    {
        // Odd and even frames step in opposite directions, so the crowd moves in each frame and
        // yet stays where it is over a long measurement. This relies on Time.Frame growing by one
        // with each RunFrame.
        var step = new Vector3(Time.Frame % 2 == 0 ? 0.05f : -0.05f, 0, 0);
        for (int i = 1; i < Entities.allEntity.Count; i++)
        {
            var entity = Entities.allEntity[i]!;
            entity.SetPosition(entity.position + step);
            entity.forward = step;
        }

        RunFrame();
    }

    /// <summary>The worst case: all are in range.</summary>
    private static void Search() => Entities.GetAliveEntitiesInRange(s_start.X, s_start.Y, s_start.Z, radius: 200);
}
