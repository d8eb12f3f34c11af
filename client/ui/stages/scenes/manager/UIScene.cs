namespace Client.UI;

/// <summary>One entry in the stage manager's cache.</summary>
internal sealed class UIScene(string stageName)
{
    public readonly string panelName = stageName;

    /// <summary>How many panels show the stage.</summary>
    public int count;

    /// <summary>What the latest request wants done with the stage when it arrives.</summary>
    public Action<string, SceneObject?>? onArrived;

    /// <summary>Null while the stage loads.</summary>
    public SceneObject? Obj { get => field.OrNull(); set; }

    public void SetSceneActive(bool state)
    {
        Obj?.SetActive(state);
        count = state ? count + 1 : Math.Max(0, count - 1);
    }

    public void AddRefCount() => count++;

    public int GetSceneDisActive() => count;

    /// <summary>Destroys the stage. Its models belong to the pool, so they go back first.</summary>
    public void UISceneClear()
    {
        Obj?.GetComponent<IStage>()?.DestroyEntityObj();
        Obj?.SetActive(false);
        Obj?.Destroy();
        (Obj, count) = (null, 0);
    }
}
