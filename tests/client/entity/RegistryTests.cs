/*
 * Checks how the entity registry takes in, replaces, removes and recycles entities, and how the
 * pool chooses their class. Tests hand in records through Add or AddEntity, let frames run, and
 * then compare GetEntity, allEntity and the state of the entity itself. RemoveEntity lets a living
 * creature fade for about a second while it is still registered, so several tests run 1.5 seconds
 * to prove that an earlier removal no longer strikes. ClearEntity is used where the object has to
 * be free for its next life without any wait.
 */
using System.Numerics;
using Client.Entity;
using Client.Movement;
using Client.Scene;
using Engine;
using PBProto;
using Solen.Common.ClientEvent;
using Solen.Common.Config;
using static Client.Entity.EEntityType;
using static Tests.EntityFixture;

namespace Tests;

public sealed class RegistryTests : IDisposable
{
    /// <summary>
    /// These rows feed the test of the class choice. Rows 4 and 5 share their creature type and
    /// differ only in monster_type.
    /// </summary>
    private readonly EntityFixture _fixture = new("""
        CfgCreatureSheet 3 { creature_type: ECreature_Teleport }
        CfgCreatureSheet 4 { creature_type: ECreature_Operation  monster_type: 4 }
        CfgCreatureSheet 5 { creature_type: ECreature_Operation }
        CfgCreatureSheet 7 { creature_type: ECreature_ForceField }
        """);

    public void Dispose() => _fixture.Dispose();

    /// <summary>
    /// For an NPC the row decides: monster_type 4 makes an operation creature a plain NPCEntity,
    /// and so does a row that is not found. A Robot is a player even with the teleport row, and an
    /// unknown kind gives null, not an exception.
    /// </summary>
    [Theory]
    [InlineData(NPC, 3, typeof(TeleportEntity))]
    [InlineData(NPC, 4, typeof(NPCEntity))]
    [InlineData(NPC, 5, typeof(OperationEntity))]
    [InlineData(NPC, 7, typeof(ForceFieldEntity))]
    [InlineData(NPC, 404, typeof(NPCEntity))]
    [InlineData(Robot, 3, typeof(PlayerEntity))]
    [InlineData((EEntityType)9, 0, null)]
    public void TheKindAndTheRowChooseTheClass(EEntityType kind, int row, Type? expected)
        => Assert.Equal(expected, EntityPoolManager.GetInstance().CreateEntity(kind, row)?.GetType());

    [Fact]
    public void ALivingCreatureStaysUntilItsFadeEndsAndAPlayerGoesAtOnce()
    {
        List<int> removed = [];
        ClientEventManager.GetInstance().RegisterEvent(ClientEventID.CE_Entity_RemoveEntity, told => removed.Add(told.GetParameter<int>(0)));
        var creature = Add(10, NPC);
        var behind = Add(11, NPC);
        Add(12, Player);

        Entities.RemoveEntity(10);
        Entities.RemoveEntity(12);
        Frames.RunSeconds(0.5);
        // The event for the player has come, while the creature is only half faded after half a
        // second and has not been reported.
        Assert.Equal([12], removed);
        Assert.InRange(creature.Model.alpha_val, 0.4f, 0.6f);

        // The successor has its turn also in the frame in which the list closes up.
        long frames = Time.Frame - behind.Updates;
        Frames.RunSeconds(0.7);
        Assert.Equal([12, 10], removed);
        // Both sides count the frames in which the successor was not updated, so one skipped turn
        // would raise the number by 1.
        Assert.Equal(frames, Time.Frame - behind.Updates);
        Assert.Equal([Entities.userEntity, behind], Entities.allEntity);
    }

    [Fact]
    public void ACreatureThatComesBackBeforeItHasFadedIsWhereItsNewRecordSays()
    {
        var walks = Record(10, NPC, new Vector3(3, 0, 3));
        (walks.speed, walks.move_angle) = (2, 1);
        var creature = Add(10, NPC, change: record => record.speed = 2);
        Assert.Same(creature, Entities.AddEntity(10, NPC, walks));
        // A second announcement of a creature that is present returns the same object but does not
        // adopt the record. During the fade, below, the new record itself is adopted.
        Assert.NotSame(walks, creature.pbEntityData);
        Entities.RemoveEntity(10);
        Frames.RunSeconds(0.5);

        var stands = Record(10, NPC, new Vector3(5, 0, 5));
        Assert.Same(creature, Entities.AddEntity(10, NPC, stands));
        // Long enough for the old fade to have run out. That the creature is still there, opaque
        // and at (5, 5), shows that both the removal and the earlier walk were called off.
        Frames.RunSeconds(1.5);
        Assert.Same(creature, Entities.GetEntity(10));
        Assert.Equal((stands, 1f, new Vector2(5, 5)), (creature.pbEntityData, creature.m_CurAlpha, creature.position.XZ()));
    }

    [Fact]
    public void AnotherKindUnderTheNumberOfOneThatFadesHasItsOwnModel()
    {
        const uint Ogre = 4;
        var former = Add(10, NPC).Model;
        Entities.RemoveEntity(10);
        Frames.RunSeconds(0.5);

        var ogre = Add(10, NPC, change: static record => record.sheet_id = Ogre);
        Frames.RunSeconds(1.5);
        // The fade of the former creature would have ended by now; it must not take away the entry
        // that the ogre holds under the same id.
        Assert.Same(ogre, Entities.GetEntity(10));
        Assert.Equal(Ogre, ogre.pbEntityData!.sheet_id);
        Assert.NotSame(former, ogre.Model);
    }

    [Fact]
    public void ADeadCreatureThatIsAnnouncedAliveCanDieAgain()
    {
        const int Dead = (int)EEntityStateType.EEntityState_Death;
        var creature = Add(10, NPC, change: record => record.state = Dead);
        Frames.RunSeconds(0.1);
        Entities.AddEntity(10, NPC, Record(10, NPC));
        Assert.False(creature.IsDead());
        creature.SetEntityState(EEntityStateType.EEntityState_Death);
        Frames.RunSeconds(0.1);
        // Both deaths are reported to the scripts. If the first were still remembered after the
        // new announcement, the second would be taken for no change.
        Assert.Equal("10,1 10,1", Heard("UpdateEntityState"));
    }

    [Fact]
    public void BadRecordsHarmNobody()
    {
        var user = Entities.userEntity;
        var placeless = new PBEntityData { entity_id = 10 };
        // The id of the local player cannot be taken over by a creature, and the entry for it must
        // survive the attempt.
        Assert.Null(Entities.AddEntity(UserID, NPC, Record(UserID, NPC)));
        Assert.Null(Entities.AddEntity(10, Player, placeless));
        Assert.Null(Entities.AddEntity(10, User, placeless));
        Assert.Null(Entities.AddEntity(10, (EEntityType)9, Record(10, NPC)));

        // The error has to be announced before the call that raises it.
        ExpectError("building entity 10");
        Offer(new Unbuildable(), Player);
        Assert.Null(Entities.AddEntity(10, Player, Record(10, Player)));
        Assert.Equal([user], Entities.allEntity);
        // The player whose build threw must not be left in the counts or in the list.
        Assert.Equal((user, 0, 0), (Entities.GetEntity(UserID), Entities.totalPlayerCount, Entities.realPlayerCount));

        var wild = Add(11, NPC, new Vector3(3, float.NaN, float.PositiveInfinity), record => record.angle = float.NaN);
        Frames.RunSeconds(0.1);
        // Only the unusable coordinates become 0, and the valid 3 is kept. An angle that is not a
        // number acts as 0, which faces along +X.
        Assert.Equal(new Vector3(3, 0, 0), wild.trans!.Position);
        Assert.True(wild.trans.Forward.IsCloseTo(Vector3.UnitX));
    }

    [Fact]
    public void TheLocalPlayerKeepsSlot0AndKnowsItsOwnPet()
    {
        var pet = Record(10, Pet);
        // The owner's role is the user's, which turns an ordinary Pet into a UserPet, both in its
        // class and in the record's entity_type.
        pet.pet_main_data = new PBPetMainData { owner_role_id = UserRole };
        Assert.IsType<UserPetEntity>(Entities.AddEntity(10, Pet, pet));
        Assert.Equal((uint)UserPet, pet.entity_type);

        // This removes the local player as well, so that a creature can be registered before it.
        // The user must still come first in the list.
        Entities.RemoveAllEntity();
        var early = Add(11, NPC);
        var user = Entities.AddEntity(2, User, Record(2, User));
        Assert.Equal([user, early], Entities.allEntity);

        // It even takes the id of a creature, which then must not fade out and delete the entry.
        user = Entities.AddEntity(11, User, Record(11, User));
        Frames.RunSeconds(1.5);
        Assert.Equal([user], Entities.allEntity);
        Assert.Equal((user, null), (Entities.GetEntity(11), Entities.GetEntity(2)));
    }

    [Fact]
    public void APooledObjectBeginsItsNextLifeClean()
    {
        var first = Add(10, NPC);
        first.SetMaxAlpha(0);
        first.SetInvisible(true);
        first.propertyModule.SetCurActualHp(5);
        first.PlayAddColorEffect(Color.White, duration: 5, delay: 0.2f, appearTime: 0.1f, disappearTime: 0);
        Entities.ClearEntity(10);

        var record = Record(11, NPC);
        record.angle = MathF.PI / 2;
        Assert.Same(first, Entities.AddEntity(11, NPC, record));
        // Angle 0 faces +X, so the record's quarter turn faces +Z. The transform is turned away
        // after the build, and the record's angle has to win again within the half second.
        first.trans!.Rotation = Rotations.FromEuler(0, 120, 0);
        var untinted = first.Model.add_color_val;
        // Past the 0.2 seconds of delay and the 0.1 of appearing, so a tint left from the first
        // life would be visible.
        Frames.RunSeconds(0.5);
        Assert.Equal((false, true, 0, untinted), (first.isUseFake, first.CanBeSeen(), first.propertyModule.curActualHpRef, first.Model.add_color_val));
        Assert.True(first.trans.Forward.Z > 0.999f);
    }

    [Fact]
    public void AnEmptiedHolderListIsNeverShared()
    {
        Add(20, NPC, change: record => record.owner_id = 10);
        var (first, second) = (Add(10, Player), Add(11, Player));
        Assert.Equal([20], first.m_HolderIDList);

        Entities.ClearEntity(20);
        // The first player's holder list has just run empty. If the second player were given that
        // same list while the first still refers to it, hiding the first one's holders would hide
        // this creature too.
        var held = Add(21, NPC, change: record => record.owner_id = 11);
        first.SetInvisibleIncludeHolds(true);
        Assert.False(held.isUseFake);
        second.SetInvisibleIncludeHolds(true);
        Assert.True(held.isUseFake);
    }

    private sealed class Unbuildable() : Puppet(Player)
    {
        /// <summary>
        /// Fails in the middle of being added, which AddEntity has to catch, report and undo.
        /// </summary>
        public override bool BuildEntity() => throw new InvalidOperationException("broken");
    }
}
