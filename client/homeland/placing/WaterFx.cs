/*
 * Keeps a set of effects on the cells ahead of the player, refreshed at intervals. Create fixes
 * the size of the area and the number of effect slots; Update collects the cells of the crops that
 * can be watered, and MarkCells walks the area and gives each cell the right or the wrong effect.
 * The slots live on between refreshes, so Destroy has to release them, also before Create is
 * called again.
 */
using System.Numerics;
using PBProto;

namespace Client.Homeland;

/// <summary>Marks the cells in front of the player that watering would reach, by whether a thirsty crop stands there. Owned by the local player.</summary>
public sealed class WaterFx
{
    private const float RefreshSeconds = 0.2f;
    private const int LongestSide = 32, MostCells = 1024;

    private readonly HashSet<Zk_Voxel_Int3> m_Crops = [];

    /// <summary>Across the player's facing, along it, and upward.</summary>
    private int mLength, mWidth, mHeight;

    private FxInstance?[] mFxList = [];
    private double mUpdateTime;
    private string mRightFx = "", mWrongFx = "";

    public void Create(int length, int width, int height, string rightFx, string wrongFx)
    {
        // The sides are tested first, which keeps the product at 32 x 32 x 32 = 32768 or less, far
        // from overflow. An area of 16 x 16 x 4 = 1024 cells still passes. A refused size leaves
        // the former settings in place.
        if (Math.Max(length, Math.Max(width, height)) > LongestSide || Math.Min(length, Math.Min(width, height)) < 1 || length * width * height > MostCells)
        {
            Log.Warning($"Nobody waters {length} x {width} x {height} cells at once");
            return;
        }
        (mLength, mWidth, mHeight, mRightFx, mWrongFx) = (length, width, height, rightFx, wrongFx);
        mFxList = new FxInstance?[length * width * height];
    }

    public void Update()
    {
        if (Time.Now - mUpdateTime < RefreshSeconds)
            return;

        // Taken before the check for a player, so without one the next try also waits for the full
        // interval.
        mUpdateTime = Time.Now;
        if (EntityManager.GetInstance().userEntity is not { } user)
            return;

        // Rebuilt at each refresh, so a crop that no longer needs water loses its right mark.
        m_Crops.Clear();
        foreach (var crop in EntityManager.GetInstance().GetCanWaterCrop())
            m_Crops.Add(Zk_Voxel_Int3.Of(crop.position));
        MarkCells(Zk_Voxel_Int3.Of(user.position));
    }

    /// <summary>Towards the aim; without one, where the player faces.</summary>
    public static EDirectionType GetDirType()
    {
        if (EntityManager.GetInstance().userEntity is not { } user)
            return EDirectionType.EDirection_PositiveX;

        return AimingPoint.TryHit(LayerUtils.BitOf(Zk_VoxelMesh.TERRAIN_LAYER), out var hit)
            ? Facings.Nearest(Zk_Utils.Vector3ToAngle(hit.Point - user.position))
            : user.GetDirectionType();
    }

    public void Destroy()
    {
        for (int i = 0; i < mFxList.Length; i++)
            HomelandFx.Release(ref mFxList[i]);
        // With no slots left, the loop in MarkCells stops at once, so a late Update plays nothing.
        mFxList = [];
    }

    private void MarkCells(Zk_Voxel_Int3 origin)
    {
        int aside = mLength / 2, slot = 0;
        // Offsets from the player's cell; starting at 1 leaves out the cell the player stands in.
        // With mLength 3 and mWidth 2, facing positive x, x runs from 1 to 2 and z from -1 to 1.
        // The last case also takes any facing not listed.
        var (fromX, toX, fromZ, toZ) = GetDirType() switch
        {
            EDirectionType.EDirection_PositiveX => (1, mWidth, -aside, aside),
            EDirectionType.EDirection_PositiveZ => (-aside, aside, 1, mWidth),
            EDirectionType.EDirection_NegativeX => (-mWidth, -1, -aside, aside),
            _ => (-aside, aside, -mWidth, -1),
        };
        // The slot moves on only when Mark returns true; otherwise the next cell tries the same
        // slot.
        for (int x = fromX; x <= toX; x++)
            for (int z = fromZ; z <= toZ; z++)
                for (int y = 0; y < mHeight && slot < mFxList.Length; y++)
                    slot += Mark(slot, new Zk_Voxel_Int3(origin.X + x, origin.Y + y, origin.Z + z)) ? 1 : 0;
    }

    /// <summary>The mark sits on the block below the cell.</summary>
    private bool Mark(int slot, Zk_Voxel_Int3 cell)
        => HomelandFx.Keep(ref mFxList[slot], m_Crops.Contains(cell) ? mRightFx : mWrongFx, cell.Floor() - Vector3.UnitY);
}
