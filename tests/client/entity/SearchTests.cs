/*
 * Checks the searches of the entity manager by range, tap, mask and gather point, and also the
 * effect type of a summon and the hiding of players during a talk. The constructor sets up the
 * same small cast near the origin for each test, next to the local player that is already there.
 * Tests then compare ids, mostly including their order.
 */
using System.Numerics;
using Client.Core;
using Client.Entity;
using Client.Presentation;
using PBProto;
using static Tests.EntityFixture;

namespace Tests;

public sealed class SearchTests : IDisposable
{
    private const int Stranger = 2, Near = 3, Far = 4, Dead = 5, Pet = 6;

    private readonly EntityFixture _fixture = new();

    public SearchTests()
    {
        Add(Stranger, EEntityType.Player, new Vector3(0.5f, 0, 0));
        // Far is 10 up but only 2 away on the ground, and it is added before Near. So a result
        // shows whether height was counted and whether it is sorted by distance.
        Add(Far, EEntityType.NPC, new Vector3(2, 10, 0));
        Add(Near, EEntityType.NPC, new Vector3(1, 0, 0));
        Add(Dead, EEntityType.NPC, change: record => record.state = (int)EEntityStateType.EEntityState_Death);
        // At 30 the pet is out of reach of the range and tap searches.
        AddPet(Pet, owner: Stranger).SetPosition(30, 0, 0);
    }

    public void Dispose() => _fixture.Dispose();

    /// <summary>
    /// The limit is inclusive: Far at exactly 2 is found with radius 2 but not with 1.9. With
    /// radius 1 the filter for Far matches nobody, so the answer is the same as without a filter.
    /// The dead one is missing throughout, and the order is that of adding.
    /// </summary>
    [Theory]
    [InlineData(2, 0, new[] { UserID, Stranger, Far, Near })]
    [InlineData(1.9f, 0, new[] { UserID, Stranger, Near })]
    [InlineData(2, Far, new[] { Far })]
    [InlineData(1, Far, new[] { UserID, Stranger, Near })]
    [InlineData(-2, 0, new int[0])]
    public void ARangeSearchMeasuresOnTheGroundAndDropsAFilterThatFindsNothing(float radius, int wanted, int[] found)
        => Assert.Equal(found, Entities.GetAliveEntitiesInRange(0, 0, 0, radius, new Only(wanted)));

    [Fact]
    public void ATapMeansCreaturesBeforePlayersAndTheNearerFirst()
        => Assert.Equal([Near, Far, Stranger, UserID], Entities.GetRangeClickSelectEntity(0, 0, 0, 5));

    [Fact]
    public void TheDeadAreNobodyToHeal()
    {
        _fixture.Scripts.Manager.LoadLuaContent("function CallMethodFromCS.GetAutoFightRecoverSelfRate() return 0.5 end", "rates");
        var user = Entities.userEntity!;
        user.m_PropertyModule.SetCurHp(10, callLua: false);
        Assert.True(Entities.hasAutoHealTarget(healDistance: 10));
        user.SetEntityState(EEntityStateType.EEntityState_Death);
        // Health is the same as before, so the state of death alone makes the difference.
        Assert.False(Entities.hasAutoHealTarget(healDistance: 10));
    }

    [Fact]
    public void FiltersCanBeChainedEvenWithTheirOwnAnswer()
    {
        // Each bit stands for one status or kind by its number. A pet counts with its owner, so
        // Stranger's pet passes the mask for players.
        const long Alive = 0b10, PlayersAndNpcs = 0b110, Players = 0b10;
        var living = Entities.GetEntityByStatusMask(Alive, [UserID, Dead, Near, 99, Stranger, Pet]);
        var kinds = Entities.GetEntityByEntityTypeMask(PlayersAndNpcs, living);
        Assert.Equal([Near, Stranger, Pet], kinds);
        // The input is the list that the same method returned before. A method that cleared a
        // shared result list before reading its input would find nothing.
        Assert.Equal([Stranger, Pet], Entities.GetEntityByEntityTypeMask(Players, kinds));
        Assert.Null(Entities.GetEntityByStatusMask(Alive, []));
    }

    [Fact]
    public void AnEnemyThatCannotBeAttackedPassesNoMask()
    {
        AppFacade.Instance.LuaManager!.LoadLuaContent("CallMethodFromCS.GetUserRelationType = function() return 2 end", "relations");
        Entities.GetEntity<CharacterEntity>(Far)!.can_attack = false;
        // A mask of -1 has all bits set, so the relation excludes nobody and only can_attack keeps
        // Far out.
        Assert.Equal([Near], Entities.GetEntityByRelationMask(-1, [Near, Far]));
    }

    [Fact]
    public void GatherPointsComeNearestFirstAndEqualDistancesDoNoHarm()
    {
        int[] points = [.. Enumerable.Range(100, 40)];
        foreach (int id in points)
            Add(id, EEntityType.NPC, new Vector3(id == 139 ? 2 : 3, 0, 0)).entityLogicType = EEntityLogicType.EEntityLogic_GatherNpc;
        // Point 139 is at distance 2 and moves to the front; the other 39 are all at 3 and keep
        // their order.
        Assert.Equal([139, .. points[..^1]], Entities.UpdateUserEntityGatherNearby(radius: 4, inradius: 1));
        Assert.Equal([139], Entities.UpdateUserEntityGatherNearby(radius: 2.5f, inradius: 1));
    }

    [Theory]
    [InlineData(UserID, EFxType.EFx_UserSkill)]
    [InlineData(Stranger, EFxType.EFx_FriendPlayerSkill)]
    [InlineData(Near, EFxType.EFx_MonsterSkill)]
    [InlineData(99, EFxType.EFx_MonsterSkill)]
    public void TheEffectsOfASummonCountAsThoseOfThePlayerWhoOwnsIt(int owner, EFxType type)
    {
        Add(10, EEntityType.NPC, change: record => record.owner_id = owner);
        // The source is the summon, and its owner_id decides. Owner 99 does not exist, and the
        // effect then counts as a monster's.
        Assert.Equal(type, EntityManager.GetFxTypeByEntity(Entities.userEntity, isSkill: true, isHit: false, srcEntityId: 10));
    }

    [Fact]
    public void ATalkHidesOtherPlayersAndTheirPetsAndThoseWhoComeMeanwhile()
    {
        Entities.TalkNpcStartHidePlayer();
        Add(10, EEntityType.Player).BuildEntityEnd();
        Assert.Equal([Stranger, Pet, 10], Hidden());

        // The end of a show meanwhile.
        Entities.SetAllEntityShowState(EEntityShowState.ShowFull);
        Entities.PartnerActionShowEnd();
        Assert.Equal([Stranger, Pet, 10], Hidden());

        // What belonged to a player may stay longer than that.
        Entities.RemoveEntity(Stranger);
        // The pet's owner is already removed here, yet the pet has to become visible again.
        Entities.TalkNpcEndShowPlayer();
        Assert.Empty(Hidden());

        static IEnumerable<int> Hidden() => Entities.allEntity.Where(entity => !entity!.ShowsModel).Select(entity => entity!.entityID);
    }

    private sealed class Only(int id) : ISearchEntity
    {
        /// <summary>
        /// An id of 0 makes the filter empty, which the search treats like having none.
        /// </summary>
        public bool IsEmpty() => id == 0;

        public bool IsSearchEntity(BaseEntity entity) => entity.entityID == id;
    }
}
