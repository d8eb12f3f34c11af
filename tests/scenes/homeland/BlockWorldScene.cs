/*
 * Plays through a visit to the homeland and compares the client's blocks, previews, effects and
 * messages with what the server was told or sent. The steps share one land and one player, and
 * each relies on the state left by those before it, such as being on foot or having empty hands.
 * Changes made through Land or a panel button reach the client later, so the code waits for the
 * client's own copy, Blocks, before it goes on. Effects are checked by counting the active ones by
 * name.
 */
using System.Collections;
using System.Numerics;
using Client.Homeland;
using Client.Presentation;
using Engine;
using Engine.Rendering;
using Engine.Window;
using PBProto;
using Sample.World;
using Solen.Common;

namespace Watched;

/// <summary>The homeland against the server: chunks come and go, a crack outlasts a rebuild, and things are carried, guided and put down.</summary>
public sealed class BlockWorldScene : HomelandGroundScene
{
    /// <summary>
    /// Task is shared by all the guides here, so the single removal in GuideBlocks serves for two
    /// of them.
    /// </summary>
    private const int Task = 7, LanternPost = 4802, Well = 4813;

    /// <summary>
    /// Callers take a tool in hand first, as there need not be a preview otherwise. It is read
    /// afresh at each use.
    /// </summary>
    private static PreviewObject Preview => User.mPreviewObject!;

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(Homeland);
        yield return ComeHome();
        yield return Walk();
        yield return Fly();
        yield return CarryOnMount();
        yield return CrackAndBuild();
        yield return FollowGuide();
        yield return Farm();
        yield return WalkByItself();
        yield return GuideBlocks();
        yield return HearNotices();
        yield return Leave();
    }

    private IEnumerator Walk()
    {
        Server.World.Send(CHUNK_MOD_MSGID.MSGID_CHUNK_ADD_VOXEL_MODEL_NOTIFY, new PBMsgChunkAddVoxelModelNotify { sheet_id = 1 });
        // The flag is what should make the client show the well as a plain model under
        // HomelandObject, filed by its id.
        var well = Server.World.Spawn(Me.Scene!, Well, new Vector3(59, Yard, 58), data => data.homeland_object = true);
        yield return Watch.Until(() => SceneObject.Find($"HomelandObject/{well.Id}")?.Transform.ChildCount > 0, "the well should be shown as a plain model");
        Watch.Check(Blocks.GetBlock(62, Yard, 62) == BlockLand.Brick, "the gate should stand");
        yield return Watch.Hold(Key.W, 0.6);
        // The narrow range of heights shows that the player neither sinks into the blocks nor is
        // left hanging above them.
        Watch.Check(User.position is { Z: > 49, Y: > Yard - 0.1f and < Yard + 0.2f }, $"the player should walk on the blocks, not at {User.position}");
        yield return Watch.Picture("home");
    }

    private IEnumerator Fly()
    {
        const string Knob = "MainWindowPanel/root/skillbar_panel/root/normal/skill_fly_root/skill_fly", Button = "MainWindowPanel/root/PRo_Rocker/skill_fly";
        // R mounts the deer, and the knob for flying is waited for because it comes with the ride.
        yield return Watch.Tap(Key.R);
        yield return WaitFor(Knob);
        yield return Settle();
        yield return Press(Knob);
        // The knob has to lift the player more than 20 above the yard, whereas for the button
        // further down more than 3 will do.
        yield return Watch.Require(() => User.isFlying && User.position.Y > Yard + 20, "a click on the knob should lift the player above the trees");
        yield return Press(Button);
        yield return Watch.Require(() => !User.isFlying && User.position.Y < Yard + 0.5f, "the player should land on the blocks");

        yield return Press(Button);
        yield return Watch.Require(() => User.isFlying && User.position.Y > Yard + 3, "the button should take off, too");
        // Dismounting in the air must end the ride and the flight together and bring the player
        // down to the yard. The next step then starts on foot.
        yield return Watch.Tap(Key.R);
        yield return Watch.Require(() => !User.isRealRiding && !User.isFlying && User.position.Y < Yard + 0.5f, "whoever dismounts in the air should fall");
    }

    private IEnumerator CarryOnMount()
    {
        yield return Watch.Tap(Key.R);
        yield return Watch.Require(() => User.isRealRiding, "the player should ride");
        // Planks picked up by script may be carried on the mount and must survive the dismount.
        // Those taken from the panel further down exclude riding.
        Script($"EntityManagerToLua.PickupCube(World.user_id, {BlockLand.Planks})");
        yield return Settle();
        yield return Watch.Picture("planks on the deer");
        yield return Watch.Tap(Key.R);
        yield return Watch.Require(() => !User.isRealRiding, "the player should dismount");
        yield return Settle();
        // Read after things have settled, because the dismount has to move the planks from the
        // mount to the player.
        var hands = User.mPickupObject!.carriedObject!.Transform.Position;
        Watch.Check(User.GetCurStand() == "carry" && Vector3.Distance(hands, User.position) < 1.5f, $"the planks should stay in the player's hands, not at {hands}");
        // The hands must be empty before the next ride, or the checks on the panel's planks would
        // find these instead.
        Script("EntityManagerToLua.LayDown(World.user_id)");

        // The homeland's own tools are not for riders.
        yield return Watch.Tap(Key.R);
        yield return Watch.Require(() => User.isRealRiding, "the player should ride again");
        yield return Press("HomelandPanel/Carrying/Planks");
        yield return Watch.Require(() => !User.isRealRiding && User.mPickupObject?.carriedObject != null, "whoever takes planks should dismount");
        yield return Watch.Tap(Key.R);
        // Mounting has to remove the carried thing, and the check allows mPickupObject itself to
        // remain. After the strike below, that must be gone as well.
        yield return Watch.Require(() => User.isRealRiding && User.mPickupObject?.carriedObject == null, "whoever mounts should put them away");
        yield return Watch.Tap(Key.R);
        yield return Watch.Require(() => !User.isRealRiding, "the player should dismount again");
        yield return Press("HomelandPanel/Carrying/Planks");
        yield return Watch.Require(() => User.mPickupObject != null, "the player should take planks again");
        yield return Watch.Tap(Key.J);
        yield return Watch.Require(() => User.mPickupObject == null, "whoever strikes should put them away");
    }

    private IEnumerator CrackAndBuild()
    {
        yield return StandAt(56.5f, 50.5f);
        Land.SetBlock(54, Yard, 53, BlockLand.Brick);
        // Two blows on the same block must leave a single crack in its deeper form, since
        // HasDeepCrack accepts exactly one broken block.
        Land.Crack(54, Yard, 53, hp: 2);
        Land.Crack(54, Yard, 53, hp: 1);
        yield return Press("HomelandPanel/Carrying/Planks");
        yield return Watch.Frames(3);
        // The cell is noted before the press, because the preview need not stay there once the
        // block is put.
        var (x, y, z) = Zk_Voxel_Int3.Of(Preview.trans!.Position);
        yield return Press("HomelandPanel/Carrying/Put");
        yield return Watch.Require(() => Blocks.GetBlock(x, y, z) == BlockLand.Planks, "the block should be put where the preview stood");
        yield return Settle();
        yield return Watch.Picture("a block put beside a crack");
        Watch.Check(HasDeepCrack(), "the crack should outlast the rebuild of its chunk");
        yield return Press("HomelandPanel/Carrying/Undo");
        yield return Watch.Require(() => Blocks.GetBlock(x, y, z) == 0, "the block should be taken back");

        // From (82, 82) the cracked block is 28 and 29 blocks away along the two axes, which must
        // be out of view at distance 1. The setting is static, so it has to be put back to 6 for
        // the steps that follow.
        ChunkManager.sChunkViewDistance = 1;
        yield return StandAt(82, 82);
        Watch.Check(Blocks.GetChunk(54, 53) == null, "far chunks should go");
        ChunkManager.sChunkViewDistance = 6;
        // A chunk may be listed before it is built, so mCreated is awaited, too.
        yield return Watch.Until(() => Blocks.GetChunk(54, 53) is { mCreated: true }, "they should come again");
        Watch.Check(HasDeepCrack(), "the crack should come with its chunk");
    }

    /// <summary>
    /// The list pattern wants exactly one broken block with this effect. A chunk that is not loaded
    /// gives false.
    /// </summary>
    private static bool HasDeepCrack() => Blocks.GetChunk(54, 53)?.mBrokenBlocks is [{ mFxInstance.m_ParticleKey: "fx_crack_deep" }];

    private IEnumerator FollowGuide()
    {
        yield return StandAt(67.5f, 44.5f);
        yield return Press("HomelandPanel/Carrying/Lantern");
        yield return Settle();
        Watch.Check(User.mPickupObject!.carriedObject!.GetComponentInChildren<Renderer>() != null, "the lantern should be seen in the player's hands");
        // The goal lies two blocks towards -X from the preview. The first put therefore misses it,
        // and the later move from x = 67.5 to 65.5 brings the preview onto it.
        var goal = Preview.trans!.Position + new Vector3(-2, -1, 0);
        // The numbers must have a decimal point whatever the culture. A decimal comma would split
        // one Lua argument into two.
        Script(FormattableString.Invariant($"""
            EntityManagerToLua.AddChunkGuide({Task}, {goal.X}, {goal.Y}, {goal.Z}, 2, {LanternPost}, "fx_guide_lantern", "fx_guide_wrong", "fx_levelup",
              57100, 2.4, "A lantern here", "")
            """));
        var guide = Blocks.mChunkObjectGuide[0];
        yield return Press("HomelandPanel/Carrying/Put");
        yield return Settle();
        Watch.Check(TextOf("MsgCodePanel/Line/Text").Contains("somewhere else"), "a put beside the guide should be refused");
        Watch.Check(guide.mEmptyFxInstance?.particleObj is { IsActive: true }, "the outline should show");
        yield return Watch.Picture("beside the guide");

        yield return StandAt(65.5f, 44.5f);
        Watch.Check(guide.mEmptyFxInstance?.particleObj is { IsActive: false }, "the outline should vanish under the preview");
        yield return Watch.Picture("on the guide");
        yield return Press("HomelandPanel/Carrying/Put");
        yield return Watch.Until(() => guide.mGuideState == ChunkGuideState.Right, "the guide should see its lantern");
        // With the guide gone, the next put at the same spot can be refused just because the
        // lantern stands there.
        Script($"EntityManagerToLua.RemoveChunkGuide({Task})");
        yield return Press("HomelandPanel/Carrying/Put");
        yield return Settle();
        Watch.Check(TextOf("MsgCodePanel/Line/Text") == "Something stands there", "nothing should be put into the lantern");
    }

    private IEnumerator Farm()
    {
        yield return Press("HomelandPanel/Carrying/Scarecrow");
        yield return StandAt(69.5f, 49.5f);
        yield return Settle();
        // The scarecrow covers three by three cells, so the two counts must add up to 9.
        Watch.Check((Marks("fx_cell_yes"), Marks("fx_cell_no")) == (6, 3), "two rows of soil and one of grass should be marked");
        yield return Watch.Picture("a scarecrow over soil");
        var camera = CameraControl.instance!;
        // Looking up takes the preview off the ground, and its marks must go with it. Looking down
        // again has to bring them back without another press.
        camera.currentAngleX = -40;
        yield return Watch.Until(() => Marks("fx_cell_yes") + Marks("fx_cell_no") == 0, "whoever looks away should see no marks");
        camera.currentAngleX = 35;
        yield return Watch.Until(() => Marks("fx_cell_yes") == 6, "they should come back with the scarecrow");

        // Noted before the scarecrow is put down, as the player is later placed by this cell to
        // water the field.
        var (x, _, z) = Zk_Voxel_Int3.Of(Preview.trans!.Position);
        yield return Press("HomelandPanel/Carrying/Put");
        // The preview still covers the same cells, so its overlap tells when the field has come
        // and, after the undo, when it has gone.
        yield return Watch.Until(() => Preview.farmlandOverlap, "the soil should become farmland");
        yield return Press("HomelandPanel/Carrying/Undo");
        yield return Watch.Until(() => !Preview.farmlandOverlap, "the field should go with its scarecrow");
        yield return Watch.Seconds(1); // what fades still stands in the way
        yield return Press("HomelandPanel/Carrying/Put");
        yield return Watch.Until(() => Preview.farmlandOverlap, "another one should find bare soil");
        yield return Press("HomelandPanel/Carrying/Scarecrow");
        Script("EntityManagerToLua.ShowWaterFx(3, 3, 1, 'fx_cell_yes', 'fx_cell_no')");
        // This stands the player in the middle of column x and two blocks before the centre of the
        // scarecrow's cell. The three by three cells for watering then fall on the field: five
        // seedlings and four others.
        yield return StandAt(x + 0.5f, z - 1.5f);
        yield return Watch.Until(() => (Marks("fx_cell_yes"), Marks("fx_cell_no")) == (5, 4), "the five seedlings should be marked for watering");
        yield return Settle();
        yield return Watch.Picture("watering");
        // The marks for watering share their names with those of the scarecrow, and Leave expects
        // none of them.
        Script("EntityManagerToLua.ClearWaterFx()");
    }

    private IEnumerator WalkByItself()
    {
        // Columns 57 and 59 are three bricks high, while 58 gets just the top one. That makes
        // seven bricks around a doorway one block wide and two high.
        for (int x = 57; x <= 59; x++)
            for (int y = x == 58 ? 2 : 0; y <= 2; y++)
                Land.SetBlock(x, Yard + y, 46, BlockLand.Brick);
        // This brick is the last one set, so waiting for it covers the whole gate.
        yield return Watch.Require(() => Blocks.GetBlock(59, Yard + 2, 46) == BlockLand.Brick, "the gate should stand");
        yield return StandAt(58.5f, 44.5f);
        yield return Watch.Hold(Key.W, 0.8);
        Watch.Check(User.position.Z > 47, $"a doorway two blocks high should let the player through, not hold it at {User.position}");

        yield return StandAt(58.5f, 44.5f);
        // Two more bricks close the doorway. The straight way from z = 44.5 to 49.5 at x = 58.5
        // now runs into a wall, so arriving proves a detour.
        Land.SetBlock(58, Yard, 46, BlockLand.Brick);
        Land.SetBlock(58, Yard + 1, 46, BlockLand.Brick);
        yield return Watch.Require(() => Blocks.GetBlock(58, Yard + 1, 46) == BlockLand.Brick, "the wall should stand");
        var goal = new Vector3(58.5f, Yard, 49.5f);
        Script($"CallHostFromLua.DoSimpleMove({Homeland}, 58.5, {Yard}, 49.5, nil)");
        yield return Watch.Seconds(3);
        Watch.Check(Vector3.Distance(User.position, goal) < 1, $"the player should find the way round the wall, not end at {User.position}");

        foreach (float x in (float[])[60.3f, 57.1f, 58.7f])
        {
            goal = new Vector3(x, Yard, 51.6f);
            // The screen position is worked out anew for each click, because the camera moves
            // along with the player.
            yield return Watch.Press(Camera.Main!.WorldToScreen(goal).XY());
            yield return Watch.Require(() => Vector3.Distance(User.position, goal) < 0.5f, $"a click on the ground should lead to {goal}");
            yield return Settle();
        }
    }

    private IEnumerator GuideBlocks()
    {
        yield return StandAt(61.5f, 50.5f);
        // The first guide asks for a block of planks in cell (60, 53), the second for a lantern
        // post at the centre of cell (63, 53). A brick in either cell is wrong for both.
        Script($"""
            local add = EntityManagerToLua.AddChunkGuide
            add({Task}, 60, {Yard}, 53, 0, 0, "fx_guide_lantern", "fx_guide_wrong", "fx_levelup", 57100, 1.5, "Planks here", "{BlockLand.Planks}")
            add({Task}, 63.5, {Yard}, 53.5, 0, {LanternPost}, "fx_guide_lantern", "fx_guide_wrong", "fx_levelup", 57100, 2.4, "", "")
            """);
        yield return Watch.Until(() => Marks("fx_guide_lantern") == 2, "both empty places should be marked");
        Land.SetBlock(60, Yard, 53, BlockLand.Brick);
        Land.SetBlock(63, Yard, 53, BlockLand.Brick);
        yield return Watch.Until(() => Marks("fx_guide_wrong") == 2, "both bricks should be marked as wrong");
        yield return Settle();
        yield return Watch.Picture("wrong blocks");

        Land.SetBlock(60, Yard, 53, BlockLand.Planks);
        // Clearing the cell does not fulfil the second guide but takes it from wrong back to
        // empty. Its outline returns, while the first guide is satisfied by the planks: no wrong
        // marks and one outline.
        Land.SetBlock(63, Yard, 53, ChunkConst.VoxelInvalid);
        yield return Watch.Until(() => (Marks("fx_guide_wrong"), Marks("fx_guide_lantern")) == (0, 1), "only the lantern's outline should be left");
        Script($"EntityManagerToLua.RemoveChunkGuide({Task})");
    }

    private IEnumerator HearNotices()
    {
        var room = new PBRoom();
        // The corners go round the room in order, from x = 59 to 65 and from z = 51 to 56.
        foreach (var (x, z) in ((int, int)[])[(59, 51), (65, 51), (65, 56), (59, 56)])
            room.edge.Add(new PBPosition { x = x, y = Yard, z = z });
        Server.World.Send(CHUNK_MOD_MSGID.MSGID_CHUNK_BUILD_ROOM_NOTIFY, new PBMsgChunkBuildRoomNotify { room = room });
        yield return Watch.Until(() => Marks("fx_step_dust") > 5, "dust should sweep over the room");
        yield return Watch.Seconds(0.3);
        yield return Watch.Picture("a finished room");
        // The list must run empty by itself, which shows that the sweep does not leave effects
        // behind.
        yield return Watch.Until(() => Blocks.mBuildRoomFxList.Count == 0, "the sweep should end");

        Server.World.Send(CHUNK_MOD_MSGID.MSGID_CHUNK_DURABILITY_ZERO_NOTIFY);
        Server.World.Send(CHUNK_MOD_MSGID.MSGID_CHUNK_REPAIR_BLOCK_ADD_NOTIFY, new PBMsgChunkRepairBlockAddNotify { block = new PBRepairBlock { x = 60 } });
        Server.World.Send(CHUNK_MOD_MSGID.MSGID_CHUNK_DESTROY_ERRR_FX_NOTIFY,
            new PBMsgChunkDestroyErrorFxNotify { x = 60, y = Yard, z = 53, fx = "fx_levelup" });
        yield return Watch.Until(() => Blocks.mRepairBlock.Count == 1 && Marks("fx_levelup") > 0, "the repair should be noted and the refusal shown");
    }

    /// <summary>
    /// Looks below the root of active effects and compares the whole key, so similar names are not
    /// mixed up.
    /// </summary>
    private static int Marks(string name)
        => FxManager.GetInstance().activeFxRootTrans.Owner.GetComponentsInChildren<FxInstance>().Count(fx => fx.m_ParticleKey == name);

    private IEnumerator Leave()
    {
        Server.World.SwitchScene(Me, 1003);
        yield return StandIn(1003);
        // Loaded chunks, chunks on their way and objects under the root are checked separately, as
        // any of them could carry blocks into the next scene.
        Watch.Check(!Blocks.has_chunk && !Blocks.IsLoading() && Blocks.chunk_root.Transform.ChildCount == 0, "no block should follow into another scene");
        Watch.Check(!IsThere("HomelandPanel/Carrying") && Marks("fx_cell_no") == 0, "the tools should be put away");

        Server.World.SwitchScene(Me, Homeland);
        yield return StandIn(Homeland);
        yield return ComeHome();
        yield return Watch.Picture("home again");
        yield return Press("HomelandPanel/Carrying/Planks");
        // Nothing has been put down since the return, so whatever is taken back must date from
        // before the player left.
        yield return Press("HomelandPanel/Carrying/Undo");
        yield return Watch.Require(() => TextOf("MsgCodePanel/Line/Text") == "It is taken back", "what was put down on an earlier visit should be taken back");
    }
}
