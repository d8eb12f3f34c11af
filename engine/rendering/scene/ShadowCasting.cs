namespace Engine.Rendering;

public enum ShadowCasting
{
    Off,
    On,

    /// <summary>Casts a shadow and is not seen itself.</summary>
    Only
}
