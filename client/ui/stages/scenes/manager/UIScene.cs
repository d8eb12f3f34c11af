namespace Client.UI;

/// <summary>One entry in the stage manager's cache.</summary>
internal sealed class UIScene(string stageName)
{
    public readonly string panelName = stageName;

    /// <summary>The stage is behind a panel, though another stage or a transition may still cover it.</summary>
    public bool isShown;

    /// <summary>Null while the stage loads.</summary>
    public SceneObject? Obj { get => field.OrNull(); set; }

    /// <summary>Destroys the stage. Its models belong to the pool, so they go back first.</summary>
    public void UISceneClear()
    {
        Obj?.GetComponent<IStage>()?.DestroyEntityObj();
        Obj?.SetActive(false);
        Obj?.Destroy();
        (Obj, isShown) = (null, false);
    }
}
