/*
 * Turns the preview in front of the player into a request to the server. PutBlock asks FindRefusal
 * for the first reason against the place; a reason goes to the scripts as a message code, and
 * without one the request is sent and the player turns to the place. The world itself is not
 * changed here. The two test methods go another way: they pick a cell just ahead of the player and
 * change it through TestChunkData and a change request.
 */
using System.Numerics;
using Engine.Physics;
using static Client.Homeland.ChunkConst;

namespace Client.Homeland;

// Putting down what the local player carries.
public sealed partial class ChunkManager
{
    /// <summary>
    /// FindRefusal returns these codes. They must be constants, since PutBlock uses one as a case
    /// label.
    /// </summary>
    public const int HOMELAND_PUT_HEAD = MsgCodeDefine.HOMELAND_PUT_HEAD;
    public const int HOMELAND_PUT_NEAR_NPC = MsgCodeDefine.HOMELAND_PUT_NEAR_NPC;
    public const int HOMELAND_TASK_GUIDE_PUT = MsgCodeDefine.HOMELAND_TASK_GUIDE_PUT;
    public const int HOMELAND_TASK_GUIDE_BLOCK_PUT = MsgCodeDefine.HOMELAND_TASK_GUIDE_BLOCK_PUT;
    public const int HOMELAND_PUT_FARMLAND_CANNOT = MsgCodeDefine.HOMELAND_PUT_FARMLAND_CANNOT;
    public const int HOMELAND_PUT_FARMLAND_OVERLAP = MsgCodeDefine.HOMELAND_PUT_FARMLAND_OVERLAP;

    /// <summary>
    /// HeadHeight is measured up from the player's position, HeadRoom from there to the middle of
    /// the box.
    /// </summary>
    private const float HeadHeight = 1.5f, HeadRoom = 0.8f;
    private const float SweepLift = 2, SweepDepth = 1000;
    private const float LookSeconds = 1;
    private const int TestBlockTypes = 6;

    /// <summary>
    /// Kept to avoid a new list for each test. Only the count that Overlap.Box returns is used, not
    /// the contents.
    /// </summary>
    private readonly List<Collider> m_Overlapping = [];
    private bool mLookAimingPoint;
    private double mLookAimingPointTime;

    /// <summary>
    /// Setting true again starts the second anew, and false ends the look at once. The flag stays
    /// true after the time is up, so ask IsLookAimingPoint.
    /// </summary>
    public void SetLookAimingPoint(bool look)
    {
        mLookAimingPoint = look;
        if (look)
            mLookAimingPointTime = Time.Now;
    }

    /// <summary>The player faces the aim, and cannot be turned or moved by hand.</summary>
    public bool IsLookAimingPoint() => mLookAimingPoint && Time.Now - mLookAimingPointTime < LookSeconds;

    /// <param name="packPos">The bag slot of the item.</param>
    public void PutBlock(int packPos)
    {
        // Without a visible preview, or during a jump, nothing happens and no message is shown.
        if (EntityManager.GetInstance().userEntity is not { m_MoveModule.isJumping: false, mPreviewObject: { trans.Owner.ActiveSelf: true } preview } user)
            return;

        var place = preview.trans.Position;
        switch (FindRefusal(preview, preview.trans, user.position))
        {
            // This code also carries the object's sheet, so its case must stand before the general
            // one, which takes any code. Null, for no refusal, falls to the default.
            case HOMELAND_TASK_GUIDE_PUT:
                CallLuaMethodManager.ParseMsgCode(HOMELAND_TASK_GUIDE_PUT, preview.sheetId);
                break;
            case { } code:
                CallLuaMethodManager.ParseMsgCode(code);
                break;
            default:
                ChunkMsgHandler.SendPutBlockRequest(place.X, place.Y, place.Z, PreviewObject.dir, packPos);
                user.LookAtPoint(place);
                break;
        }
    }

    public void TestPlayerCreateCube(Transform user)
    {
        var (x, y, z) = Zk_Voxel_Int3.Of(user.Position + user.Forward);
        // The lowest free cell of three is filled. With y at 5 and ground at 4 that is 5; with a
        // hole at 4 it is 4. When 4 and 5 are both taken it is 6, without a look at what is there.
        int height = IsFree(y - 1) ? y - 1 : IsFree(y) ? y : y + 1;
        ChangeTestBlock(x, height, z, (byte)GameRandom.Range(1, TestBlockTypes + 1));

        bool IsFree(int at) => at >= 0 && GetBlock(x, at, z) == VoxelInvalid;
    }

    public void TestPlayerRemoveCube(Transform user)
    {
        var (x, y, z) = Zk_Voxel_Int3.Of(user.Position + user.Forward);
        // Goes from the top down, so the upper block of a stack is taken first. The lowest cell is
        // the fallback and is not looked at.
        ChangeTestBlock(x, GetBlock(x, y + 1, z) > 0 ? y + 1 : GetBlock(x, y, z) > 0 ? y : y - 1, z, VoxelInvalid);
    }

    private void ChangeTestBlock(int x, int y, int z, byte block)
    {
        if (GetChunk(x, z) == null)
            return;

        TestChunkData.TestChangeBlock(x, y, z, block);
        ChunkMsgHandler.SendChangeBlockRequest(x, y, z, block);
    }

    private int? FindRefusal(PreviewObject preview, Transform box, Vector3 userPlace)
    {
        var place = box.Position;
        var half = new Vector3(preview.mLength, preview.mHeight, preview.mWidth) / 2;
        // Sheet 0 marks a block, which is compared by cell: a middle of 3.5 falls in cell 3.
        if (preview.sheetId == 0 && !CheckTaskPutBlockPosition(preview.blockType, (int)place.X, (int)place.Y, (int)place.Z))
            return HOMELAND_TASK_GUIDE_BLOCK_PUT;
        // An object is compared by its foot, so half its height is taken off the middle.
        if (preview.sheetId != 0 && !CheckTaskPutPosition(preview.sheetId, place.X, place.Y - half.Y, place.Z))
            return HOMELAND_TASK_GUIDE_PUT;
        if (preview is { farmland: true, framlandCanPut: false })
            return HOMELAND_PUT_FARMLAND_CANNOT;
        if (preview is { farmland: true, farmlandOverlap: true })
            return HOMELAND_PUT_FARMLAND_OVERLAP;
        if (HasCreature(place, half, box.Rotation))
            return HOMELAND_PUT_NEAR_NPC;
        // For a player at height 10 the head point is 11.5. A box with its middle straight above
        // at 12 is 0.5 away and refused; at 12.5 it is 1 away and allowed.
        return Vector3.Distance(userPlace + Vector3.UnitY * HeadHeight, place) < HeadRoom ? HOMELAND_PUT_HEAD : null;
    }

    /// <summary>
    /// Whether a creature stands in the place or below it. The sweep misses those who are tall enough to reach its start, so the place
    /// itself is tested as well.
    /// </summary>
    private bool HasCreature(Vector3 place, Vector3 half, Quaternion rotation)
    {
        int layers = LayerUtils.BitOf(LayerUtils.NpcLayer);
        m_Overlapping.Clear();
        // The box starts 2 above the place and sweeps down 1000. The overlap test runs only if the
        // sweep hits nothing.
        return Cast.Box(place + Vector3.UnitY * SweepLift, half, rotation, -Vector3.UnitY, out _, SweepDepth, layers)
            || Overlap.Box(place, half, rotation, m_Overlapping, layers) > 0;
    }
}
