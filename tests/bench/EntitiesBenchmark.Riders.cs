/*
 * Measures frames with 30 moving players, first bare and then on mounts with wings and other worn
 * parts, and after that the updates of the worn modules alone. AddRider makes the players, and
 * Dress adds everything to the same ones, so the two frame figures can be compared. LetModelsLoad
 * has to follow both steps, or loading would be counted as frame time.
 */
using System.Numerics;
using Client.Actor;
using Client.Entity;
using Engine;
using Sample.Server;
using static Bench.SceneGame;

namespace Bench;

// The same moving players, first bare and then with a mount and all that can be worn.
public sealed partial class EntitiesBenchmark
{
    private const int Riders = 30;

    private static void MeasureRiders(Figures figures)
    {
        Entities.RemoveAllEntityNoUser();
        var riders = Enumerable.Range(0, Riders).Select(AddRider).ToList();
        LetModelsLoad();
        figures.Add($"frame with {Riders} bare players", Figures.Milliseconds(Move, rounds: 120), "ms");

        riders.ForEach(Dress);
        LetModelsLoad();
        // Without this check, players still on foot would be timed as riders.
        if (!riders.TrueForAll(static rider => rider.isRealRiding))
            throw new InvalidOperationException("The players don't ride");
        figures.Add($"frame with {Riders} dressed riders", Figures.Milliseconds(Move, rounds: 120), "ms");
        // Kept in a variable so that the measured calls don't make a new delegate each time.
        Action update = UpdateModules;
        figures.Add("their modules' own updates", Figures.Milliseconds(update, rounds: 120), "ms");
        figures.Add("bytes allocated by 600 such updates", Figures.BytesAllocated(() => Repeat(update, 600)), "bytes", "0");

        void UpdateModules()
        {
            foreach (var rider in riders)
            {
                // Mirrors the rider about the start's x: with the start at 10, a rider at 13 goes
                // to 7 and then back. The modules thus see a new position in every update.
                rider.SetPosition(rider.position.WithX(s_start.X * 2 - rider.position.X));
                rider.wingModule!.OnUpdate();
                rider.qiBaoModule!.OnUpdate(Time.Delta);
                rider.followMountMoudle!.OnUpdate(Time.Delta);
                rider.jianpoModule!.Update();
                rider.GetPartDressModule(1)!.Update();
                rider.UpdateShadowModule();
            }
        }
    }

    /// <summary>
    /// Players stand six to a row, 2 apart. Index 7 is at x = -3 and z = 5 from the start. The x
    /// offsets are odd, so no rider stands on the mirror line that UpdateModules uses.
    /// </summary>
    private static CharacterEntity AddRider(int index)
    {
        int id = FirstId * 10 + index;
        // Two genders and three outfits give six different combinations, which repeat in each row.
        var record = new Role(id, new() { role_name = $"Rider{index}", gender_id = 1 + index % 2, occup_id = 1, fashion_view = Role.Outfit(index % 3) }).DescribeEntity();
        (record.entity_id, record.pos) = (id, WorldEntity.ToMessage(s_start + new Vector3(index % 6 * 2 - 5, 0, index / 6 * 2 + 3)));
        var rider = (CharacterEntity)Entities.AddEntity(id, EEntityType.Player, record)!;
        rider.isAlwaysVisibility = true;
        return rider;
    }

    private static void Dress(CharacterEntity rider)
    {
        rider.SetRiding(1, stageLv: 1, silence: true, seatId: 0, rideRoleCount: 0);
        // Keeps the wing in use while mounted, so the wing chosen below weighs on the figures.
        rider.mountModule!.rideHideWing = false;
        rider.SetFollow(2, stageLv: 1, silence: true);
        rider.wingModule!.ChangeWing(2);
        rider.headDressMoudle!.ChangeHeadDress(1);
        rider.qiBaoModule!.ChangeQiBao(1, wingId: 2);
        rider.GetPartDressModule(1)!.ChangePartDress(2);
    }

    private static void LetModelsLoad()
    {
        // Views are looked up again on each check, so those that appear during loading are waited
        // for too. Pooled and fake ones count as finished.
        RunUntil(() => SceneObject.FindComponents<ActorInstance>().TrueForAll(static view => view.isInPool || view.isFake || view.IsLoadActorResComplete()));
        // Another 300 moving frames pass before the caller starts to measure.
        Repeat(Move, 300);
    }
}
