using Sample.Builder;
using Sample.Theme;

namespace Sample.Content.Theme;

/// <summary>Paints the pictures that stand behind screens.</summary>
public sealed class ThemeMaker : IContentMaker
{
    public void Make(PackageDraft package)
    {
        var mountains = ThemeScenery.Mountains();
        mountains.Name = "mountains";
        package.Bundle("prefab/ui/texture/mountains.bundle").Add(mountains);
    }
}
