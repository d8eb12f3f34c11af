namespace Client.UI;

/// <summary>Marks a template with a name that scripts read.</summary>
public sealed class UITemplateFlag : Component
{
    [Authored] public string flagName = "";
}
