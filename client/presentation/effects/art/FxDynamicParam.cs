namespace Client.Presentation;

/// <summary>A part of an effect's art that is stretched in time or sized as an area by the instance that plays it.</summary>
public abstract class FxDynamicParam : Component, IFxReusable
{
    public virtual EFxDynamicType type => EFxDynamicType.EFxDynamic_Speed;

    /// <summary>Back to the authored values.</summary>
    public virtual void Reset() { }

    /// <param name="speed">A factor on the authored speed.</param>
    public virtual void SetSpeed(float speed) { }

    public virtual void SetScaleVal(float param1, float param2) { }
}
