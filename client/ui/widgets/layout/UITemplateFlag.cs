namespace Client.UI;

/// <summary>Gives a template a name that scripts can read.</summary>
public sealed class UITemplateFlag : Component
{
    [Authored] public string flagName = "";
}
