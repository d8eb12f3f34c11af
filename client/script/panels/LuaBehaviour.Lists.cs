namespace Client.Script;

/// <summary>Tabs.</summary>
public partial class LuaBehaviour
{
}
