namespace Client.Actor;

/// <summary>One model of a divine weapon, and where it hangs.</summary>
public sealed class WeaponShowData
{
    public ActorElementShowData elementData = new();

    /// <summary>The bone of the body.</summary>
    public string str_StickBone = "";

    /// <summary>The bone of the weapon by which it hangs.</summary>
    public string str_Anchors = "";
}
