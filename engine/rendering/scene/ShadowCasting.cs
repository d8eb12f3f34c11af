namespace Engine.Rendering;

public enum ShadowCasting
{
    Off,
    On,

    /// <summary>The object casts a shadow but isn't visible itself.</summary>
    Only
}
