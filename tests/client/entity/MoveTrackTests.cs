/*
 * Plays flights of a dropped item through the shared MoveTrackManager and checks where the item
 * comes to rest and how often the end callback has run. Each test adds a drop at s_start, starts a
 * flight and lets Frames advance the given seconds before it compares. xUnit builds a new instance
 * of the class for each case, so the entity fixture is set up and disposed around every one.
 */
using System.Numerics;
using Client.Entity;
using static Client.Entity.EMoveTrackType;
using static Tests.EntityFixture;

namespace Tests;

public sealed class MoveTrackTests : IDisposable
{
    private static readonly Vector3 s_start = new(7.5f, 0, 0);

    private readonly EntityFixture _fixture = new();

    public void Dispose() => _fixture.Dispose();

    [Theory]
    [InlineData(EMoveTrack_DropItem, -120, 60)]
    [InlineData(EMoveTrack_DropItem, 0, 60)]
    [InlineData(EMoveTrack_DropItemMove, -120, 60)]
    [InlineData(EMoveTrack_DropItemMove, -120, 0)]
    [InlineData(EMoveTrack_Pickup, -120, 60)]
    [InlineData(EMoveTrack_Pickup, -120, 0)]
    public void AFlightEndsOnceAtItsGoalWhateverItsNumbers(EMoveTrackType type, float gravity, float acceleration)
    {
        // The zero rows matter as much as the others: with no gravity or no acceleration the
        // flight must still finish within the second, and its callback must run exactly once.
        var drop = AddDrop(10);
        int ends = 0;
        MoveTrackManager.GetInstance().PlayMoveTrack(type, drop, Entities.userEntity, s_start, Vector3.Zero, () => ends++, gravity, pickSpeed: acceleration);
        Frames.RunSeconds(1);

        Assert.Equal(1, ends);
        Assert.Equal(0, drop.RoughDistanceTo(Vector3.Zero));
    }

    [Fact]
    public void TheFlightOfARemovedEntityLeavesItsSuccessorAlone()
    {
        var first = AddDrop(10);
        int ends = 0;
        MoveTrackManager.GetInstance().PlayMoveTrack(EMoveTrack_DropItem, first, targetEntity: null, s_start, Vector3.Zero, () => ends++);
        Entities.RemoveEntity(10);
        var second = AddDrop(11);
        Frames.RunSeconds(1);

        // Both ids must share one reused object, or the next check would prove nothing: a flight
        // still holding the first drop would then move the second away from s_start.
        Assert.Same(first, second);
        Assert.Equal((0, s_start), (ends, second.position));
    }

    [Fact]
    public void ANewFlightTakesThePlaceOfTheOneBefore()
    {
        var drop = AddDrop(10);
        int landings = 0;
        MoveTrackManager.GetInstance().PlayMoveTrack(EMoveTrack_DropItem, drop, targetEntity: null, s_start, s_start, () => landings++, dropGravity: -1);
        Frames.RunSeconds(0.5);
        MoveTrackManager.GetInstance().PlayMoveTrack(EMoveTrack_Pickup, drop, Entities.userEntity, drop.position, Vector3.Zero, trackDoneCallback: null);
        Frames.RunSeconds(4);
        // Zero landings after four more seconds shows that the replaced flight's callback stays
        // silent, while the zero distance shows that the second flight, which has no callback,
        // reached its goal.
        Assert.Equal((0, 0f), (landings, drop.RoughDistanceTo(Vector3.Zero)));
    }

    private static BaseEntity AddDrop(int id) => Entities.AddEntity(id, EEntityType.DropItem, Record(id, EEntityType.DropItem, s_start))!;
}
