using System.Numerics;

namespace Engine.Rendering;

/// <summary>Switches a shader keyword on when the value of a property is above or below a limit.</summary>
/// <param name="Around">A global property with a place and a radius (w). Objects outside that ball are drawn without the keyword.</param>
internal readonly record struct ShaderSwitch(uint Keyword, PropertyId Property, bool Above, float Limit, PropertyId? Around)
{
    public bool IsOn(float value) => Above ? value > Limit : value < Limit;

    public bool Reaches(Bounds bounds)
    {
        if (Around is not { } around || Shader.Globals.GetVector(around) is not { W: > 0 } place)
            return true;
        var center = new Vector3(place.X, place.Y, place.Z);
        return Vector3.Distance(Vector3.Clamp(center, bounds.Min, bounds.Max), center) <= place.W;
    }
}
