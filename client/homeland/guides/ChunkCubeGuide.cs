/*
 * Watches a single cell and shows whether it is empty, wrong or right. CheckGuide works out the
 * state anew at each call and compares it with the last one, so effects and notices start only on
 * a change.
 */
using System.Numerics;

namespace Client.Homeland;

/// <summary>A guide for one cell that must get one of some block types.</summary>
public sealed class ChunkCubeGuide : ChunkGuide
{
    public int x, y, z;
    public List<byte> rightBlock = [];
    private FxInstance? mFxInstance;

    /// <summary>
    /// Cell (3, 1, 7) gives (3.5, 1, 7.5).
    /// </summary>
    protected override Vector3 place => new(x + 0.5f, y, z + 0.5f);

    public override void CheckGuide()
    {
        // Both a world without chunks and a cell that is not loaded give null, hence Unknown. The
        // empty value is tested before the list of right blocks.
        var state = (ChunkManager.instance.has_chunk ? ChunkManager.instance.GetBlock(x, y, z) : null) switch
        {
            null => ChunkGuideState.Unknown,
            ChunkConst.VoxelInvalid => ChunkGuideState.Empty,
            { } block => rightBlock.Contains(block) ? ChunkGuideState.Right : ChunkGuideState.Wrong,
        };
        bool isOpen = state is ChunkGuideState.Empty or ChunkGuideState.Wrong;
        // The old effect has to go before the one for the new state is started.
        if (state != mGuideState)
            ClearFx();

        // Also later, for the panel with the bubbles may have come only now.
        if (isOpen)
            CreateBubble();
        if (state == mGuideState)
            return;

        if (isOpen)
            PlayFx(state == ChunkGuideState.Empty ? emptyFxName : wrongFxName);
        // The right effect plays only when an empty cell is filled. A block that was right when
        // the cell loaded, or that replaces a wrong one, plays nothing.
        if (state == ChunkGuideState.Wrong)
            TellWrong();
        else if (state == ChunkGuideState.Right && mGuideState == ChunkGuideState.Empty)
            PlayRightFx();
        // Stored last, because TellWrong and the tests above need the previous state.
        mGuideState = state;
    }

    public void PlayFx(string fxName) => HomelandFx.Keep(ref mFxInstance, fxName, place);

    public override void ClearFx()
    {
        HomelandFx.Release(ref mFxInstance);
        DestroyBubble();
    }
}
