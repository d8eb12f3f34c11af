namespace Client.UI;

/// <summary>Lets a 3D model with a collider be clicked. What lies in front of it on the interface takes the press itself.</summary>
public sealed class ModelClick : Component
{
    public Signal onClick = new();

    /// <summary>The object's component, added when there is none.</summary>
    public static ModelClick Get(SceneObject go) => go.GetComponent<ModelClick>() ?? go.AddComponent<ModelClick>();

    protected override void OnColliderPressed()
    {
        if (!TouchCheck.isOverUI)
            onClick.Send();
    }
}
