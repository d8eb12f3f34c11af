/*
 * Checks when an entity is shown and when it is reduced to a fake: by distance, by the several
 * switches that can hide it, and by a budget for players and pets. Tests change one condition at a
 * time and read isUseFake, alpha or the manager's counts. Where a fade is involved they first let
 * frames run until it is over, or stop in its midst on purpose. Reasons for hiding are
 * independent, so an entity may be seen only when none is left.
 */
using System.Numerics;
using Client.Entity;
using static Client.Entity.EEntityType;
using static Tests.EntityFixture;

namespace Tests;

public sealed class VisibilityTests : IDisposable
{
    /// <summary>
    /// Gives each way of hiding the same form, with true for hiding, so that they can be paired in
    /// a loop. Some setters take the opposite sense, hence the negations. For the distance, 50 lies
    /// beyond the limit of sight and 0 within it.
    /// </summary>
    private static readonly Dictionary<string, Action<Puppet, bool>> s_ways = new()
    {
        ["buff"] = (entity, hides) => entity.SetInvisible(hides),
        ["rules"] = (entity, hides) => entity.SetLogicShow(!hides),
        ["switch"] = (entity, hides) => entity.enableVisible = !hides,
        ["active"] = (entity, hides) => entity.SetEntityActive(!hides, isImmediately: false),
        ["state"] = (entity, hides) => entity.Show(hides ? EEntityShowState.ShowTitle : EEntityShowState.ShowFull),
        ["alpha"] = (entity, hides) => entity.SetMaxAlpha(hides ? 0 : 1),
        ["distance"] = (entity, hides) => entity.SetPosition(hides ? 50 : 0, 0, 0),
    };

    private readonly EntityFixture _fixture = new();

    public void Dispose() => _fixture.Dispose();

    [Theory]
    [InlineData(Player)]
    [InlineData(NPC)]
    public void BetweenTheTwoDistancesAnEntityStaysAsItIs(EEntityType kind)
    {
        var entity = Add(10, kind);
        // The order matters: at 24.9 the entity is still real, at 25 it becomes a fake, at 20.1 it
        // remains one, and at 20 it is real again. A single limit would make it flicker at the
        // border.
        foreach (var (distance, isFake) in new[] { (24.9f, false), (25, true), (20.1f, true), (20, false) })
        {
            entity.SetPosition(distance, 0, 0);
            Frames.RunSeconds(1.5);
            // The distance stands on both sides only so that a failure names it.
            Assert.Equal((distance, isFake), (distance, entity.isUseFake));
        }

        Assert.Equal(1, entity.Model.alpha_val);
    }

    [Fact]
    public void ACreatureThatIsAnnouncedFarAwayStartsAsAFakeAndItsRemovalIsNotCalledOffByComingNear()
    {
        Assert.False(Add(11, NPC, new Vector3(10, 0, 0)).isUseFake);
        var far = Add(10, NPC, new Vector3(50, 0, 0));
        Assert.True(far.isUseFake);

        Entities.RemoveEntity(10);
        // Coming near turns a fake real in other cases; here the pending removal has to prevail.
        far.SetPosition(Vector3.Zero);
        Frames.RunSeconds(1.5);
        Assert.Null(Entities.GetEntity(10));
    }

    [Fact]
    public void WhoeverIsToStayInSightStaysAlsoIfItWasFadingOut()
    {
        var entity = Add(10, NPC);
        entity.SetPosition(50, 0, 0);
        // Stops while the entity is partly transparent, so the flag has to reverse a fade that is
        // already under way.
        Frames.RunUntil(() => entity.m_CurAlpha is > 0 and < 1);
        entity.isAlwaysVisibility = true;
        Frames.RunSeconds(2.5);
        Assert.Equal((false, 1), (entity.isUseFake, entity.m_CurAlpha));
    }

    [Fact]
    public void ShowingByOneWayNeverUndoesAnother()
    {
        var entity = Add(10, NPC);
        foreach (string first in s_ways.Keys)
        {
            // "switch" and "active" are two ways to the same switch.
            foreach (string second in s_ways.Keys.Where(way => way != first && first + way is not ("switchactive" or "activeswitch")))
            {
                // First only the second way is lifted, and the entity must stay hidden by the
                // first. Then both are lifted, the first one first, and nothing may remain. The
                // loops bring each pair in both orders.
                Set(first, hides: true);
                Set(second, hides: true);
                Set(second, hides: false);
                Assert.False(IsSeen(), $"{second} undid {first}");
                Set(second, hides: true);
                Set(first, hides: false);
                Set(second, hides: false);
                Assert.True(IsSeen(), $"it stays hidden after {first} and {second}");
            }
        }

        void Set(string way, bool hides)
        {
            s_ways[way](entity, hides);
            // Lets the fade end before the next change; changes in the middle of a fade are left
            // to the random test.
            Frames.RunSeconds(1.4);
        }

        bool IsSeen() => !entity.isUseFake && entity.Model.Owner.IsActive && entity.CanBeSeen() && entity.m_CurAlpha > 0;
    }

    [Theory]
    [InlineData(Player, 1)]
    [InlineData(NPC, 2)]
    [InlineData(UserPet, 3)]
    [InlineData(UserPet, 4)]
    public void AfterAnySequenceAnEntityIsShownExactlyWhenNothingHidesIt(EEntityType kind, int seed)
    {
        var entity = Add(10, kind);
        var random = new Random(seed);
        var hides = new bool[4];
        for (int step = 0; step < 300; step++)
        {
            int way = random.Next(hides.Length);
            // Each of the four reasons is set to hide with a chance of one in three, also when it
            // already has that value.
            hides[way] = random.Next(3) == 0;
            switch (way)
            {
                case 0: entity.SetInvisible(hides[0]); break;
                case 1: entity.SetLogicShow(!hides[1]); break;
                case 2: entity.SetHidden(EHideReason.Building, hides[2], fades: random.Next(2) == 0); break;
                // enableVisible and SetEntityActive work on the same switch and so share one
                // entry. If the draw in the guard fails, the plain case 3 below applies.
                case 3 when random.Next(2) == 0: entity.enableVisible = !hides[3]; break;
                case 3: entity.SetEntityActive(!hides[3], isImmediately: random.Next(2) == 0); break;
            }

            // Up to 0.8 seconds, less than a fade takes, so that changes often meet a fade in
            // progress. Only every tenth step waits for everything to settle and checks.
            Frames.RunSeconds(random.NextDouble() * 0.8);
            if (step % 10 != 9)
                continue;

            Frames.RunSeconds(2.5);
            bool isHidden = hides.Contains(true);
            Assert.Equal((step, isHidden), (step, entity.isUseFake));
            Assert.True(isHidden || entity.m_CurAlpha == 1 && entity.Model.alpha_val == 1, $"in step {step} it should be seen in full");
        }
    }

    [Fact]
    public void ATeammateIsShownAtAnyDistanceUnlessTheGameHidesIt()
    {
        var mate = Add(10, Player, new Vector3(500, 0, 0));
        Frames.RunSeconds(0.3);
        mate.entityLogicType = EEntityLogicType.EEntityLogic_Teammate;
        Frames.RunSeconds(0.3);
        Assert.False(mate.isUseFake);

        // Being a teammate overrides distance only, not a hiding that the game orders.
        mate.SetInvisible(true);
        Frames.RunSeconds(0.3);
        Assert.Equal((true, 0), (mate.isUseFake, Entities.realPlayerCount));
    }

    [Fact]
    public void AMountPetThatIsCalledWhileThePlayerIsLeftOutOfAPhotographIsLeftOutToo()
    {
        Entities.ChangeUserShadowShowState(false);
        // The assignment is evaluated before AddPet runs, so the manager already knows the id as
        // the mount pet's when the pet is added.
        var pet = AddPet(UserPetManager.GetInstance().m_UserMountPetEntityID = 20, UserID, isMount: true);
        Frames.RunSeconds(0.1);
        Assert.False(pet.IsVisible);
        Entities.ChangeUserShadowShowState(true);
        Assert.True(pet.IsVisible);
    }

    [Fact]
    public void TheBudgetTakesPetsFirstAndGivesPlayersBackFirst()
    {
        var players = Enumerable.Range(10, 12).Select(id => Add(id, Player)).ToList();
        for (int i = 0; i < 8; i++)
            AddPet(30 + i, owner: 21, isMount: i >= 5);

        Entities.maxPlayerEntityCount = 14;
        // There are 12 players, 3 mount pets and 5 other pets. A budget of 14 leaves 12 + 2 + 0,
        // one of 10 not even all players, and one of 16 gives 12 + 3 + 1.
        Assert.Equal((12, 2, 0), Real());
        Entities.maxPlayerEntityCount = 10;
        Assert.Equal((10, 0, 0), Real());
        Assert.Equal([10, 11], players.Where(player => player.isUseFake).Select(player => player.entityID));
        Entities.maxPlayerEntityCount = 16;
        Assert.Equal((12, 3, 1), Real());

        // The range covers all players and pets, and also ids 22 to 29, which nobody has and which
        // must not disturb the counts.
        for (int id = 10; id < 38; id++)
            Entities.ClearEntity(id);
        Assert.Equal((0, 0), (Entities.totalPlayerEntityCount, Entities.realPlayerEntityCount));

        static (int Players, int Mounts, int Pets) Real() => (Entities.realPlayerCount, Entities.realPlayerMountPetCount, Entities.realPetCount);
    }

    [Fact]
    public void APlaceThatComesFreeGoesToAnEnemy()
    {
        Entities.maxPlayerEntityCount = 1;
        Add(10, Player);
        var (friend, enemy) = (Add(11, Player), Add(12, Player));
        enemy.entityLogicType = EEntityLogicType.EEntityLogic_Enemy;
        // Player 10 held the only place. Player 11 was added before 12, but the enemy goes first.
        Entities.RemoveEntity(10);
        Frames.RunSeconds(0.3);
        Assert.Equal((true, false), (friend.isUseFake, enemy.isUseFake));
    }
}
