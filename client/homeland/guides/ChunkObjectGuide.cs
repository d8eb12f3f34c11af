/*
 * Watches the box of cells that an object is to fill. Init reads the size from the sheet and must
 * run after sheetId is set. CheckGuide then picks the state: not loaded, the right object in
 * place, or still open, in which case it shows the outline and bubble and keeps one mark for each
 * blocked cell. Update only hides or shows the outline to suit the player's preview.
 */
using System.Numerics;
using PBProto;

namespace Client.Homeland;

/// <summary>A guide for an object that must stand at a place with a facing. It shows an outline, and marks the blocks that are in the way.</summary>
public sealed class ChunkObjectGuide : ChunkGuide
{
    private const float Tolerance = 0.01f;

    /// <summary>The middle of the object's floor.</summary>
    public float x, y, z;

    public EDirectionType dir;
    public int sheetId;
    public FxInstance? mEmptyFxInstance;

    private readonly List<ChunkObjectGuideWrongFx> mWrongFxList = [];
    private float mLength, mWidth, mHeight;

    protected override Vector3 place => new(x, y, z);

    /// <summary>
    /// Worked out at each use from the current place, direction and size.
    /// </summary>
    private IEnumerable<Zk_Voxel_Int3> cells
    {
        get
        {
            // The half size has no height, so the box starts at the floor and rises by the full
            // height. With a half of (1, 0, 0.5), height 3 and place (5, 0, 5.5) it spans (4, 0,
            // 5) to (6, 3, 6).
            var half = dir.Turn(mLength, mWidth, height: 0) / 2;
            // An unknown direction gives no cells. The All tests in IsLoaded and IsEmpty are then
            // true, as they are for any empty sequence.
            return dir.IsKnown() ? new BlockVolume(place - half, place + half.WithY(mHeight)).Cells() : [];
        }
    }

    public void Init()
    {
        if (SheetCfgManager.GetInstance().GetSheetConfigByID<CfgCreatureSheet>(sheetId)?.homeland is { } size)
            (mLength, mWidth, mHeight) = (size.length, size.width, size.height);
    }

    /// <summary>
    /// The height is compared separately: for y = 2 a floor at 2.005 passes and one at 2.02 does
    /// not.
    /// </summary>
    public bool IsAt(Vector3 floor) => Zk_Utils.GetDistanceEx(floor, place) <= Tolerance && MathF.Abs(floor.Y - y) <= Tolerance;

    public override void CheckGuide()
    {
        // Comes first, because nothing can be said about the place while a cell is missing.
        // Effects are taken down until it is back.
        if (!IsLoaded())
        {
            ClearFx();
            mGuideState = ChunkGuideState.Unknown;
        }
        else if (EntityManager.GetInstance().GetNPCInPos(x, y, z, dir, sheetId) is { } placed)
        {
            ClearFx();
            // Plays once, on the change to Right, and only if the entity's data has its create
            // flag set.
            if (mGuideState != ChunkGuideState.Right && placed.m_PBEntityData is { create: true })
                PlayRightFx();
            mGuideState = ChunkGuideState.Right;
        }
        else
        {
            PlayEmptyFx();
            CreateBubble();
            // Must run before the state is stored, because it compares with the state of the last
            // check.
            CheckWrongFx();
            mGuideState = IsEmpty() ? ChunkGuideState.Empty : ChunkGuideState.Wrong;
        }
    }

    /// <summary>The outline goes while the preview stands exactly in it.</summary>
    public void Update() => mEmptyFxInstance.OrNull()?.SetActive(!PreviewRightPlace());

    /// <summary>
    /// The preview's position is the middle of its box, so half its height is taken off to get the
    /// floor: height 2 at y = 1 gives floor 0. Without a living outline the answer is false.
    /// </summary>
    public bool PreviewRightPlace()
        => mEmptyFxInstance.IsAlive()
        && EntityManager.GetInstance().userEntity?.mPreviewObject is { trans: { } box } preview
        && preview.sheetId == sheetId
        && IsAt(box.Position - Vector3.UnitY * (preview.mHeight / 2));

    /// <summary>
    /// GetBlock gives null for a cell that is not loaded, and one such cell is enough to fail.
    /// </summary>
    public bool IsLoaded() => ChunkManager.instance.has_chunk && cells.All(static cell => BlockAt(cell) != null);

    public bool IsEmpty() => cells.All(static cell => BlockAt(cell) == ChunkConst.VoxelInvalid);

    public void CheckWrongFx()
    {
        // Gathers the whole pass, so that several new blocks bring one notice, and blocks already
        // marked bring none.
        bool hasNewMark = false;
        foreach (var cell in cells)
        {
            // Three cases: an empty cell loses its mark, a filled one gets a mark if it has none,
            // and one that is not loaded keeps what it has.
            if (BlockAt(cell) == ChunkConst.VoxelInvalid)
            {
                DestroyWrongFx(cell.X, cell.Y, cell.Z);
            }
            else if (BlockAt(cell) != null && !HasWrongFx(cell.X, cell.Y, cell.Z))
            {
                CreateWrongFx(cell.X, cell.Y, cell.Z);
                hasNewMark = true;
            }
        }

        // If the right object stood here before, it fills these cells itself and has only gone out of sight.
        if (hasNewMark && mGuideState != ChunkGuideState.Right)
            TellWrong();
    }

    public void PlayEmptyFx()
    {
        // CheckGuide comes here at each check while the place is open; a living outline is left as
        // it is.
        if (mEmptyFxInstance.IsAlive())
            return;

        mEmptyFxInstance = HomelandFx.Show(emptyFxName, place);
        if (dir.IsKnown())
            mEmptyFxInstance?.rootTrans.Rotation = dir.ToRotation();
    }

    public bool HasWrongFx(int x, int y, int z) => FindWrongFx(x, y, z) != null;

    public void CreateWrongFx(int x, int y, int z)
    {
        var mark = new ChunkObjectGuideWrongFx(new Zk_Voxel_Int3(x, y, z));
        mWrongFxList.Add(mark);
        mark.PlayFx(wrongFxName);
    }

    public void DestroyWrongFx(int x, int y, int z)
    {
        if (FindWrongFx(x, y, z) is not { } mark)
            return;

        mark.DestroyFx();
        mWrongFxList.Remove(mark);
    }

    public void ClearWrongFx()
    {
        // The effects are released before the list is emptied, because only the marks hold them.
        mWrongFxList.ForEach(static mark => mark.DestroyFx());
        mWrongFxList.Clear();
    }

    public void ClearEmptyFx()
    {
        // The effect may be hidden just now, and its next user expects to see it.
        mEmptyFxInstance.OrNull()?.SetActive(true);
        HomelandFx.Release(ref mEmptyFxInstance);
    }

    public override void ClearFx()
    {
        // May be called again when nothing is shown, as CheckGuide does while the place is not
        // loaded.
        ClearEmptyFx();
        ClearWrongFx();
        DestroyBubble();
    }

    /// <summary>
    /// Marks are found by the value of their cell, and CheckWrongFx keeps at most one for each.
    /// </summary>
    private ChunkObjectGuideWrongFx? FindWrongFx(int x, int y, int z) => mWrongFxList.Find(mark => mark.cell == new Zk_Voxel_Int3(x, y, z));

    private static byte? BlockAt(Zk_Voxel_Int3 cell) => ChunkManager.instance.GetBlock(cell.X, cell.Y, cell.Z);
}
