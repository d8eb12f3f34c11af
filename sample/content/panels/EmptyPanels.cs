using Client.Resource;
using Engine;
using Engine.UI;
using Tools.Builder;

namespace Sample.Content.Panels;

/// <summary>
/// Panels that the client opens by itself and in which the sample game has nothing to show yet. A panel that gets an authored
/// file leaves this list.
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
