namespace Engine.Rendering;

/// <summary>A keyword that a property turns on by being above or below a limit.</summary>
internal readonly record struct ShaderSwitch(uint Keyword, PropertyId Property, bool Above, float Limit)
{
    public bool IsOn(float value) => Above ? value > Limit : value < Limit;
}
