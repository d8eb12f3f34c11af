using Engine.Rendering;

namespace Client.Actor;

/// <summary>The material properties that views write. What they look like is the business of the actors' shaders.</summary>
public static class ActorMaterialProperties
{
    public static readonly PropertyId Alpha = "_Alpha";
    public static readonly PropertyId AddColor = "_AddColor";
    public static readonly PropertyId GrayFactor = "_GrayFactor";
    public static readonly PropertyId DissolveThreshold = "_DissolveThreshold";
    public static readonly PropertyId GrayWeaponFactor = "_GrayWeaponFactor";
    public static readonly PropertyId IsAvatar = "is_avatar";

    /// <summary>Switch the dye of the channels 1 to 4 on.</summary>
    public static readonly IReadOnlyList<PropertyId> DyeSwitches = ["_DYE_GRAY_VLUE1", "_DYE_GRAY_VLUE2", "_DYE_GRAY_VLUE3", "_DYE_GRAY_VLUE4"];

    /// <summary>The added colour that changes nothing.</summary>
    public static Color NoTint => Color.Black;
}
