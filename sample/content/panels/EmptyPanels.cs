using Client.Resource;
using Engine;
using Engine.UI;
using Tools.Builder;

namespace Sample.Content.Panels;

/// <summary>
/// Creates empty versions of panels that the client opens itself, but for which the sample game has no content yet. When a panel gets its own
/// authored file, remove it from this list.
/// </summary>
public sealed class EmptyPanels : IContentMaker
{
    private static readonly string[] s_names = ["ScreenEffectPanel", "UIBorderPanel"];

    public void Make(PackageDraft package)
    {
        foreach (string name in s_names)
        {
            var template = SceneObject.NewTemplate(name, new RectTransform());
            ((RectTransform)template.Transform).Stretch();
            package.Bundle($"{ResourceConst.ResourcePanel}{name}.bundle").Add(template);
        }
    }
}
