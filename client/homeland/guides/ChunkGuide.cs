using System.Numerics;

namespace Client.Homeland;

public enum ChunkGuideState
{
    /// <summary>The target is not loaded.</summary>
    Unknown = 0,
    Empty = 1,
    Wrong = 2,
    Right = 3,
}

/// <summary>Shows where a task wants something put, and watches that place. Owned by <see cref="ChunkManager"/>.</summary>
public abstract class ChunkGuide
{
    public int taskId;
    public string emptyFxName = "", wrongFxName = "", rightFxName = "";
    public int wrongNoticeId;
    public float bubbleHeight;
    public string bubbleContent = "";
    private SceneObject? mBubble;

    public ChunkGuideState mGuideState { get; protected set; }

    /// <summary>The middle of the target's floor.</summary>
    protected abstract Vector3 place { get; }

    public abstract void CheckGuide();

    public abstract void ClearFx();

    public void CreateBubble()
    {
        if (!string.IsNullOrEmpty(bubbleContent) && !mBubble.IsAlive())
            mBubble = HeadInfoManager.GetInstance().CreateSceneBubble(place.X, place.Y + bubbleHeight, place.Z, bubbleContent);
    }

    public void DestroyBubble()
    {
        mBubble.OrNull()?.Destroy();
        mBubble = null;
    }

    protected void PlayRightFx() => ScreenPromptManager.GetInstance().PlaySceneFx(rightFxName, place);

    /// <summary>Tells the player that something is in the way, but not when that was there before the place was loaded.</summary>
    protected void TellWrong()
    {
        if (mGuideState != ChunkGuideState.Unknown)
            CallLuaMethodManager.ParseMsgCode(wrongNoticeId);
    }
}
