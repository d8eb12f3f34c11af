namespace Client.Presentation;

/// <summary>A part of an effect's art whose speed or size is set by the <see cref="FxInstance"/> that plays it.</summary>
public abstract class FxDynamicParam : Component, IFxReusable
{
    public virtual EFxDynamicType type => EFxDynamicType.EFxDynamic_Speed;

    /// <summary>Restores the values that the artist has set.</summary>
    public virtual void Reset() { }

    /// <param name="speed">Multiplies the speed that the artist has set.</param>
    public virtual void SetSpeed(float speed) { }

    public virtual void SetScaleVal(float param1, float param2) { }
}
