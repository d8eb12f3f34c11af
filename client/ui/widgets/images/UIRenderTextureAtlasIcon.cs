using Solen.Common.IconAtlas;

namespace Client.UI;

/// <summary>An icon out of the atlas of its group.</summary>
[Pending("ui/widgets")]
public partial class UIRenderTextureAtlasIcon : Component
{
    /// <summary>Gives the atlas of a group.</summary>
    public static Func<string?, RenderTextureAtlas?>? LoadRenderTexAtlasEvent;

    public void SetIcon(string? iconStr) { }

    public void SetRaycastTarget(bool flag) { }
}
