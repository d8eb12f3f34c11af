/*
 * Keeps the places where tasks want something built, and plays the effects of rooms. AddGuide
 * makes a guide for blocks or for an object and checks it at once; CheckGuides repeats the check
 * when a scene is entered, a chunk comes or goes, or a block changes. The two CheckTaskPut methods
 * read the same lists to decide whether the player may put something down. UpdateGuideFx and
 * UpdateRoomFx run with the frame update.
 */
using System.Numerics;
using PBProto;

namespace Client.Homeland;

// The guides of building tasks, which outlive scenes, and the effects of finished rooms.
public sealed partial class ChunkManager
{
    /// <summary>
    /// RemoveAll leaves both guide lists alone, so guides go only through RemoveGuides, for one
    /// task or at the return to login.
    /// </summary>
    public readonly List<ChunkCubeGuide> mChunkCubeGuide = [];
    public readonly List<ChunkObjectGuide> mChunkObjectGuide = [];
    /// <summary>
    /// Unlike the guides, these are dropped by RemoveAll when a scene is entered.
    /// </summary>
    public readonly List<BuildRoomFx> mBuildRoomFxList = [];

    /// <param name="rightBlock">The block types that are wanted, with commas between them. Empty asks for the item's object.</param>
    public void AddGuide(int taskId, EDirectionType dir, int itemId, string emptyFxName, string wrongFxName, string rightFxName, int wrongNoticeId,
        float x, float y, float z, float bubbleHeight, string bubbleContent, string? rightBlock)
    {
        // A block guide names a whole cell, so the casts cut off the fraction: 3.7 becomes 3. An
        // object guide keeps the exact place and the direction.
        ChunkGuide? guide = string.IsNullOrEmpty(rightBlock) ? NewObjectGuide(itemId, dir, x, y, z) : NewCubeGuide(rightBlock, (int)x, (int)y, (int)z);
        if (guide == null)
        {
            Log.Warning($"Task {taskId} gets no guide: neither item {itemId} nor the blocks \"{rightBlock}\" can be put");
            return;
        }

        (guide.taskId, guide.wrongNoticeId, guide.bubbleHeight, guide.bubbleContent) = (taskId, wrongNoticeId, bubbleHeight, bubbleContent);
        (guide.emptyFxName, guide.wrongFxName, guide.rightFxName) = (emptyFxName, wrongFxName, rightFxName);
        // The effect names and texts are filled in before this, because adding a guide also checks
        // it.
        if (guide is ChunkCubeGuide cube)
            addCubeGuide(cube);
        else
            addObjectGuide((ChunkObjectGuide)guide);
    }

    public void addCubeGuide(ChunkCubeGuide guide)
    {
        // Listed before the check, so that a script which answers the check with ClearGuide finds
        // the guide.
        mChunkCubeGuide.Add(guide);
        guide.CheckGuide();
    }

    public void addObjectGuide(ChunkObjectGuide guide)
    {
        // Init runs before the guide is listed, so the checks and updates that go through the list
        // meet no guide without it.
        guide.Init();
        mChunkObjectGuide.Add(guide);
        guide.CheckGuide();
    }

    public void ClearGuide(int taskId) => RemoveGuides(guide => guide.taskId == taskId);

    public void CheckChunkCubeGuide() => Check(mChunkCubeGuide);

    public void CheckChunkObjectGuide() => Check(mChunkObjectGuide);

    /// <summary>
    /// List.ForEach throws if the list changes meanwhile, so a guide's Update must not add or
    /// remove object guides.
    /// </summary>
    public void UpdateGuideFx() => mChunkObjectGuide.ForEach(static guide => guide.Update());

    /// <summary>An object for which there are guides may only go where one of them wants it.</summary>
    public bool CheckTaskPutPosition(int sheetId, float x, float y, float z)
    {
        // Guides for other objects do not count: with guides for sheet 7 only, sheet 8 may go
        // anywhere.
        var own = mChunkObjectGuide.FindAll(guide => guide.sheetId == sheetId);
        return own.Count == 0 || own.Exists(guide => guide.IsAt(new Vector3(x, y, z)));
    }

    /// <summary>While there are guides for blocks, a block may only go where one of them wants its type.</summary>
    public bool CheckTaskPutBlockPosition(int blockType, int x, int y, int z)
        => mChunkCubeGuide.Count == 0
        || mChunkCubeGuide.Exists(guide => (guide.x, guide.y, guide.z) == (x, y, z) && guide.rightBlock.Contains((byte)blockType));

    public void AddBuildRoomFx(PBRoom? room)
    {
        var sweep = new BuildRoomFx();
        sweep.Init(room);
        mBuildRoomFxList.Add(sweep);
    }

    /// <summary>
    /// The predicate does the work: PlayFx advances a sweep, and a result of true takes it off the
    /// list.
    /// </summary>
    public void UpdateRoomFx() => mBuildRoomFxList.RemoveAll(static sweep => sweep.PlayFx());

    private void CheckGuides()
    {
        CheckChunkCubeGuide();
        CheckChunkObjectGuide();
    }

    // A guide's message goes to the scripts, which may add or remove guides meanwhile.
    private static void Check<T>(List<T> guides) where T : ChunkGuide
    {
        // An index is used because foreach would throw when the list changes. The count is read
        // anew each round, so guides added meanwhile are checked too.
        for (int i = 0; i < guides.Count; i++)
            guides[i].CheckGuide();
    }

    private void RemoveGuides(Predicate<ChunkGuide> goes)
    {
        // The effects are cleared while the guides are still listed. The query is lazy, so both
        // lists must stay unchanged until the loop ends.
        foreach (var guide in mChunkCubeGuide.Concat<ChunkGuide>(mChunkObjectGuide).Where(goes.Invoke))
            guide.ClearFx();
        mChunkCubeGuide.RemoveAll(goes);
        mChunkObjectGuide.RemoveAll(goes);
    }

    /// <summary>
    /// Null when the item has no row, or its row has no homeland part. AddGuide then logs a warning
    /// and adds nothing.
    /// </summary>
    private static ChunkObjectGuide? NewObjectGuide(int itemId, EDirectionType dir, float x, float y, float z)
        => SheetCfgManager.GetInstance().GetSheetConfigByID<CfgItemSheet>(itemId)?.homeland is { } item
            ? new ChunkObjectGuide { sheetId = item.object_sheet_id, dir = dir, x = x, y = y, z = z }
            : null;

    private static ChunkCubeGuide? NewCubeGuide(string rightBlock, int x, int y, int z)
    {
        var guide = new ChunkCubeGuide { x = x, y = y, z = z };
        foreach (string piece in rightBlock.Split(','))
        {
            // One bad piece rejects the whole guide: "3,5" gives two types, while "3,300" and "3,"
            // give null, since 300 does not fit a byte and an empty piece is no number.
            if (!byte.TryParse(piece, out byte block))
                return null;
            guide.rightBlock.Add(block);
        }
        return guide;
    }
}
