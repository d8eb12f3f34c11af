namespace Client.UI;

/// <summary>Reports clicks on a 3D model that has a collider. Clicks on interface elements in front of the model don't count.</summary>
public sealed class ModelClick : Component
{
    public Signal onClick = new();

    /// <summary>Returns the object's component, and adds one when it has none.</summary>
    public static ModelClick Get(SceneObject go) => go.GetComponent<ModelClick>() ?? go.AddComponent<ModelClick>();

    protected override void OnColliderPressed()
    {
        if (!TouchCheck.isOverUI)
            onClick.Send();
    }
}
