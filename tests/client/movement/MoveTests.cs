/*
 * Moves entities through whole frames of the game loop and checks where they end up, and in some
 * tests how far they get in one frame. The constructor lays a flat ground and adds player 2; tests
 * then act on it as the server would, with SetMoveState, or start pushes, charges, jumps and leaps
 * through Moves. Run advances in steps of Frame, while tests that call FrameLoop.RunFrame
 * themselves want longer frames. The jump heights and the navigation mesh are static: tests set
 * the heights they count on, and those that put a mesh in use take it out again at the end.
 */
using System.Numerics;
using Client.Actor;
using Client.Config;
using Client.Core;
using Client.Entity;
using Client.Movement;
using Engine;
using Engine.Navigation;
using Engine.Physics;
using Engine.Rendering;
using PBProto;
using Solen.Common.Config;
using static Tests.EntityFixture;

namespace Tests;

public sealed class MoveTests : IDisposable
{
    /// <summary>
    /// Seconds per step of Run. Speeds turn into steps through it: 5 a second is 0.1 a frame.
    /// </summary>
    private const float Frame = 0.02f;
    /// <summary>
    /// An entity at rest stands this far above the surface below it, so expected heights are the
    /// surface plus this.
    /// </summary>
    private const float Ground = 0.01f;

    /// <summary>Whoever comes down by itself may stay this little above the ground: smaller changes of height are left out.</summary>
    private const float LandingTolerance = 0.003f;

    /// <summary>
    /// The three rows are the shapes that AForceFieldHoldsWhatLiesInItsShape picks by sheet_id: a
    /// ring from 2 to 5, a sector of 30 degrees and a rectangle of 8 by 2.
    /// </summary>
    private readonly EntityFixture _fixture = new("""
        CfgCreatureSheet 1 { force_field { type: EForceField_Circle inner_radius: 2 outer_radius: 5 } client_info { art_id: 1 } }
        CfgCreatureSheet 2 { force_field { type: EForceField_Sector outer_radius: 5 sector_angle: 30 } client_info { art_id: 1 } }
        CfgCreatureSheet 3 { force_field { type: EForceField_Rect length: 8 width: 2 } client_info { art_id: 1 } }
        """);

    private readonly Puppet _other;

    public MoveTests()
    {
        // Deep enough for the longest fall here, from 30.
        // WhoIsThrownBelowARoofComesDownOnTheGround lowers it.
        SettingMgr.GetInstance().cfg_setting!.common!.drop_height_limit = 50;
        // A block 2 high with its middle at -1 has its top at height 0.
        AddBlock(new Vector3(0, -1, 0), new Vector3(400, 2, 400));
        _other = Add(2, EEntityType.Player);
        _other.isAlwaysVisibility = true;
        Run(2 * Frame);
    }

    private MoveModule Moves => _other.m_MoveModule;

    public void Dispose() => _fixture.Dispose();

    [Theory]
    [InlineData(0.09f, false)]
    [InlineData(3.9f, true)]
    [InlineData(4.1f, false)]
    public void ARemoteStopGlidesOnlyOverAMiddlingDistance(float distance, bool glides)
    {
        _other.SetMoveState(new Vector3(distance, 0, 0), angle: 0, speed: 0, Vector3.Zero, move_angle: 0);
        Assert.Equal(glides, Moves.m_CurBaseMove != null);

        // A glide takes about 0.2 s whatever the distance: half the way is done after 0.1 s and
        // all of it after 0.24 s. At 0.09 and 4.1 there is no glide, and the entity is already at
        // its goal by the first check.
        Run(0.1f);
        Assert.Equal(glides ? distance / 2 : distance, _other.position.X, 0.01f);
        Run(0.14f);
        Assert.Equal(distance, _other.position.X);
        Assert.Null(Moves.m_CurBaseMove);
    }

    [Theory]
    [InlineData(1.9f, false)]
    [InlineData(2.1f, true)]
    public void TheServersHeightCountsOnlyWhenItIsFarOff(float height, bool isTaken)
    {
        // The limit lies between the two rows: 1.9 is ignored and the entity stays on the ground,
        // 2.1 is taken over.
        _other.SetMoveState(new Vector3(0, height, 0), angle: 0, speed: 0, Vector3.Zero, move_angle: 0);
        Assert.Equal(isTaken ? height : Ground, _other.position.Y, 0.001f);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void FiveLateStatesASecondNeverPutARunnerInPlace(int seed)
    {
        const float Speed = 6;
        var random = new Random(seed);
        // States that have been sent but not yet received, in the order in which they fall due.
        var underWay = new Queue<(float Due, Vector3 Place, float Angle)>();
        var (place, angle, due) = (Vector3.Zero, 0f, 0f);
        for (int frame = 0; frame < 1500; frame++)
        {
            float now = frame * Frame;
            // Every tenth frame is 0.2 s, so five states a second, each up to 0.2 s late. The Max
            // keeps a state from falling due before the one sent ahead of it, as the loop below
            // looks at the front of the queue alone.
            if (frame % 10 == 0)
            {
                angle += (random.NextSingle() - 0.5f) * 2;
                underWay.Enqueue((due = MathF.Max(due, now + random.NextSingle() * 0.2f), place, angle));
            }

            Vector3 before = _other.position;
            while (underWay.TryPeek(out var state) && state.Due <= now)
                _other.SetMoveState(underWay.Dequeue().Place, state.Angle, Speed, Vector3.Zero, state.Angle);
            Run(Frame);
            // The runner's true place moves on after the state was noted, so what arrives later is
            // out of date by its delay.
            place += Zk_Utils.RadianToVector3(angle) * Speed * Frame;

            // A runner who has to catch up may go at twice its speed, 0.24 a frame, but may not
            // leap.
            Assert.InRange(Zk_Utils.GetDistance(before, _other.position), 0, 2 * Speed * Frame + 0.001f);
            // Beyond this distance the true place and the shown one would have drifted too far
            // apart.
            Assert.InRange(Zk_Utils.GetDistance(place, _other.position), 0, BaseMove.C_FORCE_RESET_DIS);
        }
    }

    /// <summary>Word of the stop comes late, when the runner is seen beyond it.</summary>
    [Fact]
    public void ARunnerIsNeverSeenToStopOrJumpForAFrame()
    {
        const float Speed = 5, Step = Speed * Frame;
        _other.SetMoveState(Vector3.Zero, angle: 0, Speed, Vector3.Zero, move_angle: 0);
        for (int frame = 0; frame < 100; frame++)
        {
            float before = _other.position.X;
            // The states tell of a place 0.4 ahead in frames 10, 50 and 90 and 0.4 behind in
            // frames 30 and 70. That is four steps of 0.1, yet each frame must cover 0.05 to 0.15,
            // so the difference has to be spread over several frames.
            if (frame % 20 == 10)
                _other.SetMoveState(new Vector3(before + (frame % 40 == 10 ? 0.4f : -0.4f), 0, 0), angle: 0, Speed, Vector3.Zero, move_angle: 0);
            Run(Frame);
            Assert.InRange(_other.position.X - before, Step / 2, Step * 3 / 2);
        }

        float end = _other.position.X - 0.4f;
        _other.SetMoveState(new Vector3(end, 0, 0), angle: 0, speed: 0, Vector3.Zero, move_angle: 0);
        Run(Frame);
        // One frame after the late stop the runner may have gone back by less than 0.1 and not
        // forward at all; the rest follows within 0.3 s.
        Assert.InRange(_other.position.X - end, 0.3f, 0.4f);
        Run(0.3f);
        Assert.Equal(end, _other.position.X, 0.001f);
    }

    [Fact]
    public void WhatAPlayerToldBeforeItHeardOfAPushDoesNotSetItBack()
    {
        Moves.PassiveMove(new Vector3(4, 0, 0), forceTime: 0.3f, moveType: 0, easeType: 0);
        _other.SetMoveState(new Vector3(0.5f, 0, 0), angle: 0, speed: 5, Vector3.Zero, move_angle: 0);
        // Twice as long as the push, so that a pull back to 0.5 after its end would show as well.
        Run(0.6f);
        Assert.Equal(4, _other.position.X, 0.01f);
    }

    [Fact]
    public void AManualMoveClosesInByOneAndAHalfStepsAndStopsOnItsGoal()
    {
        var pet = Add(3, EEntityType.UserPet);
        pet.m_MoveModule.moveSpeed = 4;
        // The goal's height of 7 has no say: the pet ends on the ground.
        pet.MoveToPosition(new Vector3(1, 7, 0), Vector3.UnitY, 4);

        // At speed 4 a frame of 0.1 s is a step of 0.4, and one and a half of them make 0.6. The
        // second frame would reach 1.2 but is cut at the goal.
        FrameLoop.RunFrame(0.1);
        Assert.Equal(0.6f, pet.position.X, 0.001f);
        FrameLoop.RunFrame(0.1);
        Assert.Equal(new Vector3(1, Ground, 0), pet.position);
        Assert.False(pet.m_MoveModule.IsClientMoving());
    }

    [Fact]
    public void AThrowHopsAndCannotBeSteeredAndThenTheServersMoveGoesOn()
    {
        Moves.PassiveMove(new Vector3(4, 0, 0), forceTime: 1, PassiveMove.Thrown, easeType: 0);
        // This state comes during the throw. It has to wait for the end of it but must not be
        // lost, whereas MoveToPosition is refused outright.
        _other.SetMoveState(new Vector3(4, 0, 0), MathF.PI / 2, speed: 2, Vector3.Zero, MathF.PI / 2);
        Assert.False(_other.MoveToPosition(Vector3.One, Vector3.UnitX, 1));

        // Half of the time is half of the way, x 2, and the top of a hop of 0.5.
        Run(0.5f);
        Assert.InRange(Vector3.Distance(new Vector3(2, 0.5f + Ground, 0), _other.position), 0, 0.01f);
        // One second of throw is over by now and one second of the server's move has run: speed 2
        // at an angle of a quarter turn, which leads along z, gives z 2.
        Run(1.5f);
        Assert.InRange(Vector3.Distance(new Vector3(4, Ground, 2), _other.position), 0, 0.1f);
    }

    [Theory]
    [InlineData(1.5f, 2, 20, 0)]
    [InlineData(10, 2, 20, 8)]
    [InlineData(10, 2, 3, 3)]
    [InlineData(15, 2, 20, 10.4f)]
    public void AChargeEndsNearItsTargetOrWhenItHasRunOut(float target, float nearest, float furthest, float end)
    {
        // The mesh ends at 10.5, which is what stops the charge at 15 in the last row. The others
        // end because the target is within 2 already, because 10 - 2 = 8 is reached, or because
        // the furthest way of 3 is used up.
        Navigation.Use(Field(end: 10.5f));
        Add(3, EEntityType.NPC, new Vector3(target, 0, 0));
        Moves.LockTargetMove(3, speed: 10, nearest, furthest);
        Run(1.2f);
        Navigation.Use(null);

        // The charge covers 0.2 in a frame, so it may be out by one step.
        Assert.Equal(end, _other.position.X, 0.21f);
        Assert.False(Moves.IsLockTargetMove());
    }

    [Fact]
    public void NoFrameIsLongEnoughToLeadAChargeOverAGapInTheMesh()
    {
        // The mesh has a gap from 5 to 7. A frame of 0.3 s at speed 15 is a step of 4.5, so the
        // second one, from 4.5 to 9, would begin and end on the mesh and miss the gap if its end
        // alone were looked at.
        Navigation.Use(Field(end: 5, (7, 20)));
        Add(3, EEntityType.NPC, new Vector3(12, 0, 0));
        Moves.LockTargetMove(3, speed: 15, minDistance: 1, maxDistance: 20);
        for (int i = 0; i < 5; i++)
            FrameLoop.RunFrame(0.3);
        Navigation.Use(null);
        Assert.InRange(_other.position.X, 4.5f, 5.2f);
    }

    /// <summary>The push would pull it back in every frame. Where it stops, the server says only once.</summary>
    [Fact]
    public void AChargeTakesOverFromAPushAndEndsWhereTheServerHasSeenTheStop()
    {
        Navigation.Use(Field());
        Add(3, EEntityType.NPC, new Vector3(0, 0, 10));
        Moves.PassiveMove(new Vector3(-4, 0, 0), forceTime: 2, moveType: 0, easeType: 0);
        // The push still has 1.8 s to go when the charge begins.
        Run(0.2f);
        Moves.LockTargetMove(3, speed: 10, minDistance: 2, maxDistance: 20);
        Run(0.5f);
        Assert.Equal(5, _other.position.Z, 0.2f);

        // The stop arrives while the charge is at about 5. Left to itself it would end at 10 - 2 =
        // 8, but the server's 7 is where it has to stand.
        _other.SetMoveState(new Vector3(0, 0, 7), angle: 0, speed: 0, Vector3.Zero, move_angle: 0);
        Run(1);
        Navigation.Use(null);
        Assert.Equal(new Vector3(0, Ground, 7), _other.position);
    }

    [Fact]
    public void WhoseChargeIsAlsoToldAsAMoveDoesNotRunTheWayAgain()
    {
        Navigation.Use(Field());
        var boar = Add(3, EEntityType.NPC);
        Add(4, EEntityType.NPC, new Vector3(0, 0, 10));
        boar.isAlwaysVisibility = true;
        boar.m_MoveModule.LockTargetMove(4, speed: 10, minDistance: 1, maxDistance: 20);
        // The same run told a second time, from its starting point. Taking it as a new move would
        // start from there again.
        boar.SetMoveState(Vector3.Zero, MathF.PI / 2, speed: 10, Vector3.Zero, MathF.PI / 2);
        float last = 0;
        for (int i = 0; i < 50; i++)
        {
            Run(Frame);
            // No step back is allowed, and none much above the 0.2 that speed 10 makes in a frame.
            Assert.InRange(boar.position.Z, last, last + 0.5f);
            last = boar.position.Z;
        }

        Navigation.Use(null);
        Assert.InRange(last, 9, 11);
    }

    [Fact]
    public void APushMovesWhoStandsOnAPlatform()
    {
        // The platform has no collider and stands still, so what moves the entity is the push.
        _other.SetInMobileGround(inMobileGround: true, new SceneObject("platform").Transform);
        Moves.PassiveMove(new Vector3(2, 0, 0), forceTime: 0.4f, moveType: 0, easeType: 0);
        Run(0.2f);
        Assert.Equal(1, _other.position.X, 0.15f);
        Run(0.4f);
        Assert.Equal(2, _other.position.X, 0.001f);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void APushLeadsAFallOnAndDoesNotEndIt(bool beginsInTheAir)
    {
        const float Edge = 3;
        // The block reaches to x 1. At 4 in 0.4 s the push gets to its edge after 0.1 s, which is
        // why this case runs 0.2 s below and the one in the air 0.1 s.
        if (!beginsInTheAir)
            AddBlock(new Vector3(0, Edge / 2, 0), new Vector3(2, Edge, 2));
        _other.ForceResetPostion(new Vector3(0, Edge + Ground, 0), checkJump: beginsInTheAir);
        Run(Frame);
        // The goal is as high as the start. A push that set the height would hold the entity up
        // there; it has to lead sideways and leave the height to the fall.
        Moves.PassiveMove(new Vector3(4, Edge, 0), forceTime: 0.4f, moveType: 0, easeType: 0);
        Run(beginsInTheAir ? 0.1f : 0.2f);
        Assert.True(Moves.isJumping);
        Assert.InRange(_other.position.Y, Edge - 0.5f, Edge + Ground);
        Run(1);
        Assert.Equal(new Vector3(4, Ground, 0), _other.position);
    }

    [Fact]
    public void WhoComesDownInDeepWaterSwimsAtOnceAndStaysOnTheSwimLineInAPush()
    {
        const float Surface = 4, SwimLine = Surface - 1 + Ground;
        // The water fills heights 0 to 4, and a swimmer's feet are kept 1 below its surface, at
        // 3.01.
        AddBlock(new Vector3(0, Surface / 2, 0), new Vector3(20, Surface, 20), LayerUtils.WatersLayer);
        // Flying keeps the entity above the swim line until the state goes back to normal.
        _other.SetFlyStatus(EFlyStateType.EFlyState_Fly, markServer: false);
        _other.SetPosition(new Vector3(1, SwimLine + 0.6f, 0));
        Run(2 * Frame);
        _other.SetFlyStatus(EFlyStateType.EFlyState_Normal, markServer: false);
        Run(Frame);
        // The goal is at the surface, above the swim line, so a push that took its height from
        // there would lift the swimmer. The 30 frames below last 0.6 s and so go past its end.
        Moves.PassiveMove(new Vector3(4, Surface, 0), forceTime: 0.4f, moveType: 0, easeType: 0);
        for (int i = 0; i < 30; i++)
        {
            Assert.True(_other.is_swim);
            Assert.Equal(SwimLine, _other.position.Y, 0.001f);
            Run(Frame);
        }
        Assert.Equal(4, _other.position.X);
    }

    [Fact]
    public void WhatFloatsKeepsItsHeightWhenItIsPushed()
    {
        // Offered before AddEntity, so that the bird is a Floating, whose FixHeight says no.
        Offer(new Floating(), EEntityType.NPC);
        var bird = (Puppet)Entities.AddEntity(3, EEntityType.NPC, Record(3, EEntityType.NPC, new Vector3(0, 5, 0)))!;
        // Each throw starts in the middle of the one before, at the top of its hop, and is given
        // that raised height as its goal. The hops must not add up: the bird is at 5.5 each time,
        // not at 6 and 6.5.
        for (int i = 1; i <= 3; i++)
        {
            bird.m_MoveModule.PassiveMove(new Vector3(i, bird.position.Y, 0), forceTime: 0.4f, PassiveMove.Thrown, easeType: 0);
            Run(0.2f);
            Assert.Equal(5.5f, bird.position.Y, 0.05f);
        }

        // The last push has run for half its time. The bird still gets to x 3 but comes back to
        // its own height of 5.
        bird.m_MoveModule.FlyAbort();
        Run(0.4f);
        Assert.Equal(new Vector3(3, 5, 0), bird.position);
    }

    [Fact]
    public void TwoJumpsReachTheirHeightsAndAThirdDoesNothing()
    {
        (MoveJumpModule.s_Jump_Height, MoveJumpModule.s_Jump_Height2) = (1.5f, 1);
        Moves.JumpUp(EJumpStateType.EJumpState_One);
        Run(0.56f);
        Assert.Equal(1.5f + Ground, _other.position.Y, 0.01f);

        // The second jump starts at the top of the first, so its height comes on top: 1.5 + 1 =
        // 2.5.
        Moves.JumpUp(EJumpStateType.EJumpState_Two);
        Run(0.46f);
        Assert.Equal(2.5f + Ground, _other.position.Y, 0.01f);

        // Asked for at the top again. If it counted, the entity would still be in the air after
        // 0.56 s.
        Moves.JumpUp(EJumpStateType.EJumpState_Two);
        Run(0.56f);
        Assert.False(Moves.isJumping);
        Assert.Equal(Ground, _other.position.Y, 0.001f);
    }

    [Fact]
    public void WhoJumpsBelowALowRoofStaysBelowIt()
    {
        const float Head = 2, Underside = 2.9f;
        MoveJumpModule.s_Jump_Height = 1.5f;
        // The block is 0.1 thick with its middle at 2.95, so its underside is at 2.9. With a head
        // at 2 the feet can rise by 0.9 instead of 1.5.
        AddBlock(new Vector3(0, Underside + 0.05f, 0), new Vector3(4, 0.1f, 4));
        Moves.JumpUp(EJumpStateType.EJumpState_One);
        Run(0.56f);
        Assert.Equal(Underside - Head, _other.position.Y, 0.05f);
        Run(0.56f);
        Assert.Equal(Ground, _other.position.Y, 0.001f);
    }

    /// <summary>Tiles are solid from above only, and hang lower at the eaves.</summary>
    [Fact]
    public void WhoJumpsTwiceBelowEavesComesDownBelowThem()
    {
        (MoveJumpModule.s_Jump_Height, MoveJumpModule.s_Jump_Height2) = (1.5f, 1.5f);
        // Two planes that meet at x 0, the left one at 3.4 and the right one at 3.
        foreach (var (x, height) in new[] { (-5, 3.4f), (5, 3) })
        {
            var tiles = new SceneObject("tiles") { Layer = LayerUtils.BuildingLayer };
            tiles.Transform.Position = new Vector3(x, height, 0);
            tiles.AddComponent<MeshCollider>().Mesh = MeshShapes.Plane(10, 10);
        }

        // It starts below the higher plane, where the head stops at 3.4 and the feet at 1.4.
        // Without the tiles the second jump would lead higher.
        _other.ForceResetPostion(new Vector3(-0.5f, Ground, 0));
        Moves.JumpUp(EJumpStateType.EJumpState_One);
        Run(0.4f);
        Moves.JumpUp(EJumpStateType.EJumpState_Two);
        Run(0.3f);
        Assert.Equal(1.4f, _other.position.Y, 0.05f);

        // Moved below the lower plane with its feet at 1.4 and its head at 3.4, it now reaches
        // through the tiles at 3. It has to fall to the ground and not be lifted onto them.
        _other.SetPosition(_other.position.WithX(0.5f));
        Run(1.5f);
        Assert.Equal(new Vector3(0.5f, Ground, 0), _other.position);
    }

    /// <summary>In slow frames each step leads into the wall, and the controller takes it back.</summary>
    [Fact]
    public void WhoWalksAgainstAWallCanStillJump()
    {
        MoveJumpModule.s_Jump_Height = 1.5f;
        // The wall's face is at x 1 and its top at 2.5, higher than the jump, so nobody gets onto
        // it.
        AddBlock(new Vector3(3, 1.25f, 0), new Vector3(4, 2.5f, 4));
        var user = UserWithBody();
        user.m_MoveModule.JumpUp(EJumpStateType.EJumpState_One);
        float top = 0;
        for (int i = 0; i < 6; i++)
        {
            // This is inside the wall. The six frames last 0.48 s, and being held back sideways in
            // them must not end the rise.
            user.SetPosition(user.position.WithX(1.2f));
            FrameLoop.RunFrame(0.08);
            top = MathF.Max(top, user.position.Y);
        }

        Assert.Equal(1.5f, top, 0.1f);
    }

    [Fact]
    public void WhoLeapsAgainstAWallLandsAtItsFoot()
    {
        LearnToLeap();
        AddBlock(new Vector3(3, 2, 0), new Vector3(4, 4, 4));
        var user = UserWithBody();
        Assert.True(user.m_MoveModule.OnQingGong(1));
        // The count ends the loop after 4 s, so that a leap which does not end fails the check
        // below and does not hang the test.
        for (int i = 0; i < 50 && user.m_MoveModule.isQingGong; i++)
        {
            user.SetPosition(user.position.WithX(1.2f));
            FrameLoop.RunFrame(0.08);
        }

        Assert.False(user.m_MoveModule.isQingGong);
        Assert.Equal(Ground, user.position.Y, 0.1f);
    }

    /// <summary>Its own client tells of the next jump or leap after a landing that is still to come here.</summary>
    [Theory]
    [InlineData(false, false, 1.5f)]
    [InlineData(false, true, 1.5f)]
    [InlineData(true, false, 2.5f)]
    [InlineData(true, true, 2.5f)]
    public void AnotherPlayerRisesAgainBeforeItHasLandedHere(bool leaps, bool leaptBefore, float rise)
    {
        LearnToLeap();
        (MoveJumpModule.s_Jump_Height, MoveJumpModule.s_Jump_Height2) = (1.5f, 1.5f);
        if (leaptBefore)
        {
            Moves.OnQingGong(1);
        }
        else
        {
            Moves.JumpUp(EJumpStateType.EJumpState_One);
            Moves.JumpUp(EJumpStateType.EJumpState_Two);
        }

        // Long enough to be past the top; the loop then follows the fall until it is nearly down.
        Run(0.7f);
        while (_other.position.Y > 0.3f)
            Run(Frame);
        float from = _other.position.Y;
        // The case needs an entity that is still in the air when the next rise begins.
        Assert.True(from > Ground);

        if (leaps)
            Moves.OnQingGong(1);
        else
            Moves.JumpUp(EJumpStateType.EJumpState_One);
        float top = 0, last = from;
        for (int i = 0; i < 100; i++)
        {
            Run(Frame);
            top = MathF.Max(top, _other.position.Y);
            // Neither being set on the ground first nor a jerk upwards would fit in this range. A
            // leap rises 2.5 in 0.6 s, which is about 0.08 a frame.
            Assert.InRange(_other.position.Y - last, -0.3f, 0.12f);
            last = _other.position.Y;
        }

        // The rise counts from where the entity was, not from the ground: a leap begun at 0.2 has
        // its top at 2.7.
        Assert.Equal(from + rise, top, 0.1f);
        Assert.False(Moves.isJumping || Moves.isQingGong);
    }

    [Fact]
    public void WhoLandsWhereItTookOffStandsOnTheSameKindOfGroundAtOnce()
    {
        const string Ice = "ice";
        MoveJumpModule.s_Jump_Height = 1.5f;
        AddBlock(new Vector3(0, 0.1f, 0), new Vector3(4, 0.2f, 4)).Owner.Tag = Ice;
        var user = Entities.GetEntity<UserEntity>(UserID)!;
        // Time to stand on the block and have its tag noticed.
        Run(1);
        Assert.Equal(Ice, user.GetZoneTag());

        user.m_MoveModule.JumpUp(EJumpStateType.EJumpState_One);
        Run(0.2f);
        Assert.Equal("", user.GetZoneTag());
        // The loop ends with the very frame of the landing, and no frame runs before the check, so
        // the tag has to be renewed in the landing itself.
        while (user.m_MoveModule.isJumping)
            Run(Frame);
        Assert.Equal(Ice, user.GetZoneTag());
    }

    /// <summary>The server tells where others are on a platform. Whoever jumps aboard is in the air when it first says so.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoJumpsOnOrOntoARisingPlatformLandsOnIt(bool boardsInTheAir)
    {
        MoveJumpModule.s_Jump_Height = 1.5f;
        var platform = AddBlock(new Vector3(0, -0.1f, 0), new Vector3(6, 0.2f, 6)).Transform;
        var seat = new SceneObject("seat").Transform;
        seat.SetParent(platform, keepWorldPlace: false);
        // The platform's middle is at -0.1, so the seat is at -1. A local height of 1 + Ground is
        // therefore just on top of the platform.
        seat.LocalPosition = new Vector3(0, -0.9f, 0);
        if (!boardsInTheAir)
            Board();
        // Whoever boards in the air does so two frames into the jump.
        Run(2 * Frame);
        Moves.JumpUp(EJumpStateType.EJumpState_One);
        Run(2 * Frame);
        if (boardsInTheAir)
            Board();
        for (int i = 0; i < 50; i++)
        {
            // 50 steps of 0.05 raise the platform by 2.5, higher than the jump of 1.5, so it comes
            // up from below and has to catch the entity.
            platform.Position += Vector3.UnitY * 0.05f;
            // After 0.8 s the server's word of where it stands comes in, as a place relative to
            // the seat.
            if (i == 40)
                _other.trans!.LocalPosition = new Vector3(0, 1 + Ground, 0);
            Run(Frame);
        }

        Assert.False(Moves.isJumping);
        Assert.Equal(2.5f + Ground, _other.position.Y, 0.1f);

        void Board()
        {
            _other.SetInMobileGround(inMobileGround: true, seat);
            _other.updateHeight = false;
        }
    }

    [Fact]
    public void WhoLandsWithAThumbOnTheFlyStickStands()
    {
        var user = SteeredUser();
        user.SetFlyStatus(EFlyStateType.EFlyState_Fly, markServer: false);
        user.m_UserController!.OnFlyingMoveStart(Vector3.UnitY);
        Assert.True(user.IsMoving());

        // The stick has not been let go. The change of state alone must end the movement that
        // flying began, or the user would go on moving on the ground.
        user.SetFlyStatus(EFlyStateType.EFlyState_Normal, markServer: false);
        Assert.False(user.IsMoving());
    }

    [Fact]
    public void LettingTheStickGoInAJumpFromIceMakesNobodyFaster()
    {
        MoveJumpModule.s_Jump_Height = 1.5f;
        AddBlock(new Vector3(0, 0.1f, 0), new Vector3(40, 0.2f, 40)).Owner.Tag = "ice";
        var user = SteeredUser();
        user.m_MoveModule.moveSpeed = 6;
        CustomManager.GetInstance().beginMove(CustomManager.ESteering.Stick);
        user.m_UserController!.ActionMove(Vector3.UnitX);
        // Time to pick up speed on the ice before the jump.
        Run(0.3f);
        user.m_MoveModule.JumpUp(EJumpStateType.EJumpState_One);
        Run(0.1f);
        // Let go in the air, where the movement goes on by itself.
        CustomManager.GetInstance().endMove(CustomManager.ESteering.Stick);
        float start = user.position.X;
        Run(0.2f);
        // It has to drift on, but no further than a jump at speed 6 carries it in 0.2 s.
        Assert.InRange(user.position.X - start, 0.5f, 6 * MoveJumpModule.s_JumpSpeedRate * 0.2f + 0.01f);
    }

    [Fact]
    public void WhoWalksWhileHiddenIsAsFastAsEver()
    {
        var user = UserWithBody();
        // With its model switched off the user still has to cover each step in full, 0.4 after
        // four of them.
        user.curInstance!.Owner.SetActive(false);
        for (int step = 1; step <= 4; step++)
        {
            user.SetPosition(user.position + Vector3.UnitX * 0.1f);
            Run(Frame);
            Assert.Equal(step * 0.1f, user.position.X, 0.001f);
        }
    }

    /// <summary>From where it flies, the roof lies below it, and the ground deeper than it may drop.</summary>
    [Theory]
    [InlineData(EEntityType.NPC)]
    [InlineData(EEntityType.Player)]
    public void WhoIsThrownBelowARoofComesDownOnTheGround(EEntityType kind)
    {
        // The roof's top is at 3.25, so from above it the ground is out of reach of a drop of 2,
        // and the roof is the first thing below. It still has to come down on the ground it was
        // thrown from.
        SettingMgr.GetInstance().cfg_setting!.common!.drop_height_limit = 2;
        AddBlock(new Vector3(0, 3.2f, 0), new Vector3(20, 0.1f, 20));
        var thrown = Add(3, kind, new Vector3(0, Ground, 0));
        thrown.mStateManager.stateCommand.SetJiFeiParam(3000, 3000, jifei_time: 500, jifei_up_time: 0, jifei_height: 2);
        thrown.m_MoveModule.PassiveMove(new Vector3(4, 0, 0), forceTime: 1, PassiveMove.Thrown, easeType: 0);
        Run(2.4f);
        Assert.InRange(Vector3.Distance(new Vector3(4, Ground, 0), thrown.position), 0, LandingTolerance);
    }

    /// <summary>As when a knock-up is taken off. The floor is thin, and there is land below it.</summary>
    [Theory]
    [InlineData(EEntityType.NPC)]
    [InlineData(EEntityType.Player)]
    public void AThrowThatIsCutShortEndsOnTheSameFloor(EEntityType kind)
    {
        const float Floor = 10;
        // The floor lies between two wrong places to land: the ground at 0 below it and a slab at
        // 12.25 to 12.35 above.
        AddBlock(new Vector3(0, Floor - 0.1f, 0), new Vector3(20, 0.2f, 20));
        AddBlock(new Vector3(0, Floor + 2.3f, 0), new Vector3(20, 0.1f, 20));
        var thrown = Add(3, kind, new Vector3(0, Floor + Ground, 0));
        thrown.isAlwaysVisibility = true;
        Run(2 * Frame);
        thrown.mStateManager.stateCommand.SetJiFeiParam(3000, 3000, jifei_time: 500, jifei_up_time: 0, jifei_height: 4);
        thrown.m_MoveModule.PassiveMove(new Vector3(2, Floor, 0), forceTime: 1, moveType: 0, easeType: 0);
        Run(0.5f);
        // Makes sure that the entity is above the upper slab when the throw is cut; otherwise the
        // landing would prove little.
        Assert.True(thrown.position.Y > Floor + 2.5f);

        // The knock-up and the flight are both taken off while the push still has half its time to
        // go.
        thrown.mStateManager.stateCommand.Clear();
        thrown.m_MoveModule.FlyAbort();
        Run(1.5f);
        Assert.Equal(Floor + Ground, thrown.position.Y, LandingTolerance);
    }

    [Fact]
    public void AMissileKeepsItsHeightOverRisingLand()
    {
        // Each block starts at x = step and is 0.5 higher than the last, which makes stairs from x
        // 1 up to a height of 5 at x 10. In 3 s at speed 6 the missile gets from -5 to 13 and ends
        // above the top step.
        for (int step = 1; step <= 10; step++)
            AddBlock(new Vector3(10 + step, step * 0.25f, 0), new Vector3(20, step * 0.5f, 4));
        var missile = Add(3, EEntityType.Bullet, new Vector3(-5, 1.5f, 0));
        missile.isAlwaysVisibility = true;
        missile.SetMoveState(missile.position, angle: 0, speed: 6, Vector3.Zero, move_angle: 0);
        for (int i = 0; i < 150; i++)
        {
            missile.m_MoveModule.m_SpecialHeight = 1.5f;
            Run(Frame);
        }

        Assert.Equal(5 + 1.5f + Ground, missile.position.Y, 0.001f);
        // Following the land upwards must not pass for a jump.
        Assert.False(missile.m_MoveModule.isJumping);
    }

    [Fact]
    public void WhoIsPushedOutOfTheAirDoesNotGoBackUp()
    {
        _other.ForceResetPostion(new Vector3(0, 3, 0), checkJump: true);
        // The goal has the height of 3 from which the entity is falling. It must not be drawn back
        // up to it and has to be on the ground soon after the push ends.
        Moves.PassiveMove(_other.position.WithX(1), forceTime: 1, PassiveMove.Thrown, easeType: 0);
        Run(1.1f);
        Assert.Equal(new Vector3(1, Ground, 0), _other.position);
    }

    [Theory]
    [InlineData(0.9f, false)]
    [InlineData(1f, true)]
    public void OnlyAHighStepIsFallenFrom(float height, bool falls)
    {
        AddBlock(new Vector3(0, height / 2, 0), new Vector3(2, height, 2));
        _other.ForceResetPostion(new Vector3(0, height + Ground, 0));
        Run(Frame);

        // The block ends at x 1, so this is beside it. From 0.9 the entity is put down without a
        // fall, from 1 it begins to fall.
        _other.SetPosition(_other.position.WithX(1.5f));
        Run(Frame);
        Assert.Equal(falls, Moves.isJumping);
        Run(0.5f);
        Assert.Equal(Ground, _other.position.Y, 0.001f);
    }

    [Theory]
    [InlineData(EEntityType.NPC)]
    [InlineData(EEntityType.Player)]
    public void NobodyStandsOnATrigger(EEntityType kind)
    {
        AddBlock(new Vector3(10, 0.5f, 0), new Vector3(4, 1, 4)).IsTrigger = true;
        // It starts at half the trigger's height, inside the box, and has to sink to the ground as
        // if the box were not there.
        var walker = Add(3, kind, new Vector3(10, 0.5f, 0));
        Run(2 * Frame);
        Assert.Equal(Ground, walker.position.Y, 0.001f);
    }

    [Fact]
    public void ALongFrameDoesNotCarryAFallThroughTheGround()
    {
        _other.SetPositionY(30);
        for (int i = 0; i < 10; i++)
        {
            // After a second of falling, one frame of 0.3 s covers more than the 2 by which the
            // ground block is thick, so a look at the end of the step alone could miss it.
            FrameLoop.RunFrame(0.3);
            Assert.True(_other.position.Y >= 0);
        }

        Assert.False(Moves.isJumping);
        Assert.Equal(Ground, _other.position.Y, 0.001f);
    }

    [Fact]
    public void AnEntityFromThePoolIsNeitherJumpingNorBeingPushed()
    {
        MoveJumpModule.s_Jump_Height = 1.5f;
        Moves.JumpUp(EJumpStateType.EJumpState_One);
        Moves.PassiveMove(new Vector3(4, 0, 0), forceTime: 1, moveType: 0, easeType: 0);
        Moves.LockTargetMove(UserID, speed: 1, minDistance: 0, maxDistance: 1);
        // A jump, a push and a charge are all under way when the entity is removed.
        Entities.RemoveEntity(2);

        // Shows that the same object is used again; with a new one the rest would prove nothing.
        Assert.Same(_other, Entities.AddEntity(3, EEntityType.Player, Record(3, EEntityType.Player, new Vector3(0, 0, 5))));
        Run(0.3f);
        Assert.Equal(new Vector3(0, Ground, 5), _other.position);
    }

    [Theory]
    [InlineData(1, 0, 1.99f, false)]
    [InlineData(1, 0, 2, true)]
    [InlineData(1, 0, 5, true)]
    [InlineData(1, 0, 5.01f, false)]
    [InlineData(2, 6.2f, 3, true)]
    [InlineData(2, 0.7f, 3, false)]
    [InlineData(3, 3.24f, 3.9f, true)]
    [InlineData(3, 0.1f, 4.1f, false)]
    [InlineData(3, 1.67f, 1.1f, false)]
    public void AForceFieldHoldsWhatLiesInItsShape(uint row, float angle, float distance, bool isInside)
    {
        // The field faces 0.1. The ring holds both its limits, 2 and 5. In the sector, 6.2 is only
        // 0.18 away from 0.1 across the full turn, while 0.7 is 0.6 away. The rectangle reaches 4
        // to the front and back and 1 to each side: 3.24 points backwards, where 3.9 is inside,
        // and 1.67 sideways, where 1.1 is outside.
        var record = Record(9, EEntityType.NPC);
        (record.sheet_id, record.angle) = (row, 0.1f);
        var forceField = new ForceFieldEntity();
        forceField.CreateEntity(record);

        Assert.Equal(isInside, forceField.IsInField(Zk_Utils.RadianToVector3(angle) * distance));
    }

    [Fact]
    public void ALineLimitOpensItsConeToBothSidesAndIgnoresNonsense()
    {
        var limit = new MoveLimitModule(_other);
        limit.SetLineLimit(Vector3.Zero, new Vector3(3, 5, 3), angle: 90, stay: false);
        // An angle above 90 and a direction that points straight up are refused, and the limit set
        // before them stays whole, including Stay.
        limit.SetLineLimit(Vector3.Zero, Vector3.UnitX, angle: 91, stay: true);
        limit.SetLineLimit(Vector3.Zero, Vector3.UnitY, angle: 10, stay: true);

        Assert.True(limit is { IsLimit: true, Stay: false, MaxAngle: 90 });
        // The height of 5 is left out, so (3, 3) on the ground is a turn of 45 degrees. The sides
        // are 45 + 90 = 135 and 45 - 90 = -45, read as 315.
        Assert.Equal(45, Rotations.ToEuler(limit.ForwardQuaternion).Y, 0.01f);
        Assert.Equal(135, Rotations.ToEuler(limit.RightQuaternion).Y, 0.01f);
        Assert.Equal(315, Rotations.ToEuler(limit.LeftQuaternion).Y, 0.01f);
    }

    [Fact]
    public void WhoLeavesAFlyDungeonForTheLoginIsSteeredByNobody()
    {
        var steering = CustomManager.GetInstance();
        FlyManager.GetInstance().OnFlyDungeonStateChange(state: true);
        steering.beginMove(CustomManager.ESteering.FlyDungeon);
        // The steering was begun through CustomManager, and clearing the fly state has to end it
        // there too.
        FlyManager.GetInstance().Clear();
        Assert.False(steering.activeMove);
    }

    [Fact]
    public void AProbeHearsOfEachContactOnceInTheOrderOfTheIdsUntilItEnds()
    {
        var colliders = new EntityColliderModule(_other);
        var probe = new NotingProbe(_other);
        colliders.AddProbe(probe);
        var leaving = Add(8, EEntityType.NPC, Vector3.UnitX);
        Add(5, EEntityType.NPC, Vector3.UnitZ);

        // First 5 and 8 come in together, sorted although 8 was added first. The second 1 brings
        // nothing new, 3 lets 8 go, the next 1 reports it again, and the last 3 takes it out once
        // more.
        foreach (float x in (float[])[1, 1, 3, 1, 3])
        {
            leaving.SetPosition(x, 0, 0);
            colliders.Update();
        }

        // 8 comes near again, which would be a third report, but the probe is no longer valid.
        probe.HasEnded = true;
        leaving.SetPosition(1, 0, 0);
        colliders.Update();
        Assert.Equal(["5 8", "8"], probe.Reports);
    }

    private static void LearnToLeap()
    {
        var leap = new CfgQingGongSetting();
        for (int stage = 1; stage <= 2; stage++)
        {
            // Both stages get the same numbers, so a leap rises 2.5 evenly over 0.6 s; the tests
            // with leaps count on that height.
            leap.stage.Add(new CfgQingGongStage
            {
                stage = stage, duration = 0.6f, vertical_dis = 2.5f, vertical_ease = Ease.Linear, fall_accelerated = 20, fall_max_speed = 50,
            });
        }

        SettingMgr.GetInstance().cfg_setting!.occu_info.Add(new CfgOccuInfo { qinggong_setting = leap });
    }

    private static UserEntity UserWithBody()
    {
        var user = Entities.GetEntity<UserEntity>(UserID)!;
        // The body has to be bound first, as the bounds below are set on curInstance.
        user.m_EntityDisplay.BindInstance(new SceneObject("model") { Layer = LayerUtils.UserLayer }.AddComponent<CharacterInstance>());
        // The middle at 1 and a height of 2 put the feet at 0 and the head at 2. With a radius of
        // 0.3 it is stopped well before its middle reaches a wall.
        user.curInstance!.SetControllerBound(Vector3.UnitY, radius: 0.3f, height: 2, skinWidth: 0.01f);
        return user;
    }

    private static UserEntity SteeredUser()
    {
        var user = UserWithBody();
        user.m_UserController = new UserController(user);
        user.m_UserController.OnInit();
        return user;
    }

    private static void Run(float seconds)
    {
        // Rounded, because a quotient a hair above a whole number, such as 28.000001 for 0.56 s,
        // would otherwise run one frame too many.
        for (int i = 0; i < MathF.Round(seconds / Frame); i++)
            FrameLoop.RunFrame(Frame);
    }

    /// <summary>
    /// Builds a flat mesh of strips across x, each from z -20 to 20. The first goes from -20 to
    /// end; a further strip that does not touch it leaves a gap nobody can walk over.
    /// </summary>
    private static NavMesh Field(float end = 20, params (float Begin, float End)[] further)
    {
        var ground = new NavMeshBuilder(new NavBuildSettings());
        // Each strip is four corners and two triangles that share the diagonal from 0 to 2.
        foreach (var (from, to) in ((float Begin, float End)[])[(-20, end), .. further])
            ground.AddTriangles([new(from, 0, -20), new(from, 0, 20), new(to, 0, 20), new(to, 0, -20)], [0, 1, 2, 0, 2, 3]);
        return ground.Build();
    }

    /// <summary>
    /// The position is the middle of the block, so its top is half its height above that. The
    /// collider is returned so that a test can make it a trigger or tag its owner.
    /// </summary>
    private static BoxCollider AddBlock(Vector3 middle, Vector3 size, int? layer = null)
    {
        var block = new SceneObject("block") { Layer = layer ?? LayerUtils.TerrainLayer };
        block.Transform.Position = middle;
        var box = block.AddComponent<BoxCollider>();
        box.Size = size;
        return box;
    }

    private sealed class Floating() : Puppet(EEntityType.NPC)
    {
        public override bool FixHeight() => false;
    }

    private sealed class NotingProbe(CharacterEntity owner) : EntityColliderProbe(owner)
    {
        public readonly List<string> Reports = [];
        public bool HasEnded;

        public override bool IsValid() => !HasEnded;

        /// <summary>
        /// The distance alone decides: at x 1 entity 8 is a contact, at x 3 it is not.
        /// </summary>
        public override bool IsCollision(CharacterEntity? targetEntity, float distance) => distance < 2;

        public override void OnEnterCollision(List<EntityCollider> entered)
        {
            // An empty list is left out, so Reports holds the frames with a new contact and
            // nothing else.
            if (entered.Count > 0)
                Reports.Add(string.Join(' ', entered.Select(contact => contact.EntityId)));
        }
    }
}
