/*
 * Holds one static switch, shared by all effects and initially false.
 */
namespace Client.Presentation;

/// <summary>One playing effect.</summary>
[Pending("presentation")]
public partial class FxInstance
{
    public static bool s_enable_fx_visable;
}
