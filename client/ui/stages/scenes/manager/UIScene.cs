namespace Client.UI;

/// <summary>One stage in the cache of the stage manager.</summary>
internal sealed class UIScene(string stageName)
{
    public readonly string panelName = stageName;

    /// <summary>True when the stage belongs to an open panel, even if another stage or a transition still covers it.</summary>
    public bool isShown;

    /// <summary>Null while the stage is loading.</summary>
    public SceneObject? Obj { get => field.OrNull(); set; }

    /// <summary>Destroys the stage. Its models are returned to the pool first.</summary>
    public void UISceneClear()
    {
        Obj?.GetComponent<IStage>()?.DestroyEntityObj();
        Obj?.SetActive(false);
        Obj?.Destroy();
        (Obj, isShown) = (null, false);
    }
}
