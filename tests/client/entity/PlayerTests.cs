/*
 * Checks how a player's look, weapon and abilities are settled from fashions, transforms, buffs
 * and visibility, by driving the client's entity classes and reading back mesh names, weapon lists
 * and flags. Most tests put a player into the world with Add, change it, and compare the names
 * that Meshes gives, which are expected in alphabetical order; Transform wraps the two ways of
 * taking another shape. Each test case has its own fixture, but Entities and the switches on
 * MiniClientManager and PlayerEntity are reached through statics. Where an effect needs time, the
 * test lets Frames run before it looks.
 */
using System.Numerics;
using Client.Actor;
using Client.Combat;
using Client.Entity;
using Client.Update;
using Engine;
using PBProto;
using static Tests.PlayerFixture;

namespace Tests;

public sealed class PlayerTests : IDisposable
{
    /// <summary>
    /// xUnit creates the class anew for each test case, so each row of a theory gets its own
    /// fixture too, and Dispose ends it afterwards.
    /// </summary>
    private readonly PlayerFixture _fixture = new();

    private static EntityManager Entities => EntityFixture.Entities;

    public void Dispose() => _fixture.Dispose();

    /// <summary>
    /// The first two rows differ only in the camp and expect models 2 and 3, so the camp must take
    /// part in the choice. A lookup without a result gives null, which fails as an unequal value
    /// and not as an exception.
    /// </summary>
    [Theory]
    [InlineData(1, 1, 2)]
    [InlineData(1, 2, 3)]
    [InlineData(2, 2, 4)]
    public void AFashionHasTheModelOfTheCampOrTheLastOneForAnyCamp(int occupation, int camp, int model)
        => Assert.Equal(model, FashionShowExtend.GetConfFashionModuelInfo(13, occupation, gender: 1, camp)?.model_id);

    [Fact]
    public void TheWearersDyesGoBeforeThoseOfTheTable()
    {
        // The fashion carries no colour yet, so the single red that comes back has to be the
        // table's.
        var fashion = new PBFashionShowData { id = Coat };
        Assert.Equal([new Color(1, 0, 0, 1)], FashionShowExtend.GetActorElementMatColor(fashion, 1, 1));

        // Channels go in as 0 to 255 and come out divided by 255: 51 becomes 0.2 and 255 becomes
        // 1. A red of -1 turns all three channels into -1, whatever green and blue hold, while
        // alpha is 1 in both cases.
        fashion.color.AddRange([new() { r = 51, g = 0, b = 255 }, new() { r = -1, g = 5, b = 5 }]);
        Assert.Equal([new Color(0.2f, 0, 1, 1), new Color(-1, -1, -1, 1)], FashionShowExtend.GetActorElementMatColor(fashion, 1, 1));
    }

    /// <summary>
    /// Gown and Braid are both known and are worn as they are, without a face being added. With an
    /// Unknown among them, the defaults coat, curls and face fill only the parts that are still
    /// open: Braid keeps the hair, so the curls stay away. An empty list gives the whole default
    /// look.
    /// </summary>
    [Theory]
    [InlineData(new[] { Gown, Braid }, "braid gown")]
    [InlineData(new[] { Unknown, Braid, Face }, "braid coat face")]
    [InlineData(new[] { 13, Braid }, "braid coat face")]
    [InlineData(new[] { Unknown }, "coat curls face")]
    [InlineData(new int[0], "coat curls face")]
    public void WhatTheTablesLackOfALookComesFromTheDefaultFashions(int[] fashions, string meshes)
    {
        // The weapon id is one that the tables lack as well. Unlike clothes, a weapon gets no
        // default: the list stays empty.
        var player = Add(10, fashions, record => record.role_main_data!.shenbing_id = Unknown);
        Assert.Equal(meshes, Meshes(player));
        Assert.Empty(player.mWeaponData.weaponList);

        // The detour over a lone coat shows that nothing of the former outfit is left on, and that
        // ChangeFashion arrives at the same look as the first build did.
        player.ChangeFashion(0, [Coat]);
        Assert.Equal("coat", Meshes(player));
        player.ChangeFashion(0, fashions);
        Assert.Equal(meshes, Meshes(player));
    }

    /// <summary>
    /// Only a micro client with hair 23 reports something missing. Then the body changes too: the
    /// coat replaces the gown, although the gown itself is not what is lacking.
    /// </summary>
    [Theory]
    [InlineData(false, 23, "gown", 0)]
    [InlineData(true, Braid, "gown", 0)]
    [InlineData(true, 23, "coat", 1)]
    public void AMicroClientThatLacksOneMeshShowsTheWholeDefaultOutfit(bool isMicro, int hair, string body, int missingCount)
    {
        MiniClientManager.GetInstance().m_IsMiniClient = isMicro;
        List<string>? missing = null;
        var fashions = PlayerInstanceUtils.FashionsOf([Gown, hair]).show_data;
        var data = PlayerInstanceUtils.GetActorData("frame", "clips", null, fashions, occ: 1, gender: 1, camp: 0, weaponId: 0, checkRes: true, ref missing);
        Assert.Equal(body, data.characterResInfo!.GetActorElementInfo(EActorElementType.EActorElement_Body)!.meshName);
        // The list is handed in as null and may still be null if nothing was missing, so null
        // counts as 0.
        Assert.Equal(missingCount, missing?.Count ?? 0);
    }

    [Fact]
    public void TheChosenClothesComeBackWhenTheMissingPartIsExchanged()
    {
        MiniClientManager.GetInstance().m_IsMiniClient = true;
        List<string>? missing = null;
        var fashions = PlayerInstanceUtils.FashionsOf([Gown, 23]).show_data;
        var model = PlayerInstanceUtils.CreateInstance(0, occ: 1, gender: 1, camp: 0, fashions, other_data: null, ref missing)!;
        Assert.Equal("coat", ActorFixture.Part(ActorFixture.Built(model), "body").Mesh!.Name);

        // Only the hair is exchanged, yet the body must turn from coat to gown. With Braid nothing
        // is missing any more, so the clothes asked for at creation apply again; swapping just the
        // one mesh would leave the coat on.
        PlayerInstanceUtils.ChangeInstanceElementRes(model, occ: 1, gender: 1, camp: 0, new PBFashionShowData { id = Braid }, ref missing, user_high: true, layer: 0);
        ActorFixture.Built(model);
        Assert.Equal(("gown", "braid"), (ActorFixture.Part(model, "body").Mesh!.Name, ActorFixture.Part(model, "hair").Mesh!.Name));
    }

    [Fact]
    public void SwitchingFashionsOffDressesOtherPlayersAlikeUntilTheyAreOnAgain()
    {
        var player = Add(10, [Gown, Braid]);
        Entities.disableFashion = true;
        Assert.Equal("coat curls face", Meshes(player));
        // The new choice arrives while fashions are off. It must not show yet, but it must not be
        // lost either: afterwards the player wears curls and gown, not the earlier braid.
        Entities.OnSceneFashionDataChange(10, PlayerInstanceUtils.FashionsOf([Gown, Curls]));
        Assert.Equal("coat curls face", Meshes(player));
        Entities.disableFashion = false;
        Assert.Equal("curls gown", Meshes(player));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhatChangesDuringATransformIsWornAfterIt(bool isMecha)
    {
        var player = Add(10, [Coat, Curls, Face]);
        // The player's own actor is kept for comparison: during the transform it has to be
        // inactive, and afterwards the same instance must return, not a rebuilt one.
        var own = ActorFixture.Built(player.entityDisplay.ActorInstance!);
        Transform(player, isMecha);
        // Both changes reach the player while another actor is on show. The shape's meshes must
        // not react to the fashion, and the own actor has to catch up with clothes and position on
        // its return.
        player.ChangeFashion(0, [Gown, Curls]);
        player.SetPosition(3, 0, 4);
        Assert.Equal(isMecha ? "braid face gown" : "beast", Meshes(player));
        Assert.False(own.Owner.ActiveSelf);

        player.RevertTransform();
        Assert.Same(own, player.entityDisplay.ActorInstance);
        Assert.Equal("curls gown", Meshes(player));
        Assert.Equal(player.position, own.trans.Position);
    }

    [Fact]
    public void TheOwnWeaponObeysAgainAfterAMecha()
    {
        var player = Add(10, [Coat]);
        var blade = Assert.Single(player.mWeaponData.weaponList);
        Transform(player, isMecha: true);
        // While the mecha lasts, the list holds the mecha's weapon in place of the own blade.
        Assert.NotSame(blade, Assert.Single(player.mWeaponData.weaponList));

        player.RevertTransform();
        // This acts on whatever weapon the player now counts as its own. Had the list kept the
        // mecha's weapon, the blade would remain active.
        player.SetWeaponActive(false);
        Assert.False(blade.Owner.ActiveSelf);
    }

    [Fact]
    public void AShapeThatCannotBeBuiltLeavesThePlayerInSight()
    {
        var player = Add(10, [Coat]);
        // Three shapes in a row that cannot be built: two NPC rows and a mecha of an unknown
        // fashion. The look is checked once at the end, so no failed attempt may spoil it or upset
        // the next call.
        player.Transform2Npc(Unknown, 0, show_jump: false);
        player.Transform2Npc(6, 0, show_jump: false);
        player.Transform2Mecha([Unknown], Blade, 0, is_bianshen: false, fsm: false);
        Assert.Equal("coat", Meshes(player));
        Assert.True(player.trans!.Owner.IsActive);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void WhateverBuffsComeAndGoTheRemainingOnesDecideOnShapeAndBans(int seed)
    {
        // A fixed seed makes each sequence repeatable, and the message below names the step and
        // the active buffs.
        var random = new Random(seed);
        var player = Add(10, [Coat]);
        Frames.RunSeconds(0.1);
        List<(int Id, int Row)> active = [];
        for (int step = 1; step <= 60; step++)
        {
            // If any buff is active, one ends with a chance of two in five. Otherwise one is
            // added, but with four already active the step changes nothing.
            if (active.Count > 0 && random.Next(5) < 2)
            {
                var ended = active[random.Next(active.Count)];
                active.Remove(ended);
                player.buffModule.RemoveBuff(ended.Id);
            }
            else if (active.Count < 4)
            {
                // The newest buff goes to the front, which the search for the shape relies on. The
                // step number serves as id and is thus unique, while the same row, 1 to 4, may be
                // active several times.
                active.Insert(0, (step, random.Next(1, 5)));
                player.buffModule.AddBuff(new BuffNotice(step, active[0].Row, RemainTime: -1, AllTime: 0));
            }
            // In a third of the steps no frame runs and nothing is checked, so several changes
            // pile up before the player is updated.
            if (random.Next(3) == 0)
                continue;

            Frames.RunSeconds(0.05);
            bool Has(params int[] rows) => active.Exists(buff => rows.Contains(buff.Row));
            // The newest buff of row 1 or 2 sets the shape, while bans add up over all buffs. With
            // rows 3, 2, 1 from new to old the shape is 7, tank movement is on, skills are
            // changed, the pet is hidden and qinggong is barred, but the player is not invisible.
            // If Find has no match it yields row 0, hence shape 0.
            int shape = active.Find(buff => buff.Row is 1 or 2).Row switch { 1 => Beast, 2 => 7, _ => 0 };
            var expected = (shape, shape == 7, Has(2, 3), Has(1, 3), Has(3, 4), Has(4));
            var found = (player.mTransformNpcId, player.TankMoveActive, player.m_IsChangeSkill, player.m_IsHidePet, player.notAllowQinggong, player.IsInvisible());
            Assert.True(expected == found, $"step {step}, under {string.Join(' ', active)}: {found} in place of {expected}");
        }
    }

    [Fact]
    public void APlayerThatWasAFakeDuringItsTransformComesBackAsItIsNow()
    {
        var player = Add(10, [Coat], place: new Vector3(100, 0, 0));
        player.OnChangeShowState(disable: true);
        Transform(player, isMecha: false);
        Assert.True(player.entityDisplay.ActorInstance!.isFake);

        // The reason for being a fake ends while the beast is worn. The return must go by the
        // present state, or the player would come back without its coat.
        player.isAlwaysVisibility = true;
        player.RevertTransform();
        Assert.Equal("coat", Meshes(player));
    }

    [Fact]
    public void WeaponOrTransformWinOverSwimming()
    {
        var player = Add(10, [Coat], record => record.role_main_data!.shenbing_id = 0);
        Assert.Equal("c0", player.GetCurStand());
        // Swimming stays on to the end of the test, so c2 and c3 show that weapon and mecha
        // outrank it, and the last c2 that the weapon counts again after the mecha.
        player.is_swim = true;
        Assert.Equal("c1", player.GetCurStand());
        player.ChangeWeapon(Blade, replayAni: true);
        Assert.Equal("c2", player.GetCurStand());
        Transform(player, isMecha: true);
        Assert.Equal("c3", player.GetCurStand());
        player.RevertTransform();
        Assert.Equal("c2", player.GetCurStand());
    }

    [Fact]
    public void APlayerThatLeavesInAnyShapeLeavesNothingToTheNextOne()
    {
        // Both records carry a mecha, so the second player could enter one too if a flag of the
        // first survived.
        static void HasMecha(PBEntityData record) => record.mecha = new PBEntityMecha { mecha_dressed_fashion = { Heart } };

        var first = Add(10, [Coat], HasMecha);
        // One shape is put over another, then a mecha is entered and a weapon fade started, so
        // that the entity is cleared with as much unfinished state as possible.
        Transform(first, isMecha: true);
        Transform(first, isMecha: false);
        Meshes(first);
        first.EnterFsmMecha();
        first.PlayWeaponAlpha(0, delay: 0, duration: 0.1f, null);
        Entities.ClearEntity(10);
        Assert.Empty(ActorFixture.UsedKeys);

        var second = Add(11, [Gown], HasMecha);
        // The pool hands out the same object again; without that the checks below would prove
        // nothing.
        Assert.Same(first, second);
        Assert.Equal("gown", Meshes(second));
        // Longer than the 0.1 seconds of the first player's weapon fade, so a leftover fade would
        // have shown by now.
        Frames.RunSeconds(0.5);
        Assert.False(second.IsTransform() || second.enterMechaByFsm);
        Assert.Equal(1, second.entityDisplay.ActorInstance!.weapon_alpha_val);
    }

    [Fact]
    public void TheCouplesEffectEndsFurtherApartThanItBegins()
    {
        var player = Add(10, [Coat], record => record.role_main_data!.marry_data = new PBSceneMarryData { partener_id = 11 });
        var partner = Add(11, [Coat]);
        PlayerEntity.enableUpdateFashionCoupleAfx = true;
        // The order matters, as each distance meets the state left by the one before. At 6 the
        // effect does not begin, at 5 it does, at 7.9 it lasts, at 8.1 it ends, and back at 6 it
        // stays off.
        foreach (var (distance, effect) in (ReadOnlySpan<(float, int)>)[(6, 0), (5, 70), (7.9f, 70), (8.1f, 0), (6, 0)])
        {
            partner.SetPosition(player.position + Vector3.UnitX * distance);
            // The distance is looked at only periodically, so the test waits for more than one
            // full period after the move.
            long nextCheck = Time.Frame + EntityManager.PeriodicCheckFrames;
            Frames.RunUntil(() => Time.Frame > nextCheck);
            Assert.Equal(effect, player.GetFashionCoupleAfx());
        }
    }

    [Fact]
    public void TheCapsuleGrowsWithTheFigure()
    {
        var player = Add(10, [Coat], record => record.fashion_view!.figure_data.Add(new PBFigureData { part_index = 0, part_scale = 1.1f }));
        player.SetControllerBound(centerOffsetY: 0.5f, null);
        var capsule = player.entityDisplay.ActorInstance!.characterController;
        // The scale of 1.1 gives a height of 2.2. The centre lies at half of that plus the offset,
        // 1.1 + 0.5 = 1.6; a scaled offset would give 1.65.
        Assert.Equal(2.2f, capsule.Height, 0.001f);
        Assert.Equal(1.6f, capsule.Centre.Y, 0.001f);
    }

    [Fact]
    public void WhomAPlayerCarriedLeavesWithoutAFade()
    {
        var player = Add(10, [Coat]);
        var record = EntityFixture.Record(20, EEntityType.NPC);
        (record.sheet_id, record.attached_entity_id) = (Beast, 10);
        EntityFixture.Entities.AddEntity(20, EEntityType.NPC, record);
        Frames.RunSeconds(0.5);
        Assert.Equal(20, player.pbEntityData!.attach_entity_id);
        // No frame runs between the removal and the check, so the NPC must be gone at once and the
        // player's link to it reset to 0.
        EntityFixture.Entities.RemoveEntity(20);
        Assert.Equal((null, 0), (EntityFixture.Entities.GetEntity(20), player.pbEntityData.attach_entity_id));
    }

    [Fact]
    public void APetThatIsSwitchedOffNeverShowsWhenItsOwnerComesIntoSight()
    {
        var player = Add(10, [Coat], place: new Vector3(100, 0, 0));
        var pet = EntityFixture.AddPet(20, owner: 10);
        Frames.RunSeconds(0.5);
        EntityFixture.Entities.canShowPet = false;
        player.SetPosition(Vector3.Zero);
        // The wait ends as soon as either of the two is real. A pet that turned real before its
        // owner, or in the same frame, would fail the next check.
        Frames.RunUntil(() => !player.isUseFake || !pet.isUseFake);
        Assert.True(pet.isUseFake);
        EntityFixture.Entities.canShowPet = true;
        Frames.RunUntil(() => !pet.isUseFake);
    }

    [Fact]
    public void CopiesAreNeverFakesAndCountAsNoPlayer()
    {
        var player = Add(10, [Gown, Braid], place: new Vector3(100, 0, 0));
        var dialog = player.CloneDialogEntity()!;
        // The wardrobe copy wears the clothes passed in here, whereas the dialog copy takes over
        // the player's own.
        var wardrobe = player.CloneFakeEntityByOcc(EEntityType.Wardrobe_Player, Blade, [Coat, Braid], (EOccupationType)1, specID: 0)!;
        // Each kind of copy has its own negative offset, so neither id collides with the player's
        // or the other copy's. Both show real meshes although the player stands 100 away.
        Assert.Equal((10 - 50000000, "braid gown"), (dialog.entityID, Meshes(dialog)));
        Assert.Equal((10 - 60000000, "braid coat"), (wardrobe.entityID, Meshes(wardrobe)));
        Assert.Equal(1, Entities.totalPlayerCount);

        ((PlayerEntity)dialog).ChangeFashionDisable();
        Assert.Empty(((PlayerEntity)dialog).mWeaponData.weaponList);
    }

    [Fact]
    public void TheDoubleInATalkGoesWithoutTheFashionsThatThePlayerHasSwitchedOff()
    {
        Entities.disable_userFashion = true;
        Assert.Equal("coat curls face", Meshes(Add(10, [Gown, Braid]).CloneDialogEntity()!));
    }

    private static void Transform(PlayerEntity player, bool isMecha)
    {
        // Heart dresses the mecha in braid, face and gown, and Blade arms it; Beast has a single
        // mesh of its own name.
        if (isMecha)
            player.Transform2Mecha([Heart], Blade, 0, is_bianshen: false, fsm: false);
        else
            player.Transform2Npc(Beast, 0, show_jump: false);
    }
}
