using Engine.UI;

namespace Client.UI;

public sealed partial class PanelCoreManager
{
    /// <summary>This font is part of the application and has no bundle.</summary>
    private const string BuiltInFont = "Arial";

    /// <summary>
    /// Sets the fonts of the texts in the top layer to those of the content. Until these are loaded, the texts use the fonts of the application.
    /// </summary>
    public void ChangeCanvasTopAllFont()
    {
        if (Parent?.Find("Top") is not { } top)
            return;
        List<Label> labels = [];
        top.Owner.GetComponentsInChildren(labels, includeInactive: true);
        foreach (var group in labels.Where(label => label.Font != null && label.Font.Name != BuiltInFont).GroupBy(label => label.Font!.Name).ToArray())
            UIResManager.GetInstance().LoadFont(group.Key, (name, font) => ChangeFont(group, name, font));
    }

    private static void ChangeFont(IEnumerable<Label> labels, string name, Font? font)
    {
        if (!font.IsAlive())
            return;
        Font? replaced = null;
        foreach (var label in labels)
            if (label.IsAlive() && label.Font?.Name == name && label.Font != font)
                (replaced, label.Font) = (label.Font, font);
        replaced.OrNull()?.Unload();
    }
}
