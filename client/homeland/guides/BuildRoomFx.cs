using System.Numerics;
using PBProto;

namespace Client.Homeland;

/// <summary>Sweeps an effect over the floor of a finished room, one diagonal at a time. Owned by <see cref="ChunkManager"/>.</summary>
public sealed class BuildRoomFx
{
    private const float OnCorner = 0.01f;

    private PBRoom? mRoom;
    private double mLastPlayTime;
    private int mPlayIndex;
    private float mY, mMinX, mMaxX, mMinZ, mMaxZ;

    /// <summary>A room with a corner beyond the land is ignored, for its sweep might never end.</summary>
    public void Init(PBRoom? room)
    {
        int size = ChunkManager.instance.mTerrainSize;
        if (room is not { edge: { Count: >= 2 } corners } || !corners.TrueForAll(corner => MathF.Abs(corner.x) <= size && MathF.Abs(corner.z) <= size))
            return;

        (mRoom, mY) = (room, corners[0].y);
        (mMinX, mMaxX) = (corners.Min(static corner => corner.x), corners.Max(static corner => corner.x));
        (mMinZ, mMaxZ) = (corners.Min(static corner => corner.z), corners.Max(static corner => corner.z));
    }

    /// <summary>Called every frame. True when the sweep has ended.</summary>
    public bool PlayFx()
    {
        if (mRoom == null)
            return true;
        if (Time.Now - mLastPlayTime < SettingMgr.GetInstance().GetBuildRoomFxTime())
            return false;

        for (bool hasPlayed = false; !hasPlayed;)
        {
            hasPlayed = PlayIndex();
            if (mPlayIndex > 2 * Math.Max(mMaxX - mMinX, mMaxZ - mMinZ))
                return true;
        }
        mLastPlayTime = Time.Now;
        return false;
    }

    /// <summary>Plays the next diagonal. False when none of its cells lies in the room.</summary>
    public bool PlayIndex()
    {
        bool hasPlayed = false;
        for (int i = 0; i <= mPlayIndex; i++)
        {
            int x = (int)mMinX + i, z = (int)mMinZ + mPlayIndex - i;
            if (isEdge(x, z) || !IsInside(x, z))
                continue;
            ScreenPromptManager.GetInstance().PlaySceneFx(SettingMgr.GetInstance().GetBuildRoomFx(), new Vector3(x + 0.5f, mY, z + 0.5f));
            hasPlayed = true;
        }
        mPlayIndex++;
        return hasPlayed;
    }

    public bool isEdge(int x, int z) => mRoom?.edge.Exists(corner => MathF.Abs(corner.x - x) <= OnCorner && MathF.Abs(corner.z - z) <= OnCorner) == true;

    /// <summary>By the even-odd rule.</summary>
    private bool IsInside(int x, int z)
    {
        bool isInside = false;
        for (int i = 0; i < mRoom?.edge.Count; i++)
        {
            PBPosition from = mRoom.edge[i], to = mRoom.edge[(i + 1) % mRoom.edge.Count];
            isInside ^= from.z > z != to.z > z && x < from.x + (to.x - from.x) * (z - from.z) / (to.z - from.z);
        }
        return isInside;
    }
}
