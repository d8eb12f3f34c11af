/*
 * Puts creatures, things, drops, missiles and pets through the entity registry and compares the
 * state and the models they end with. A test adds an entity from a record whose sheet_id picks one
 * of the rows below, changes it, lets frames pass and then reads the result. Models load over
 * several frames and can be replaced by a new shape, so tests fetch them through ModelOf at the
 * moment they need them. The registry is a singleton, which is why Dispose empties it before the
 * fixtures go.
 */
using System.Numerics;
using Client.Actor;
using Client.Entity;
using Client.Homeland;
using Client.Script;
using Client.UI;
using Client.Update;
using Engine;
using Engine.Rendering;
using Engine.UI;
using PBProto;
using static Client.Entity.EEntityType;
using static Tests.EntityFixture;

namespace Tests;

/// <summary>Creatures, things and pets with models of their own.</summary>
public sealed class CreatureTests : IDisposable
{
    private const int Small = 5, Big = 6, Thing = 7, Whirl = 8, Unfetched = 9;

    private readonly ActorFixture _actors = new();
    /// <summary>
    /// The scale of an art row multiplies with later growth: it is 1 for Small and 3 for Big.
    /// Machine 21 lists state 6 itself and gets state 5 from machine 20 through basic_ids. Row 9
    /// has an art row without scale or clips, and def_npc_id 5 names the row that stands in for it
    /// on a mini client.
    /// </summary>
    private readonly EntityFixture _entities = new("""
        CfgCreatureSheet 5 { client_info { art_id: 5 } }
        CfgCreatureSheet 6 { client_info { art_id: 6 } }
        CfgCreatureSheet 7 { creature_type: ECreature_Operation  client_info { art_id: 5 } }
        CfgCreatureSheet 8 { creature_type: ECreature_ForceField  client_info { art_id: 8 } }
        CfgCreatureArtSheet 8 { prefab_name: "beast" animator_name: "clips" controller_name: "states" scale: 1 fsm_id: 21 animation_info { name: "c0" } }
        CfgCreatureSheet 9 { can_interview: true interview_height: 1 interview_distance: 1 gather_data { gather_radius: 3 } client_info { art_id: 9 always_show: true } }
        CfgCreatureArtSheet 9 { prefab_name: "unfetched" }
        ConfFSMInfo 20 { stateList { stateType: 5 animation: "c0" } }
        ConfFSMInfo 21 { basic_ids: [20] stateList { stateType: 6 animation: "c0" } }
        CfgCreatureArtSheet 5 { prefab_name: "beast" animator_name: "clips" controller_name: "states" scale: 1 animation_info { name: "c0" } }
        CfgCreatureArtSheet 6 { prefab_name: "beast" animator_name: "clips" controller_name: "states" scale: 3 animation_info { name: "c0" } }
        CfgPetSheet 1 { pet_client { skin_list { index: 1 art_id: 5 } } }
        ConfBullet 9 { client { prefab_name: "beast" height: 1 } }
        CfgItemSheet 30 { item_client { } }
        """, ("item_entity_config", "CfgItemEntityConfig { pick_distance_client: 3 pick_speed: 1 }"),
        ("mini_client_config", "CfgMiniClientConfig { def_npcs { def_npc_id: 5 } }"));

    public void Dispose()
    {
        // The entities go first, while the tables, scripts and actors that the fixtures hold are
        // still there for their removal.
        Entities.RemoveAllEntity();
        _entities.Dispose();
        _actors.Dispose();
    }

    [Fact]
    public void AThingThatNeverMovesStillGrowsFadesAndLosesItsTint()
    {
        var thing = AddCreature(10, Thing);
        var model = ModelOf(thing);
        Frames.RunSeconds(0.5);
        // Taken before the effect starts, as the value to which the tint must return. The growth
        // takes 0.2 seconds and the tint 0.1 + 0.1 + 0.1 = 0.3, so both are over when the next
        // second has passed.
        var untinted = model.add_color_val;
        thing.ChangeScale(2, changeTime: 0.2f);
        thing.PlayAddColorEffect(Color.White, duration: 0.1f, delay: 0, appearTime: 0.1f, disappearTime: 0.1f);
        Frames.RunSeconds(1);
        Assert.Equal((2, untinted), (model.GetActorScale(), model.add_color_val));

        // With client_npc_alpha_time 1 the fade lasts one second, and isUseFake turns true at its
        // end. The 1.5 seconds leave room for that.
        thing.SetEntityActive(active: false, isImmediately: false);
        Frames.RunSeconds(1.5);
        Assert.True(thing.isUseFake);
    }

    /// <summary>
    /// State 6 stands in machine 21 itself and state 5 comes from machine 20, so a lookup that
    /// ignored basic_ids would return null for 5.
    /// </summary>
    [Fact]
    public void AForceFieldHasTheStatesThatItsMachineInherits()
        => Assert.All([5, 6], state => Assert.NotNull(((CharacterEntity)AddCreature(10, Whirl)).mStateManager.GetStateInfoByID(state)));

    [Fact]
    public void ACreatureKeepsItsGrowthAndMaterialThroughAnotherShape()
    {
        var npc = (NPCEntity)AddCreature(10, Small);
        var own = ModelOf(npc);
        npc.ChangeMaterial("silk");
        npc.ChangeScale(2, changeTime: 0);
        Frames.RunUntil(() => MaterialOf(own) == "silk");
        Frames.RunSeconds(0.1);

        // Big's art scale 3 times the growth 2 gives 6, and the new model must take over the
        // material as well.
        npc.Transform2Npc(Big, effect_id: 0);
        var shape = ModelOf(npc);
        Assert.Equal((6, "silk"), (shape.GetActorScale(), MaterialOf(shape)));

        // Both changes are made while the other shape shows. The own model has to catch up on its
        // return: art scale 1 times 4 gives 4, and the material is the prefab's again.
        npc.ClearChangeMaterial(destroy: false);
        npc.ChangeScale(4, changeTime: 0);
        Frames.RunSeconds(0.1);
        npc.RevertTransform();
        Assert.Same(own, npc.entityDisplay.ActorInstance);
        Assert.Equal((4, "beast"), (own.GetActorScale(), MaterialOf(own)));
    }

    [Fact]
    public void ACreatureWhoseModelIsStillBeingFetchedIsWhatItsOwnRowSays()
    {
        // Set before the creature is added, because its row is chosen while it is built. The sheet
        // then is Small's, yet always_show and gather_radius 3 still come from row 9, and a search
        // by sheet id 9 must still find it.
        MiniClientManager.GetInstance().m_IsMiniClient = true;
        var npc = AddCreature(10, Unfetched);
        Assert.Equal((Small, true, 3), (npc.m_CreatureSheet!.id, npc.isAlwaysVisibility, npc.gatherRadius));
        Assert.Same(npc, Entities.GetEntityBySheetID(Unfetched));
        npc.entityLogicType = EEntityLogicType.EEntityLogic_Npc;
        Assert.Equal(10, Entities.GetNeaybyNpcEntityID());
    }

    [Fact]
    public void WhatAHiddenPlayerSummonsComesIntoSightWithIt()
    {
        var owner = Add(10, Player);
        // The owner is hidden before the summoned one exists, so the newcomer has to ask for its
        // owner's state when it is built; no later notice would tell it.
        owner.SetInvisibleIncludeHolds(true);
        var record = Record(20, NPC);
        (record.sheet_id, record.owner_id) = (Small, 10);
        var summoned = (CharacterEntity)Entities.AddEntity(20, NPC, record)!;
        Assert.True(summoned.isUseFake);
        owner.SetInvisibleIncludeHolds(false);
        Frames.RunUntil(() => summoned is { isUseFake: false, m_CurAlpha: 1 });
    }

    [Fact]
    public void ACreatureCirclesAroundOneThatComesLater()
    {
        var npc = (NPCEntity)AddCreature(10, Small, new Vector3(5, 0, 0));
        // Entity 11 is not there yet, so the order has to be kept through the 0.2 seconds until it
        // arrives.
        npc.CircleAround(11, radius: 2, angleSpeed: 90);
        Frames.RunSeconds(0.2);
        var centre = Add(11, NPC);
        Frames.RunSeconds(1);
        Assert.Equal(2, Vector3.Distance(npc.trans!.Position, centre.trans!.Position), 0.01f);
        // The creature starts on the X axis, so merely closing in to the radius would leave it at
        // X = 2. A value below 1 shows that it has gone round as well, by about 90 degrees in one
        // second.
        Assert.True(npc.trans.Position.X < 1);
    }

    [Fact]
    public void AMissileKeepsItsHeightOverThePlacesThatTheServerNames()
    {
        // ConfBullet 9 has height 1, which is added to the server's places: 5 + 1 = 6 at the start
        // and again at the end, where (3, 5, 0) becomes (3, 6, 0).
        var record = Record(10, Bullet, new Vector3(0, 5, 0));
        record.sheet_id = 9;
        var missile = (CharacterEntity)Entities.AddEntity(10, Bullet, record)!;
        Assert.Equal(6, missile.position.Y, 0.01f);
        missile.SetMoveState(new Vector3(2, 5, 0), angle: 0, speed: 2, Vector3.Zero, move_angle: 0);
        Frames.RunSeconds(0.5);
        missile.SetMoveState(new Vector3(3, 5, 0), angle: 0, speed: 0, Vector3.Zero, move_angle: 0);
        Frames.RunSeconds(2);
        Assert.Equal(new Vector3(3, 6, 0), missile.position);
    }

    /// <summary>
    /// Loot right 0 leaves the drop open to everybody, UserRole is the local player's role, and the
    /// next number is somebody else's.
    /// </summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(UserRole, true)]
    [InlineData(UserRole + 1, false)]
    public void ADropIsAskedForOnlyByItsOwnerAndNotWhileItFliesToSomebody(int owner, bool isMine)
    {
        var record = Record(10, DropItem, Vector3.UnitX);
        record.item_entity = new PBItemEntity { item_info = new PBItemInfo { tpl_id = 30 }, loot_right = owner };
        var drop = (DropItemEntity)Entities.AddEntity(10, DropItem, record)!;
        Assert.Equal(isMine, drop.ValidForUser(checkPrivilegeOnly: true));
        // Picker 0 frees the drop for the player even in the case where another role owned it.
        // StartPick then sends it flying, and from there it must not be asked for again.
        drop.ChangePicker(0);
        drop.CheckUserPick();
        Assert.True(drop.ValidForUser(checkPrivilegeOnly: true));

        drop.StartPick(Entities.userEntity);
        drop.CheckUserPick();
        Assert.False(drop.ValidForUser(checkPrivilegeOnly: true));
    }

    [Fact]
    public void AThingThatIsTakenOffTheStageCountsAsLeft()
    {
        _entities.Scripts.Manager.LoadLuaContent("""
            local visits = ""
            function CallMethodFromCS.OnEntityTriggerEnter() visits = visits .. "in " end
            function CallMethodFromCS.OnEntityTriggerExit() visits = visits .. "out " end
            function CallMethodFromCS.Visits() return visits end
            """, "visits");
        var thing = AddCreature(10, Thing);
        ModelOf(thing).onTriggerEnter!();
        // Leaving the stage has to report the exit by itself, since no trigger event does so here.
        // The second entry then counts anew, which gives in, out, in.
        thing.Show(EEntityShowState.None);
        thing.Show(EEntityShowState.ShowFull);
        ModelOf(thing).onTriggerEnter!();
        Assert.Equal("in out in ", Util.Invoke<string>("CallMethodFromCS.Visits"));
    }

    [Fact]
    public void APetKeepsItsLookAndItsOwnersMaterialAlsoWhenItsModelIsBuiltAgain()
    {
        var owner = Add(10, Player);
        owner.ChangeMaterial("silk");
        var record = Record(20, Pet);
        (record.owner_id, record.pet_main_data) = (10, new PBPetMainData { pet_sheet_id = 1, pet_skin_index = 1 });
        var pet = (PetEntity)Entities.AddEntity(20, Pet, record)!;
        pet.SetMaxAlpha(0.5f);
        pet.ChangeScale(2, changeTime: 0);
        Frames.RunUntil(() => ModelOf(pet).GetActorScale() == 2);
        // This has the model built again, so the loop below asks for ModelOf(pet) at each try; an
        // instance kept from before would be the old one.
        pet.OnMiniResUpdateComplete(isSuccess: true, args: null);
        Frames.RunUntil(() => MaterialOf(ModelOf(pet)) == "silk");
        Assert.Equal((0.5f, 2), (ModelOf(pet).GetMaxAlpha(), ModelOf(pet).GetActorScale()));
    }

    [Fact]
    public void APetThatCameWhileItsOwnerLayDeadAppearsWithTheRevival()
    {
        // The player dies before the pet is added, so the pet is hidden from its start. The
        // revival call alone must show it, as no frame runs before the last check.
        Entities.userEntity!.SetEntityState(EEntityStateType.EEntityState_Death);
        var record = Record(20, Pet);
        (record.owner_id, record.pet_main_data) = (UserID, new PBPetMainData { pet_sheet_id = 1, pet_skin_index = 1, owner_role_id = UserRole });
        var pet = Entities.AddEntity(20, Pet, record)!;
        Assert.True(pet.isUseFake);
        CallHostFromLua.OnEntityRevive(UserID);
        Assert.False(pet.isUseFake);
    }

    [Fact]
    public void ABuildingThatIsBeingPlacedLoadsHoweverFarThePlayerStands()
    {
        ClientEntityManager.CreateNewEntityID(); // the first is the player's here
        var clients = ClientEntityManager.GetInstance();
        // At 90 metres the building lies far beyond the 20 within which entities show, so it loads
        // just because it is being placed.
        var building = clients.CreateClientEntity(Small, mapIdList: "", mapId: 0, new Vector3(90, 0, 0), angle: 0, checkExist: false);
        building.BuildingItemId = 1;
        bool hasLoaded = false;
        // Set before the first update of the client entities, so that the end of the loading
        // cannot be missed.
        building.LoadedCallback = (success, _) => hasLoaded = success;
        HomelandBuildModeManager.GetInstance().ChangeBuildMode(isBuildMode: true, isBatchMode: false);
        clients.OnUpdate(0);
        Frames.RunUntil(() => hasLoaded);
    }

    [Fact]
    public void AMarkerOnTheMapFollowsAClientCreatureAndStaysWhereThatWasLast()
    {
        ClientEntityManager.CreateNewEntityID(); // the first is the player's here
        var clients = ClientEntityManager.GetInstance();
        var creature = clients.CreateClientEntity(Small, mapIdList: "", mapId: 0, new Vector3(3, 0, 4), angle: 0, checkExist: false);
        var marker = RectTransform.New("marker").Owner.AddComponent<UIMapInfoUpdate>();
        marker.SetClientInfo(creature.m_EntityID);
        clients.OnUpdate(0);
        // The map shows world X and Z as its X and Y, so (8, 0, 4) becomes (8, 4, 0). The creature
        // was made at X = 3, hence 8 proves that the marker reads the living entity.
        creature.m_ReallyEntity!.SetPosition(new Vector3(8, 0, 4));
        FrameLoop.RunFrame(0.01);
        Assert.Equal(new Vector3(8, 4, 0), marker.Transform.LocalPosition);

        clients.DestoryClientEntity(Small);
        FrameLoop.RunFrame(0.01);
        Assert.Equal(new Vector3(8, 4, 0), marker.Transform.LocalPosition);
    }

    /// <summary>
    /// Enters the row under the kind NPC whatever its creature_type says, so the result is cast to
    /// the common base; tests that need more cast it further.
    /// </summary>
    private static CharacterEntity AddCreature(int id, int row, Vector3 place = default)
    {
        var record = Record(id, NPC, place);
        record.sheet_id = (uint)row;
        return (CharacterEntity)Entities.AddEntity(id, NPC, record)!;
    }

    /// <summary>
    /// Takes the instance that is shown now, which after a change of shape is another one than
    /// before.
    /// </summary>
    private static CharacterInstance ModelOf(CharacterEntity entity) => ActorFixture.Built(entity.entityDisplay.characterInstance!);

    private static string MaterialOf(CharacterInstance model) => model.actorObj!.GetComponentInChildren<SkinnedRenderer>()!.SharedMaterial!.Name;
}
